import QtQuick
import Zyk.Platform
import Zyk.Ui

// A sign on a dark buttonGraphics, for the bars around the page.
MainButtonBehaviour {
    id: button

    property alias icon: sign.sprite
    default property alias extras: decoration.data

    width: 72
    height: 68
    opacity: isInteractable ? 1 : 0.4
    buttonColor: ButtonColor.Black
    buttonGraphics: buttonGraphics
    labelText: labelText

    SceneItem {
        id: buttonGraphics

        width: button.width
        height: button.height

        Rectangle {
            anchors { fill: parent; topMargin: 2; bottomMargin: 2 }
            radius: 16
            border { color: Qt.lighter(button.face.top, 1.5); width: 2 }
            gradient: Gradient {
                GradientStop { position: 0; color: button.face.top }
                GradientStop { position: 1; color: button.face.bottom }
            }
        }
        Picture { id: sign; anchors.centerIn: parent; width: 38; height: 38 }
        Label { id: labelText }
        SceneItem { id: decoration; width: button.width; height: button.height }
    }
}
