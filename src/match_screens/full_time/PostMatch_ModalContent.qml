import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

PostMatch_ModalContentBehaviour {
    id: fullTime

    readonly property real sideWidth: 476

    header: banner.words
    matchRevenueAmount: revenue.amount
    victoryBonusAmount: bonus.amount
    xpAdded: experience.amount
    challengePoints: ladder.amount

    component Earning: Item {
        property alias icon: icon.sprite
        property alias term: what.term
        readonly property alias amount: amount

        width: parent.width
        height: 84

        Glow { x: -20; y: -20; width: 118; height: 118; colour: Look.reward; strength: 0.5 }
        Picture { id: icon; width: 78; height: 78 }
        Label { id: amount; x: 98; y: -4; width: parent.width - x; height: 56; font: Look.number; color: Look.reward }
        Label { id: what; x: 98; y: 56; width: parent.width - x; height: 28; font: Look.note }
    }
    component Mate: PlayerModel {
        property real place  // between the sides of the scene

        x: Look.edge + scene.width * place - width / 2
        y: hero.y + 40
        width: hero.width
        height: hero.height - 40
        viewMode: PhotoShootRequester.UPPER_BODY
        brightness: 0.8
    }

    // Below the top bar, where the earnings fly to.
    Picture {
        y: Look.topBar; width: parent.width; height: parent.height - y
        sprite: "backgrounds/BG_Stadium_Lit"; fit: Picture.Fit.Cover
    }
    Rectangle {
        y: Look.topBar; width: parent.width; height: parent.height - y
        color: Look.ink; opacity: fullTime.isWon ? 0.15 : 0.65
    }
    Item {
        id: scene

        x: Look.edge
        width: fullTime.width - 2 * Look.edge - fullTime.sideWidth - 24
        height: fullTime.height

        readonly property real shown: fullTime.trophy ? 0.72 : 1  // of their height; the cup needs room, too

        Glow {
            x: (parent.width - width) / 2; y: 0; width: parent.height; height: width
            colour: fullTime.isWon ? Look.club : Look.white; strength: fullTime.isWon ? 0.9 : 0.3
        }
        Picture {
            visible: fullTime.trophy !== ""; x: (parent.width - width) / 2
            y: stand.y + cup.y + (cup.height - height) / 2; width: 1240; height: 1240
            sprite: "effects/rays"; tint: Qt.alpha(Look.reward, 0.6)
        }
        Item {  // they stand behind the banner
            id: stand

            x: -Look.edge
            y: Look.topBar
            width: fullTime.width
            height: banner.y + 16 - y
            clip: true

            Mate { id: leftMate; place: 0.15; facing: 14 }
            Mate { id: rightMate; place: 0.85; facing: -14 }
            LiftedCup {  // the shortest player reaches it
                id: cup; anchors.horizontalCenter: hero.horizontalCenter
                at: hero.y + 0.045 * hero.height; tall: hero.height; sprite: fullTime.trophy
            }
            PlayerModel {
                id: hero; x: Look.edge + (scene.width - width) / 2; y: parent.height - height * scene.shown
                width: height * 1.1; height: Math.min(parent.height / (fullTime.trophy ? 1.07 : 1), scene.width * 0.74)
                viewMode: PhotoShootRequester.UPPER_BODY; isCaptain: fullTime.trophy !== ""
            }
        }
    }
    SceneItem { id: confettiHolder; width: fullTime.width; height: fullTime.height }
    Item {
        x: scene.x
        width: scene.width
        height: fullTime.height

        Banner {
            id: banner; y: parent.height - 212; width: parent.width; height: 104
            colour: fullTime.isWon ? Look.club : Look.panel
        }
        Rectangle {
            id: board; anchors.horizontalCenter: parent.horizontalCenter; y: banner.y + banner.height; width: 620
            height: 84
            radius: 16; color: Look.ink
        }
        ShirtPicture { id: homeShirt; x: board.x + 12; y: board.y + 6; width: 72; height: 72 }
        Label { id: homeClub; x: board.x + 90; y: board.y; width: 150; height: 84; font: Look.heading }
        Label {
            id: score; x: board.x + 240; y: board.y; width: 140; height: 84
            align: Label.Align.Center; font: Look.number
        }
        Label {
            id: awayClub; x: board.x + 380; y: board.y; width: 150; height: 84
            align: Label.Align.Right; font: Look.heading
        }
        ShirtPicture { id: awayShirt; x: board.x + 536; y: board.y + 6; width: 72; height: 72 }
    }
    Panel {
        id: earnings

        // A tablet has more room; some languages need two rows for the reasons.
        readonly property real step: Math.min(98 + Math.max(0, height - 374) / 4, (height - 30 - reasons.height) / 3)
        readonly property real first: challengePanel.visible ? step / 2 : fullTime.hasBonus ? 0 : step / 3

        visible: !tutPanel.visible
        x: fullTime.width - width - Look.edge
        y: Look.topBar + Look.gap
        width: fullTime.sideWidth
        height: word.y - y - Look.gap
        isPrize: true

        Earning {
            id: revenue; visible: fullTime.hasRevenue; y: earnings.first
            icon: "effects/cash"; term: "Matches/Postmatch/revenue"
        }
        SceneItem {
            id: regPanel

            y: earnings.first + (fullTime.hasRevenue ? earnings.step : earnings.step / 3)
            width: parent.width
            height: parent.height - y

            Earning { id: bonus; visible: fullTime.hasBonus; icon: "text/04"; term: "Matches/Postmatch/match_bonus" }
            Earning {
                id: experience; y: fullTime.hasBonus ? earnings.step : 0
                icon: "effects/xp"; term: "Matches/Postmatch/experience"
            }
            Flow {
                id: reasons

                y: experience.y + earnings.step - 6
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

            y: earnings.step * (fullTime.hasRevenue ? 1.8 : 1.1)
            width: parent.width
            height: 84

            Rectangle { width: 78; height: 78; radius: 39; color: fullTime.colour }
            Earning { id: ladder; icon: "icons/ranking"; term: "Tournaments/Ladder points" }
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
            Label {
                y: 146; width: parent.width; height: parent.height - y
                align: Label.Align.Center; wraps: true; font: Look.heading; term: "Matches/Postmatch/Tuttext2"
            }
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
        Label { id: staffText; x: 102; width: parent.width - x - (regPanel.visible ? 112 : 0); height: 88; wraps: true }
        Label {
            id: routineEarned; visible: regPanel.visible; x: parent.width - 104; y: -6; width: 104; height: 48
            align: Label.Align.Center; font: Look.title; color: Look.go
        }
        Label {
            visible: regPanel.visible; x: parent.width - 104; y: 34; width: 104; height: 58
            align: Label.Align.Center; wraps: true; font: Look.note; color: Look.quiet
            term: "Matches/Postmatch/routine"
        }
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
