import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Tactics
import Zyk.Ui

TacticsRoleBehaviour {
    id: role

    property alias term: labelText.term

    kind: "quiet"

    ButtonPlate {
        id: buttonGraphics

        button: role

        Portrait {
            id: playerCircle; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 42 }
            width: Math.min(160, role.height - 100)
            backgroundColor: Look.night
        }
        Label {
            id: labelText; x: 10; y: 8; width: parent.width - 20; height: 32
            align: Label.Align.Center; font: Look.note; color: Look.quiet
        }
        Label {
            id: playerName; anchors { bottom: parent.bottom; bottomMargin: 8 } x: 10; width: parent.width - 20
            height: 38
            align: Label.Align.Center; font: Look.heading; text: "-"
        }
    }
}
