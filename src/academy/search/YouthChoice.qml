import QtQuick
import Zyk.Academy
import Zyk.Platform
import Zyk.Ui

YouthChoiceBehaviour {
    id: choice

    readonly property real sideWidth: Look.isWide ? 440 : 392
    readonly property real heroWidth: room.width - sideWidth - 16

    active: false
    anchors.fill: parent

    UnknownPlayers {
        x: Look.edge; width: choice.heroWidth; height: parent.height
        floor: 200; light: Look.rarityLights[Math.min(6, slider.value)]
    }
    PageRoom {
        id: room

        SceneItem {
            id: discountTimerObj

            x: -Look.edge
            y: 8
            width: 330 + Look.edge
            height: 84

            Slant { anchors.fill: parent; isLeftStraight: true; colour: Look.reward; low: Qt.darker(Look.reward, 1.15) }
            Label { id: offerTag; x: Look.edge; y: 4; width: 290; height: 46; font: Look.title; color: Look.ink }
            Picture { x: Look.edge; y: 48; width: 26; height: 26; sprite: "icons/clock" }
            Label {
                id: ends; x: Look.edge + 32; y: 48; height: 26
                font: Look.tag; color: Look.ink; term: "Game/Shop/Offer expires in"
            }
            Countdown {
                id: discountTimerCountdown; x: ends.x + ends.width + 6; y: 48; height: 26
                font: Look.tag; color: Look.ink
            }
        }
        MainButton {
            id: customizeSearchButton

            x: choice.heroWidth - width
            y: 12
            width: 230
            height: 80
            kind: "quiet"

            Picture { x: 12; y: 11; width: 50; height: 50; sprite: "icons/youth" }
            Label { id: wishedPosition; x: 72; y: 8; width: 150; height: 32; font: Look.label }
            Label { id: wishedType; x: 72; y: 38; width: 150; height: 28; font: Look.note; color: Look.quiet }
        }
        SearchRail { id: slider; y: parent.height - 104 - height; width: choice.heroWidth }
        SceneItem {
            id: buttonObject

            y: parent.height - height
            width: choice.heroWidth
            height: 88

            PriceButton {
                id: buttonPullPaid; x: (parent.width - width) / 2; width: 350; height: 88
                kind: "go"; term: "Players/Transfer/Search"
            }
            MainButton {
                id: buttonPullFree; x: (parent.width - width) / 2; width: 350; height: 88
                kind: "go"; pulses: true; term: "Players/Youth/Search for free"; isFinal: true
            }
            Label {
                id: oldPrice; x: buttonPullPaid.x + buttonPullPaid.width + 18; height: 82
                font: Look.heading; color: Look.quiet; isOutlined: true

                Plate { x: -4; y: 39; width: parent.width + 8; height: 4; radius: 2; color: Look.danger; rotation: -8 }
            }
            Label {
                id: freeInLabel; x: buttonPullPaid.x + buttonPullPaid.width + 18; width: parent.width - x; height: 82
                wraps: true; font: Look.note; color: Look.quiet
            }
            Countdown {
                id: searchNotReadyLabel; width: parent.width; height: 82
                align: Label.Align.Center; font: Look.title; isOutlined: true
            }
        }
        Panel {
            id: chances

            x: parent.width - width
            width: choice.sideWidth
            height: 290
            isOwn: true
            term: "Players/Youth/Your chances"

            ChanceBar { id: expectedQualitySlider; width: parent.width; term: "Players/Youth/Good players" }
            ChanceBar {
                id: chanceOfWonderKid; y: 110; width: parent.width
                term: "Players/Youth/A wonder kid"; colour: Look.rarityLights[4]
            }
        }
        GoodwillMeter {
            id: goodwillHolder; x: parent.width - width; y: chances.height + Look.gap; width: choice.sideWidth
            height: parent.height - y
        }
        SceneItem {
            id: goodwillGainBannerHolder

            active: false
            x: (choice.heroWidth - width) / 2
            y: parent.height - height
            width: 520
            height: 88

            Slant { anchors.fill: parent; colour: Look.reward; low: Qt.darker(Look.reward, 1.15) }
            Label {
                id: goodwillGainTextNumberLabel; x: 40; width: parent.width - 80; height: parent.height
                align: Label.Align.Center; font: Look.number; color: Look.ink
            }
        }
    }
}
