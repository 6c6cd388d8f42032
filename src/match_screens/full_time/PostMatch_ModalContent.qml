import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

PostMatch_ModalContentBehaviour {
    id: fullTime

    readonly property real sideWidth: 476

    header: header
    score: score
    homeShirt: homeShirt
    awayShirt: awayShirt
    homeClub: homeClub
    awayClub: awayClub
    hero: hero
    leftMate: leftMate
    rightMate: rightMate
    confettiHolder: confettiHolder
    matchRevenueAmount: revenue.amount
    victoryBonusAmount: bonus.amount
    xpAdded: experience.amount
    staffText: staffText
    staffImage: staffImage
    routineEarned: routineEarned
    regPanel: regPanel
    challengePanel: challengePanel
    challengePoints: challengePoints
    tutPanel: tutPanel
    buttonClose: buttonClose

    component Earning: Item {
        property alias icon: icon.sprite
        property alias term: what.term
        readonly property alias amount: amount

        width: parent.width
        height: 84

        Glow { x: -20; y: -20; width: 118; height: 118; colour: Look.reward; strength: 0.5 }
        Picture { id: icon; width: 78; height: 78 }
        Label { id: amount; x: 98; y: -4; width: parent.width - x; height: 56; font: Look.number; color: Look.reward }
        Label { id: what; x: 98; y: 52; width: parent.width - x; height: 28; font: Look.note }
    }
    component Mate: PlayerModel {
        y: hero.y + 40
        width: hero.width
        height: hero.height - 40
        viewMode: PhotoShootRequester.UPPER_BODY
        brightness: 0.8
    }

    // Below the top bar, where the earnings fly to.
    Picture { y: Look.topBar; width: parent.width; height: parent.height - y; sprite: "backgrounds/BG_Stadium_Lit"; fit: Picture.Fit.Cover }
    Rectangle { y: Look.topBar; width: parent.width; height: parent.height - y; color: Look.ink; opacity: fullTime.isWon ? 0.35 : 0.65 }
    Item {
        id: scene

        x: Look.edge
        width: fullTime.width - 2 * Look.edge - fullTime.sideWidth - 24
        height: fullTime.height

        Glow { x: (parent.width - width) / 2; y: 0; width: parent.height; height: width; colour: fullTime.isWon ? Look.club : Look.white; strength: fullTime.isWon ? 0.9 : 0.3 }
        Mate { id: leftMate; x: parent.width * 0.2 - width / 2; facing: 14 }
        Mate { id: rightMate; x: parent.width * 0.8 - width / 2; facing: -14 }
        PlayerModel { id: hero; x: (parent.width - width) / 2; y: Look.topBar; width: height * 1.1; height: banner.y - y + 16; viewMode: PhotoShootRequester.UPPER_BODY }
    }
    SceneItem { id: confettiHolder; width: fullTime.width; height: fullTime.height }
    Item {
        x: scene.x
        width: scene.width
        height: fullTime.height

        Slant { y: banner.y - 4; x: -2; width: parent.width + 4; height: banner.height + 8; colour: Look.white; low: Look.white }
        Slant { id: banner; y: parent.height - 212; width: parent.width; height: 104; colour: fullTime.isWon ? Look.club : Look.panel }
        Label { id: header; y: banner.y; width: parent.width; height: banner.height; align: Label.Align.Center; font: Look.face(true, 72); isOutlined: true }
        Rectangle { id: board; anchors.horizontalCenter: parent.horizontalCenter; y: banner.y + banner.height; width: 620; height: 84; radius: 16; color: Look.ink }
        ShirtPicture { id: homeShirt; x: board.x + 12; y: board.y + 6; width: 72; height: 72 }
        Label { id: homeClub; x: board.x + 90; y: board.y; width: 150; height: 84; font: Look.heading }
        Label { id: score; x: board.x + 240; y: board.y; width: 140; height: 84; align: Label.Align.Center; font: Look.number }
        Label { id: awayClub; x: board.x + 380; y: board.y; width: 150; height: 84; align: Label.Align.Right; font: Look.heading }
        ShirtPicture { id: awayShirt; x: board.x + 536; y: board.y + 6; width: 72; height: 72 }
    }
    Panel {
        id: earnings

        visible: !tutPanel.visible
        x: fullTime.width - width - Look.edge
        y: Look.topBar + Look.gap
        width: fullTime.sideWidth
        height: word.y - y - Look.gap
        isPrize: true

        Earning { id: revenue; icon: "effects/cash"; term: "Matches/Postmatch/revenue" }
        SceneItem {
            id: regPanel

            y: 98
            width: parent.width
            height: parent.height - y

            Earning { id: bonus; icon: "effects/cash"; term: "Matches/Postmatch/match_bonus" }
            Earning { id: experience; y: 98; icon: "effects/xp"; term: "Matches/Postmatch/experience" }
            Flow {
                y: 190
                width: parent.width
                spacing: 8

                Repeater {
                    model: fullTime.breakdown

                    Chip { required property string modelData; text: modelData; colour: Look.night }
                }
            }
        }
        SceneItem {
            id: challengePanel

            y: 98
            width: parent.width
            height: 84

            Picture { width: 78; height: 78; sprite: "icons/ranking" }
            Label { id: challengePoints; x: 98; width: parent.width - x; height: 78; font: Look.number; color: Look.reward }
        }
    }
    SceneItem {
        id: tutPanel

        x: earnings.x
        y: earnings.y
        width: earnings.width
        height: earnings.height

        Panel {
            anchors.fill: parent
            isPrize: true

            Row {
                id: prizes

                anchors.horizontalCenter: parent.horizontalCenter
                y: 18
                spacing: 40

                Picture { width: 110; height: 110; sprite: "effects/cash" }
                Picture { width: 110; height: 110; sprite: "effects/xp" }
            }
            Label { y: 146; width: parent.width; height: parent.height - y; align: Label.Align.Center; wraps: true; font: Look.heading; term: "Matches/Postmatch/Tuttext2" }
        }
    }
    Panel {
        id: word

        x: earnings.x
        y: buttonClose.y - height - Look.gap
        width: fullTime.sideWidth
        height: 124

        RoundFrame {
            width: 88
            frame: Look.reward

            Picture { id: staffImage; anchors.fill: parent; isRound: true; fit: Picture.Fit.Cover }
        }
        Label { id: staffText; x: 102; width: parent.width - x - (regPanel.visible ? 92 : 0); height: 88; wraps: true }
        Label { id: routineEarned; visible: regPanel.visible; x: parent.width - 84; width: 84; height: 48; align: Label.Align.Center; font: Look.title; color: Look.go }
        Label { visible: regPanel.visible; x: parent.width - 84; y: 40; width: 84; height: 52; align: Label.Align.Center; wraps: true; font: Look.note; color: Look.quiet; term: "Matches/Postmatch/routine" }
    }
    MainButton {
        id: buttonClose

        x: earnings.x
        y: fullTime.height - height - 20
        width: fullTime.sideWidth
        height: 86
        kind: "go"
        pulses: true
    }
}
