import QtQuick
import Zyk.Platform
import Zyk.Ui

MainButtonBehaviour {
    id: button

    property alias text: labelText.text
    property alias term: labelText.term
    property alias fontSize: labelText.fontSize
    property string icon

    width: 240
    height: 76
    opacity: isInteractable ? 1 : 0.45
    buttonGraphics: buttonGraphics
    labelText: labelText

    ButtonPlate {
        id: buttonGraphics

        face: button.face
        width: button.width
        height: button.height

        Picture {
            id: sign

            visible: button.icon !== ""
            sprite: button.icon
            tint: button.face.text
            width: visible ? button.height * 0.46 : 0
            height: width
            anchors { left: parent.left; leftMargin: 18; verticalCenter: parent.verticalCenter; verticalCenterOffset: -3 }
        }
        Label {
            id: labelText

            anchors { fill: parent; leftMargin: button.icon ? sign.width + 26 : 16; rightMargin: 16; bottomMargin: 6 }
            align: Label.Align.Center
            isTitle: true
            fontSize: 30
            smallestFontSize: 16
            color: button.face.text
        }
    }
}
