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
    playerModel: playerModel
    confettiHolder: confettiHolder
    matchRevenueAmount: revenue.amount
    victoryBonusAmount: bonus.amount
    xpAdded: experience.amount
    xpTexts: xpTexts
    staffText: staffText
    staffImage: staffImage
    routineEarned: routineEarned
    regPanel: regPanel
    challengePoints: challengePoints
    buttonClose: buttonClose

    component Earning: Item {
        property alias icon: icon.sprite
        property alias term: what.term
        readonly property alias amount: amount

        width: parent.width
        height: 82

        Picture { id: icon; width: 78; height: 78 }
        Label { id: amount; x: 98; width: parent.width - x; height: 52; font: Look.number; color: Look.reward }
        Label { id: what; x: 98; y: 52; width: parent.width - x; height: 28; font: Look.note }
    }

    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.75 }
    Item {
        id: hero

        x: Look.edge
        width: fullTime.width - 2 * Look.edge - fullTime.sideWidth - 24
        height: fullTime.height

        Glow { x: (parent.width - width) / 2; y: -40; width: parent.height; height: width }
        PlayerModel { id: playerModel; x: (parent.width - width) / 2; y: 30; width: 560; height: 520; viewMode: PhotoShootRequester.UPPER_BODY }
        Slant { y: parent.height - 216; width: parent.width; height: 104 }
        Label { id: header; y: parent.height - 216; width: parent.width; height: 104; align: Label.Align.Center; font: Look.face(true, 72); isOutlined: true }
        Rectangle { anchors.horizontalCenter: parent.horizontalCenter; y: parent.height - 112; width: 400; height: 84; radius: 16; color: Look.ink }
        ShirtPicture { id: homeShirt; x: parent.width / 2 - 180; y: parent.height - 106; width: 72; height: 72 }
        Label { id: score; y: parent.height - 112; width: parent.width; height: 84; align: Label.Align.Center; font: Look.number }
        ShirtPicture { id: awayShirt; x: parent.width / 2 + 108; y: parent.height - 106; width: 72; height: 72 }
    }
    SceneItem { id: confettiHolder; width: fullTime.width; height: fullTime.height }
    Panel {
        x: fullTime.width - width - Look.edge
        y: 24
        width: fullTime.sideWidth
        height: fullTime.height - 290

        Column {
            width: parent.width
            spacing: 16

            Earning { id: revenue; icon: "effects/cash"; term: "Matches/Postmatch/revenue" }
            SceneItem {
                id: regPanel

                width: parent.width
                height: 260

                Earning { id: bonus; icon: "effects/cash"; term: "Matches/Postmatch/match_bonus" }
                Earning { id: experience; y: 98; icon: "effects/xp"; term: "Matches/Postmatch/experience" }
                Label { id: xpTexts; y: 188; width: parent.width; height: 60; wraps: true; font: Look.note; color: Look.quiet }
            }
            Label { id: challengePoints; width: parent.width; height: 80; font: Look.number; color: Look.reward }
        }
    }
    Panel {
        x: fullTime.width - width - Look.edge
        y: fullTime.height - 254
        width: fullTime.sideWidth
        height: 124

        Picture { id: staffImage; width: 88; height: 88 }
        Label { id: staffText; x: 102; width: parent.width - x - (routineEarned.visible ? 92 : 0); height: 88; wraps: true }
        Label { id: routineEarned; visible: regPanel.visible; x: parent.width - 84; width: 84; height: 48; align: Label.Align.Center; font: Look.title; color: Look.go }
        Label { visible: regPanel.visible; x: parent.width - 84; y: 48; width: 84; height: 30; align: Label.Align.Center; font: Look.note; color: Look.quiet; term: "Matches/Postmatch/routine" }
    }
    MainButton {
        id: buttonClose

        x: fullTime.width - width - Look.edge
        y: fullTime.height - height - 20
        width: fullTime.sideWidth
        height: 86
        kind: "go"
        pulses: true
    }
}
