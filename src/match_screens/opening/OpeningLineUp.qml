import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

OpeningLineUpBehaviour {
    Panel {
        id: panel

        anchors.fill: parent
        inset: 10

        MatchField {
            id: tacticsScript

            y: 32
            width: 612
            height: (panel.height - 94 - y) / scale
            scale: (panel.width - 20) / width
            transformOrigin: Item.TopLeft
        }
        Label { id: formation; y: -6; width: parent.width; height: 34; align: Label.Align.Center; font: Look.heading }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
            spacing: (panel.width - 20 - 4 * 62) / 4

            CircleSkill { id: goalKeeperSkill; width: 62 }
            CircleSkill { id: defenseSkill; width: 62 }
            CircleSkill { id: midfieldSkill; width: 62 }
            CircleSkill { id: attackSkill; width: 62 }
        }
    }
}
