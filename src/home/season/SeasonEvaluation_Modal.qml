import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

SeasonEvaluation_ModalBehaviour {
    id: season

    readonly property real sideWidth: Look.isWide ? 500 : 450
    readonly property real heroWidth: width - 2 * Look.edge - sideWidth - 24

    RewardStage {
        anchors.fill: parent
        middle: hero.x + hero.width / 2; light: season.trophy || league.isPromotion ? Look.reward : Look.white
    }
    Item {
        id: hero

        x: Look.edge
        width: season.heroWidth
        height: parent.height - 18
        visible: season.isTold

        LiftedCup { at: field.y + team.y; tall: team.height; sprite: season.trophy }
        Item {
            id: field

            x: -160  // room for hands, but not between the panels
            y: 90
            width: hero.width + 190
            height: (season.trophy ? league : cup).y - y + 10  // behind the boxes that stand before them
            clip: true

            TeamFigures {
                id: team
                hasMates: season.trophy === ""; isWhole: true; apart: league.isPromotion ? 0.48 : 0.42
                turn: league.isPromotion ? 0 : 24; x: 160 + (hero.width - width) / 2
                y: season.trophy ? 0.32 * height : 20 + parent.height - height / 1.2; width: height
                height: season.trophy ? parent.height : Math.min(parent.height * 1.2, hero.width * 0.76)
            }
        }
        SceneItem { id: confettiHolder; anchors.fill: parent }
        Label {
            y: 22; width: parent.width; height: 56
            align: Label.Align.Center; font: Look.title; isOutlined: true; term: "Game/Season evaluation"
        }
        SeasonResult {
            id: cup; y: parent.height - height; width: parent.width * 0.31; height: 108
            term: "Tournaments/TourneyNames/Cup"; cup: "trophies/cup"; hasCup: isWon && season.trophy !== cup
        }
        SeasonResult {
            id: champions; x: parent.width - width; y: parent.height - height; width: parent.width * 0.31; height: 108
            term: "Tournaments/TourneyNames/Champions League"; cup: "trophies/champions"
            hasCup: isWon && season.trophy !== cup
        }
        SeasonResult {
            id: league; x: (parent.width - width) / 2; y: parent.height - height; width: parent.width * 0.35
            height: 150
            term: "Tournaments/TourneyNames/League"; cup: "trophies/league"; hasCup: false
        }
    }
    Panel {
        id: board

        x: parent.width - width - Look.edge
        y: 22
        width: season.sideWidth
        height: reward.y - y - Look.gap
        visible: season.isTold

        Item {
            width: parent.width
            height: parent.height - 84

            RoundFrame {
                id: face

                anchors.verticalCenter: parent.verticalCenter
                width: 138
                frame: Look.reward

                Picture { id: president; anchors.fill: parent; isRound: true; fit: Picture.Fit.Cover }
            }
            Label {
                id: boardComment; x: face.width + 18; width: parent.width - x; height: parent.height
                font: Look.face(false, 28); wraps: true
            }
        }
        Label {
            y: parent.height - 76; width: parent.width; height: 30
            font: Look.note; color: Look.quiet; term: "Game/Unique days with login last season"
        }
        Progress { y: parent.height - height; width: parent.width; share: season.loginShare; text: season.loginText }
    }
    Panel {
        id: reward

        x: board.x
        y: parent.height - height - 18
        width: season.sideWidth
        height: season.hasReward ? 306 : 116
        visible: season.isTold
        isPrize: season.hasReward

        Item {
            visible: season.hasReward
            width: parent.width
            height: 180

            Glow { x: -50; y: -70; width: 300; height: 300; colour: Look.reward; strength: 0.6 }
            GiftPicture { x: -4; y: 2; width: 164; height: 164 }
            Label {
                x: 172; y: -4; width: parent.width - x; height: 94
                across: Label.Across.Bottom; wraps: true; font: Look.title; term: "Game/Season reward"
            }
            Label {
                x: 172; y: 90; width: parent.width - x; height: 60
                wraps: true; across: Label.Across.Top; color: Look.quiet; term: "Game/Based on performance"
            }
        }
        MainButton {
            id: claimButton; y: parent.height - height; width: parent.width; height: 80
            kind: "reward"; glows: season.hasReward
        }
    }
}
