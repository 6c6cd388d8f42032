import QtQuick
import Zyk.Platform
import Zyk.Ui

PageAssistantButtonBehaviour {
    id: button

    width: 68
    height: 68
    buttonGraphics: buttonGraphics
    labelText: labelText
    imagePageAssistant: imagePageAssistant

    SceneItem {
        id: buttonGraphics

        width: button.width
        height: button.height

        Rectangle {
            anchors.fill: parent
            radius: width / 2
            color: "#0f4145"
            border { color: button.isRead ? "#2f8583" : "#ffb833"; width: 2 }
        }
        Picture { id: imagePageAssistant; anchors { fill: parent; margins: 3 } fit: Picture.Fit.Cover; isRound: true }
        Rectangle {
            anchors { right: parent.right; bottom: parent.bottom; margins: -3 }
            width: 28
            height: 28
            radius: 14
            color: button.isRead ? "#2f8583" : "#f58a07"
            border { color: "white"; width: 2 }

            Label { id: labelText; anchors.centerIn: parent; isTitle: true; fontSize: 20; text: "?" }
        }
    }
}
