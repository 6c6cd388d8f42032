import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

WorldTourTierUpgrade_ModalContentBehaviour {
    id: upgrade

    RewardStage { anchors.fill: parent }
    Label {
        id: header; x: Look.edge; y: 96; width: parent.width - 2 * Look.edge; height: 76
        align: Label.Align.Center; font: Look.number; isOutlined: true; term: "Tournaments/worldtour_levelup"
    }
    SceneItem {
        id: glow; anchors.centerIn: rankObj; width: 760; height: 760
        Glow { anchors.fill: parent; colour: Look.reward; strength: 0.9 }
    }
    SceneItem {
        id: rankObj

        anchors.centerIn: parent
        width: 500
        height: 400

        Picture { id: badge; x: 90; y: 10; width: 320; height: 320 }
        Label {
            id: rankLabel; y: 334; width: 500; height: 60
            align: Label.Align.Center; font: Look.number; color: Look.reward; isOutlined: true
        }
    }
    SceneItem { id: confettiHolder; anchors.fill: parent }
    MainButton {
        id: confirmButton; x: (parent.width - width) / 2; y: parent.height - height - 20; width: 300; height: 84
        kind: "go"; term: "Misc/Buttons/Awesome"; pulses: true
    }
}
