import QtQuick
import Zyk.Platform
import Zyk.Ui

PageAssistantButtonBehaviour {
    id: button

    width: 60
    height: 60

    SceneItem {
        id: buttonGraphics

        width: button.width
        height: button.height

        RoundFrame {
            anchors.fill: parent
            frame: button.isRead ? Look.rim : Look.reward

            Picture { id: imagePageAssistant; anchors.fill: parent; fit: Picture.Fit.Cover; isRound: true }
        }
        Label { id: labelText }
    }
}
