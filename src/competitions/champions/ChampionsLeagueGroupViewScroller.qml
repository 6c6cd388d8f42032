import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

ChampionsLeagueGroupViewScrollerBehaviour {
    id: group

    readonly property real sideWidth: Look.isWide ? 620 : 546
    readonly property real mainWidth: room.width - sideWidth - 16
    readonly property real tableHeight: 332

    anchors.fill: parent
    first: first.team
    second: second.team
    third: third.team
    fourth: fourth.team
    fixtureListHolder: matches

    // One of the four, cut by the table.
    component Captain: Item {
        id: captain

        property int place
        readonly property alias team: team
        readonly property real each: group.mainWidth / 4

        x: (place - 1) * each
        y: 62
        width: each
        height: room.height - group.tableHeight - y + 4
        clip: true

        TeamFigures { id: team; hasMates: false; x: (captain.each - width) / 2; y: captain.place * 8 - 6; width: height; height: captain.height * 1.35 }
        Plate {
            x: 4
            y: parent.height - 60
            width: 48
            height: 48
            radius: 24
            color: captain.place < 3 ? Look.go : Look.night

            Label { anchors.fill: parent; align: Label.Align.Center; font: Look.heading; color: Look.inkOn(parent.color); text: captain.place }
        }
    }

    PageRoom {
        id: room

        Glow { y: 20; width: group.mainWidth; height: 420; strength: 0.35 }
        Captain { id: first; place: 1 }
        Captain { id: second; place: 2 }
        Captain { id: third; place: 3 }
        Captain { id: fourth; place: 4 }
        Panel {
            y: room.height - height
            width: group.mainWidth
            height: group.tableHeight
            inset: 12

            TableHead { x: 20; y: -6; width: parent.width - 28; columns: GroupColumns {} }
            Scroller { id: table; y: 28; width: parent.width; height: 280 }
        }
        Panel {
            id: matches

            x: room.width - width
            width: group.sideWidth
            height: room.height
            inset: 14
            term: "Tournaments/Fixtures"

            Scroller { id: fixtures; anchors.fill: parent }
        }
    }
}
