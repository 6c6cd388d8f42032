import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

GiftPanelBehaviour {
    id: gift

    Panel {
        anchors.fill: parent
        isPrize: true

        Glow { anchors.centerIn: prize; width: 330; height: 330; colour: Look.reward; strength: 0.7 }
        GiftPicture { id: prize; x: 6; y: 8; width: 184; height: 184; isPlayer: gift.isPlayer }
        Label { x: 214; width: parent.width - x; height: 46; font: Look.title; term: "Game/Login reward" }
        Label {
            visible: !gift.isReady; x: 214; y: 50; width: parent.width - x; height: 32
            color: Look.quiet; term: "Game/Available in"
        }
        GiftCountdown {
            id: countdown; visible: !gift.isReady; x: 214; y: 84; width: Math.min(implicitWidth, parent.width - x)
            height: 90
            font: Look.face(true, 76); color: Look.reward
        }
        MainButton {
            id: claimButton; visible: gift.isReady; x: 214; y: parent.height - height - 14; width: parent.width - x
            height: 80
            kind: "reward"; glows: true; term: "Game/Claim"
        }
    }
}
