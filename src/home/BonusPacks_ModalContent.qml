import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

BonusPacks_ModalContentBehaviour {
    id: reward

    picture: picture
    rewards: rewards
    closeButton: closeButton

    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.7 }  // so that nothing lies behind the figures
    GlowRotate {
        anchors.centerIn: picture
        width: 900
        height: 900
        rotateTime: 30

        Picture { anchors.fill: parent; sprite: "effects/rays" }
    }
    Label {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: picture.top; bottomMargin: 8 }
        font: Look.number
        isOutlined: true
        term: "Misc/Buttons/Great"
    }
    Picture { id: picture; x: (reward.width - width) / 2; y: reward.height / 2 - 220; width: 260; height: 260 }
    Label {
        id: rewards

        anchors { horizontalCenter: parent.horizontalCenter; top: picture.bottom }
        font: Look.face(true, 60)  // there may be cash and credits
        color: Look.reward
        isOutlined: true
    }
    MainButton {
        id: closeButton

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 28 }
        width: 300
        height: 76
        kind: "go"
        term: "Misc/Buttons/Thanks"
    }
}
