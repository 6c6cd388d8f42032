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

    component Captain: TeamFigures {
        property int place

        hasMates: false
        x: (place - 2.5) * group.mainWidth / 4
        y: place * 8 - 8
        z: -place  // the first one stands in front
        width: parent.width
        height: parent.height
    }

    PageRoom {
        id: room

        Glow { y: 20; width: group.mainWidth; height: 420; strength: 0.35 }
        StandingRoom {
            x: -Look.edge
            y: 62
            width: group.mainWidth + Look.edge + 16
            height: standings.y - y + 4
            shown: 0.74
            span: 1.6
            middle: Look.edge + group.mainWidth / 2

            Captain { id: first; place: 1 }
            Captain { id: second; place: 2 }
            Captain { id: third; place: 3 }
            Captain { id: fourth; place: 4 }
        }
        Repeater {
            model: 4

            Plate {
                id: place

                required property int index

                x: index * group.mainWidth / 4 + 4
                y: standings.y - 56
                width: 48
                height: 48
                radius: 24
                color: index < 2 ? Look.go : Look.night

                Label {
                    anchors.fill: parent
                    align: Label.Align.Center; font: Look.heading; color: Look.inkOn(parent.color)
                    text: place.index + 1
                }
            }
        }
        Panel {
            id: standings

            y: room.height - height
            width: group.mainWidth
            height: group.tableHeight
            inset: 12

            TableHead { x: 20; y: -6; width: parent.width - 28; columns: GroupColumns {} }
            Scroller { id: table; y: 28; width: parent.width; height: 280 }
        }
        Panel {
            id: fixtureListHolder

            x: room.width - width
            width: group.sideWidth
            height: room.height
            inset: 14
            term: "Tournaments/Fixtures"

            Scroller { id: fixtures; anchors.fill: parent }
        }
    }
}
