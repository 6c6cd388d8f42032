import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

BonusPacks_ModalContentBehaviour {
    width: 1280
    height: 720
    rewards: rewards
    closeButton: closeButton

    GlowRotate {
        anchors.centerIn: parent
        width: 900
        height: 900
        rotateTime: 30

        Picture { anchors.fill: parent; sprite: "effects/ray"; tint: "#80ffb833" }
    }
    ModalPanel {
        anchors.centerIn: parent
        titleTerm: "Misc/Buttons/Great"

        Label {
            id: rewards

            anchors { fill: parent; bottomMargin: 120 }
            align: Label.Align.Center
            isTitle: true
            fontSize: 76
            color: "#ffb833"
        }
        MainButton {
            id: closeButton

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 34 }
            width: 300
            term: "Misc/Buttons/Thanks"
            buttonColor: ButtonColor.Orange
        }
    }
}
