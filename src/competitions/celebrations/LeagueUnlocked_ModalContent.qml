import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueUnlocked_ModalContentBehaviour {
    id: modal

    confettiHolder: stage.confetti

    CelebrationStage {
        id: stage

        Label {
            id: header; y: 76; width: parent.width; height: 68
            align: Label.Align.Center; font: Look.face(true, 52); isOutlined: true
        }
        Item {
            y: 146
            width: parent.width
            height: parent.height - 364
            clip: true

            TeamFigures {
                id: team; x: (parent.width - width) / 2; y: 10; width: height; height: parent.height * 1.15
                isWhole: true; apart: 0.62; turn: 0
            }
        }
        ParticleSystem {
            id: confettiParticle; x: parent.width / 2; y: parent.height / 2
            sprites: ["effects/confetti1", "effects/confetti2", "effects/confetti3", "effects/confetti4"]; burst: 90
            duration: 0.1; spread: 180; speed: 900
        }
        Slant { x: -20; y: parent.height - 218; width: parent.width + 40; height: 92 }
        Label {
            id: bodyText; x: 80; y: parent.height - 218; width: parent.width - 160; height: 92
            align: Label.Align.Center; wraps: true; font: Look.heading; color: Look.clubInk
        }
        MainButton {
            id: closeModal; x: (parent.width - width) / 2; y: parent.height - height - 24; width: 320; height: 78
            kind: "go"; pulses: true; term: "Misc/Buttons/Awesome"
        }
    }
}
