import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Rewards
import Zyk.Ui

// The first gift: two of the team cheer beside it.
GiftContentBehaviour {
    id: modal

    SceneItem {
        id: scene

        anchors.fill: parent

        RewardStage { anchors.fill: parent }
        Item {
            y: 40
            width: parent.width
            height: parent.height - y - 250
            clip: true

            TeamFiguresBehaviour {
                id: team

                readonly property real apart: 330

                anchors.fill: parent
                third: none

                PlayerModel {
                    id: second; x: parent.width / 2 - team.apart - width / 2; y: 10; width: height
                    height: parent.height * 1.25
                    viewMode: PhotoShootRequester.UPPER_BODY; facing: 8
                }
                PlayerModel {
                    id: captain; x: parent.width / 2 + team.apart - width / 2; y: 10; width: height
                    height: parent.height * 1.25
                    viewMode: PhotoShootRequester.UPPER_BODY; facing: -8; isCaptain: true
                }
                PlayerModel { id: none; active: false }
            }
        }
        Banner {
            x: (parent.width - width) / 2; y: parent.height - 258; width: 1010; height: 110; term: "Game/Login reward"
        }
    }
    GiftPicture {
        id: prize; x: (parent.width - width) / 2; y: parent.height - 600; width: 340; height: 340; isPlayer: true
    }
    MainButton {
        id: claimButton; x: (parent.width - width) / 2; y: parent.height - height - 22; width: 320; height: 84
        kind: "reward"; glows: true; term: "Game/Claim"
    }
}
