import QtQuick
import Zyk.Platform
import Zyk.Ui

FlagButtonBehaviour {
    id: button

    implicitWidth: 320
    implicitHeight: 66
    opacity: isInteractable ? 1 : 0.45
    kind: "quiet"

    ButtonPlate {
        id: buttonGraphics

        button: button

        Picture { id: flag; x: 16; anchors.verticalCenter: parent.verticalCenter; width: 48; height: 48 }
        Label {
            id: labelText; anchors { fill: parent; leftMargin: 76; rightMargin: 14 } font: Look.label; color: button.ink
        }
    }
}
