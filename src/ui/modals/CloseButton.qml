import QtQuick
import Zyk.Platform
import Zyk.Ui

// The round cross in the corner of a modal.
MainButtonBehaviour {
    id: button

    // Beside a card's text the cross is smaller than the area that takes the finger.
    property bool isSmall: false

    width: 68
    height: 68
    buttonGraphics: buttonGraphics
    labelText: labelText

    SceneItem {
        id: buttonGraphics

        width: button.width
        height: button.height

        Rectangle {
            anchors { fill: parent; margins: button.isSmall ? 14 : 4 }
            radius: width / 2
            color: "#0a2f33"
            border { color: "#3f9a93"; width: 2 }
        }
        Picture {
            anchors { fill: parent; margins: button.isSmall ? 24 : 20 }
            sprite: "icons/close"
        }
        Label {
            id: labelText
        }
    }
}
