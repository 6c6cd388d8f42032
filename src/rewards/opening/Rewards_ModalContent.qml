import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Rewards
import Zyk.Ui

Rewards_ModalContentBehaviour {
    id: rewards

    chestLabel: kind.words

    component Middle: SceneItem {  // what is placed from here stays there in another window, too
        anchors.centerIn: parent
        width: 1280
        height: 720
    }

    RewardStage { anchors.fill: parent; light: cardReveal.light }
    Label {
        id: headerLabel

        x: Look.edge
        y: 104
        width: parent.width - 2 * Look.edge
        height: 76
        align: Label.Align.Center
        font: Look.number
        isOutlined: true
        term: "Game/Offers/Choose your reward"
    }
    Middle {
        RewardChest { id: giftL }
        RewardChest { id: giftR }
        RewardChest { id: giftM }
        Chip { id: kind; anchors.horizontalCenter: parent.horizontalCenter; y: 630; colour: Look.reward }
    }
    Middle {
        id: smallRewards

        active: false

        Repeater {
            model: 7

            PrizeModel { width: 110; height: 110 }
        }
    }
    Middle {
        PrizeModel { id: rewardMainObj; active: false; width: 420; height: 420 }
    }
    Label {
        id: rewardLabel

        active: false
        x: Look.edge
        y: parent.height - 246
        width: parent.width - 2 * Look.edge
        height: 110
        align: Label.Align.Center
        font: Look.face(true, 96)
        color: Look.reward
        isOutlined: true
    }
    CardReveal { id: cardReveal }
    SceneItem { id: confettiHolder; anchors.fill: parent; blocksTaps: false }
    MainButton {
        id: continueBtn

        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 20 }
        width: 300
        height: 84
        kind: "go"
        term: "Misc/Buttons/Awesome"
        pulses: true
    }
}
