import QtQuick
import Zyk.Platform
import Zyk.Ui

FlagButtonBehaviour {
    id: button

    property alias fontSize: words.fontSize

    width: 320
    height: 66
    opacity: isInteractable ? 1 : 0.45
    buttonGraphics: plate
    labelText: words
    flag: sign

    ButtonPlate {
        id: plate

        face: button.face
        width: button.width
        height: button.height

        Picture {
            id: sign

            anchors { left: parent.left; leftMargin: 16; verticalCenter: parent.verticalCenter; verticalCenterOffset: -3 }
            width: 48
            height: 48
        }
        Label {
            id: words

            anchors { fill: parent; leftMargin: 76; rightMargin: 14; bottomMargin: 6 }
            isTitle: true
            fontSize: 28
            smallestFontSize: 15
            color: button.face.text
        }
    }
}
