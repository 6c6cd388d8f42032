import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

// The first evening: the secretary shows what waits tomorrow.
GiftContentBehaviour {
    id: modal

    SceneItem {
        id: scene

        anchors.fill: parent

        RewardStage { anchors.fill: parent; middle: modal.width - Look.edge - 315 }
        StaffPortrait { id: secretary }
    }
    Glow { anchors.centerIn: prize; width: 620; height: 640; colour: Look.reward; strength: 0.7 * scene.opacity }
    GiftPicture {
        id: prize; x: parent.width - Look.edge - width - 130; y: parent.height - 650; width: 370; height: 410
        isPlayer: true
    }
    SceneItem {
        anchors.fill: parent
        opacity: scene.opacity

        Panel {
            id: panel

            x: parent.width - width - Look.edge
            y: parent.height - height - 20
            width: Look.isWide ? 900 : 760
            height: 236
            isPrize: true

            Label { width: parent.width - 330; height: 46; font: Look.title; term: "Game/Login reward" }
            Label { y: 48; width: parent.width - 330; height: 32; color: Look.quiet; term: "Game/Available in" }
            MainButton {
                id: closeButton; x: parent.width - width; y: parent.height - height - 4; width: 310; height: 84
                kind: "go"; pulses: true; term: modal.isTomorrow ? "Game/See you tomorrow" : "Misc/Buttons/Awesome"
            }
        }
    }
    GiftCountdown {
        id: countdown; x: panel.x + Look.inset; y: panel.y + Look.inset + 82; height: 110
        width: Math.min(implicitWidth, panel.width - 330 - 2 * Look.inset)
        font: Look.face(true, 88); color: Look.reward
    }
}
