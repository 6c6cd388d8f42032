import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Squad
import Zyk.Ui

Squad_SlideBehaviour {
    id: squad

    readonly property real column: 108
    readonly property var orders: [
        "Players/Transfer/displayby", "Players/Order/Quality", "Players/Headers/Position", "Players/Headers/Age",
        "Players/Order/Value", "Players/Headers/Potential"
    ]

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true

        PageRoom {
            id: room

            Binder { id: binder; width: room.width; height: room.height; showSellPriceIfValueSorted: true }
            Panel {
                id: squadListView

                width: room.width - squad.column - Look.gap
                height: room.height
                inset: 14

                TableHead { x: 20; width: parent.width - 36; columns: SimpleColumns {} }
                Scroller { id: simpleSquadScroller; anchors { fill: parent; topMargin: 36; bottomMargin: -6 } }
            }
            Panel {
                id: squadListAdvancedView

                width: room.width - squad.column - Look.gap
                height: room.height
                inset: 14

                TableHead { x: 20; width: parent.width - 36; columns: SkillColumns {} }
                Scroller { id: advancedSquadScroller; anchors { fill: parent; topMargin: 36; bottomMargin: -6 } }
            }
            Label {
                id: playerCount; x: room.width - squad.column; y: 24; width: squad.column; height: 58
                align: Label.Align.Center; font: Look.number; isOutlined: true
            }
            Label {
                x: playerCount.x; width: squad.column; height: 28
                align: Label.Align.Center; font: Look.tag; isOutlined: true; term: "Players/Players"
            }
            Tile {
                id: buttonFilter; x: room.width - width; y: room.height - height; width: 118; height: 108
                icon: ["icons/squad", "icons/training", "icons/ranking"][squad.displayOption]
                term: squad.orders[squad.sortingOption]
            }
        }
    }
}
