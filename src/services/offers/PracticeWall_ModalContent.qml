import QtQuick
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

PracticeWall_ModalContentBehaviour {
    id: wall

    component Task: PriceButton {
        property string sprite

        width: (panel.width - 92) / 3
        height: 72

        Picture { x: (parent.width - width) / 2; y: -128; width: 108; height: 108; sprite: parent.sprite }
    }

    closeButton: panel.close

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 760
        height: 330
        titleTerm: "Game/Offers/Complete tasks"

        Row {
            id: tasks

            y: 138
            spacing: 20

            Task { sprite: "icons/ball" }
            Task { sprite: "icons/whistle" }
            Task { sprite: "icons/star" }
        }
    }
}
