import QtQuick
import Zyk.Platform
import Zyk.Ui

FlagButtonBehaviour {
    id: button

    property alias fontSize: labelText.fontSize

    width: 320
    height: 66
    opacity: isInteractable ? 1 : 0.45
    buttonGraphics: buttonGraphics
    labelText: labelText
    flag: flag

    ButtonPlate {
        id: buttonGraphics

        face: button.face
        width: button.width
        height: button.height

        Picture {
            id: flag

            anchors { left: parent.left; leftMargin: 16; verticalCenter: parent.verticalCenter; verticalCenterOffset: -3 }
            width: 48
            height: 48
        }
        Label {
            id: labelText

            anchors { fill: parent; leftMargin: 76; rightMargin: 14; bottomMargin: 6 }
            isTitle: true
            fontSize: 28
            smallestFontSize: 15
            color: button.face.text
        }
    }
}
