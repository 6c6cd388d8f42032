import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Tactics
import Zyk.Ui

TacticsPlayerRowBehaviour {
    id: cell

    height: 75

    ListRow {
        anchors.fill: parent
        isPressed: cell.isPressed

        SceneItem {
            id: grip

            x: -16
            width: 38
            height: parent.height
            takesTaps: true

            Picture {
                x: 4; anchors.verticalCenter: parent.verticalCenter; width: 28; height: 28
                sprite: "icons/grip"; tint: Look.quiet
            }
        }
        Portrait {
            id: playerCircle; x: 18; anchors.verticalCenter: parent.verticalCenter; width: 58
            backgroundColor: Look.night
        }
        Label {
            id: player_name; x: 86; width: bestQuality.x - x - (statusIcon.visible ? 48 : 8)
            height: newPlayerIcon.visible ? 44 : parent.height
            font: Look.heading
        }
        Chip { id: newPlayerIcon; x: 86; y: 41; height: 26; term: "Players/New"; colour: Look.danger }
        Picture {
            id: statusIcon; x: bestQuality.x - 40; anchors.verticalCenter: parent.verticalCenter; width: 32; height: 32
        }
        CircleSkill {
            id: bestQuality; anchors { right: parent.right; rightMargin: -6; verticalCenter: parent.verticalCenter }
            width: 56
        }
    }
}
