import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

AchievementUnlocked_ModalContentBehaviour {
    confettiHolder: stage.confetti

    component Mate: PlayerModel {
        y: parent.height - height
        width: 520
        height: 520
        viewMode: PhotoShootRequester.UPPER_BODY
    }

    CelebrationStage {
        id: stage

        middle: medal.y + medal.height / 2

        SceneItem {
            id: glowObj

            x: (parent.width - width) / 2
            y: -60
            width: 900
            height: 760

            Glow { anchors.fill: parent; colour: Look.reward; strength: 0.75 }
        }
        Mate { id: leftPlayer; x: parent.width / 2 - 680; facing: 18 }
        Mate { id: rightPlayer; x: parent.width / 2 + 160; facing: -18 }
        Label {
            id: header; y: 20; width: parent.width; height: 56
            align: Label.Align.Center; font: Look.title; isOutlined: true
            term: "Clubs/Achievements/achievement_completed"
        }
        AchievementMedal { id: medal; x: (parent.width - width) / 2; y: 78; width: 390 }
        SceneItem {
            id: banner

            x: (parent.width - width) / 2
            y: parent.height - 246
            width: 640
            height: 96

            Slant { anchors.fill: parent }
            Label {
                id: achName; x: 40; width: parent.width - 80; height: parent.height
                align: Label.Align.Center; font: Look.number; color: Look.clubInk
            }
        }
        MainButton {
            id: closeModal; x: (parent.width - width) / 2; y: parent.height - height - 28; width: 320; height: 80
            kind: "go"; pulses: true; term: "Misc/Buttons/Awesome"
        }
    }
}
