import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

// Days 2 to 4: what is behind, now and ahead.
GiftContentBehaviour {
    id: modal

    readonly property real firstDay: width / 2 - 518  // where the days begin
    readonly property real each: 318

    component OtherDay: Panel {
        id: other

        required property int day
        readonly property bool isBehind: day < modal.day

        x: modal.firstDay + (day - 2) * modal.each + (isBehind ? 0 : 110)
        y: (parent.height - height) / 2 + 50
        width: 290
        height: 350
        isSunk: isBehind

        Label {
            width: parent.width; height: 36
            align: Label.Align.Center; font: Look.heading; color: other.isBehind ? Look.quiet : Look.white
            text: modal.NameOfDay(other.day)
        }
        Picture {
            visible: other.isBehind; anchors.centerIn: parent; width: 150; height: 150
            sprite: "icons/tick"; tint: Look.go
        }
        Picture {
            visible: !other.isBehind; anchors.centerIn: parent; width: 200; height: 200
            sprite: other.day === 4 ? "cards/back" : "shop/gift"
        }
        Label {
            anchors.bottom: parent.bottom
            width: parent.width
            height: 40
            align: Label.Align.Center
            font: Look.label
            color: other.isBehind ? Look.white : Look.reward
            text: other.isBehind ? "" : modal.TimeBetween(modal.day, other.day)
        }
        Label {
            visible: other.isBehind; anchors.bottom: parent.bottom; width: parent.width; height: 40
            align: Label.Align.Center; font: Look.label; term: "Game/Claimed"
        }
    }
    SceneItem {
        id: scene

        anchors.fill: parent

        RewardStage { anchors.fill: parent }
        Label {
            x: Look.edge; y: 24; width: parent.width - 2 * Look.edge; height: 76
            align: Label.Align.Center; font: Look.number; isOutlined: true; term: "Game/Login reward"
        }
        OtherDay { day: modal.day === 2 ? 3 : 2 }
        OtherDay { day: modal.day === 4 ? 3 : 4 }
        Panel {
            id: today

            x: modal.firstDay + (modal.day - 2) * modal.each
            y: 116
            width: 400
            height: parent.height - y - 24
            isPrize: true

            Label {
                width: parent.width; height: 42
                align: Label.Align.Center; font: Look.heading; text: modal.NameOfDay(modal.day)
            }
            Label {
                visible: !modal.isReady; y: parent.height - 130; width: parent.width; height: 32
                align: Label.Align.Center; color: Look.quiet; term: "Game/Available in"
            }
        }
    }
    Glow { anchors.centerIn: prize; width: 460; height: 460; colour: Look.reward; strength: 0.7 * scene.opacity }
    GiftPicture {
        id: prize; x: today.x + (today.width - width) / 2; y: today.y + 76 + (parent.height - 720) / 2; width: 300
        height: 300
        isPlayer: modal.day === 4
    }
    GiftCountdown {
        id: countdown; visible: !modal.isReady; x: today.x; y: today.y + today.height - Look.inset - 98
        width: today.width; height: 90
        align: Label.Align.Center; font: Look.face(true, 76); color: Look.reward
    }
    MainButton {
        id: claimButton; active: modal.isReady; x: today.x + (today.width - width) / 2; y: parent.height - height - 46
        width: 330; height: 84
        kind: "reward"; glows: true; term: "Game/Claim"
    }
    CloseButton {
        id: closeButton; active: !modal.isReady; x: parent.width - width - Look.edge; y: 24
        opacity: scene.opacity
    }
}
