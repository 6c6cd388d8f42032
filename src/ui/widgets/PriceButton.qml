import QtQuick
import Zyk.Platform
import Zyk.Ui

// A button that says what it costs: in premium currency on yellow, in cash on blue.
MainButtonBehaviour {
    id: button

    property alias text: labelText.text
    property alias term: labelText.term
    property bool showAsCash: false

    width: 320
    height: 76
    opacity: isInteractable ? 1 : 0.45
    buttonGraphics: buttonGraphics
    labelText: labelText
    labelTextCurrency: labelTextCurrency

    ButtonPlate {
        id: buttonGraphics

        face: button.face
        width: button.width
        height: button.height

        Label {
            id: labelText

            anchors { fill: parent; leftMargin: 14; rightMargin: ground.width + 18; bottomMargin: 6 }
            align: Label.Align.Center
            isTitle: true
            fontSize: 30
            smallestFontSize: 16
            color: button.face.text
        }
        Rectangle {
            id: ground

            anchors { right: parent.right; top: parent.top; bottom: parent.bottom; margins: 8; bottomMargin: 14 }
            width: parent.width * 0.42
            radius: 10
            color: button.showAsCash ? "#0c5a8c" : "#b98a06"

            Label {
                id: labelTextCurrency

                anchors { fill: parent; leftMargin: 6; rightMargin: 6 }
                align: Label.Align.Center
                isTitle: true
                fontSize: 28
                smallestFontSize: 14
            }
        }
    }
}
