import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Tactics
import Zyk.Ui

TacticsLineupConfetti_ModalContentBehaviour {
    glowObj: stage.rays
    confettiHolder: stage.confetti

    component Star: PlayerModel {
        y: parent.height - height
        width: 560
        height: 560
        viewMode: PhotoShootRequester.UPPER_BODY
    }

    CelebrationStage {
        id: stage

        middle: leagueLevelObj.y + leagueLevelObj.height / 2

        Star { id: first; x: parent.width / 2 - 600; facing: 16 }
        Star { id: second; x: parent.width / 2 + 40; facing: -16 }
        Label {
            id: tacticsLineupHeaderLabel; y: 48; width: parent.width; height: 64
            align: Label.Align.Center; font: Look.face(true, 52); isOutlined: true
            term: "Clubs/New lineup strength record"
        }
        SceneItem {
            id: leagueLevelObj

            x: (parent.width - width) / 2
            y: 150
            width: 350
            height: 350

            Plate {
                anchors.centerIn: parent; width: 330; height: 140
                radius: 24; color: Look.ink; edge: Look.reward; edgeWidth: 5
            }
            Label {
                id: tacticsLineValueLabel; anchors.centerIn: parent; width: 310; height: 130
                align: Label.Align.Center; font: Look.face(true, 110); color: Look.reward
            }
        }
        MainButton {
            id: confirmButton; x: (parent.width - width) / 2; y: parent.height - height - 44; width: 320; height: 78
            kind: "go"; pulses: true; term: "Misc/Buttons/Awesome"
        }
    }
}
