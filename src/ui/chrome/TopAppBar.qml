import QtQuick
import Zyk.Platform
import Zyk.Ui

TopAppBarBehaviour {
    id: bar

    property alias menu: burger

    component Veil: SceneItem {  // what lies below is closed for now
        active: false
        takesTaps: true

        Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.6 }
    }

    Veil { id: imageBlocker; width: bar.width; height: bar.height }
    Rectangle {
        width: bar.width
        height: Look.topBar
        gradient: Gradient {
            GradientStop { position: 0; color: Look.ink }
            GradientStop { position: 1; color: Look.night }
        }

        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 3; color: Look.club }
    }
    SceneItem {
        id: clubMark

        width: Look.edge + 120
        height: Look.topBar

        Slant {
            x: Look.edge + 62; width: 58; height: parent.height; colour: bar.secondColour; low: Qt.darker(colour, 1.2)
        }
        Slant { x: -1; width: Look.edge + 102; height: parent.height; isLeftStraight: true; colour: bar.clubColour }
        ShirtPicture { id: clubShirt; x: Look.edge + 2; y: 4; width: 70; height: 70 }
    }
    SceneItem {
        id: titles

        x: Look.edge + (clubMark.visible ? 134 : 0)
        width: pageAssistantButton.x - x - 16
        height: Look.topBar

        SceneItem {
            id: scrollContainer

            width: titles.width
            height: titles.height

            SceneItem {
                id: activeSlide

                height: titles.height

                Plate { anchors.bottom: parent.bottom; width: parent.width; height: 6; radius: 3; color: Look.white }
            }
        }
        // Arabic titles are the smaller ones. Their letters reach further down, and so they stand higher.
        Label {
            id: pageTitle; y: clubName.visible ? 6 : 16; width: parent.width
            height: clubName.visible ? 2 * font.pixelSize - 32 : 44
            font: Look.title
        }
        Label {
            id: clubName; visible: clubMark.visible; y: pageTitle.visible ? 48 : 16; width: parent.width
            height: pageTitle.visible ? 26 : 44
            font: pageTitle.visible ? Look.note : Look.title; color: pageTitle.visible ? Look.quiet : Look.white
        }
    }
    PageAssistantButton { id: pageAssistantButton; x: currencyCanvas.x - width - 32; y: 10; active: false }
    SceneItem {
        id: currencyCanvas

        x: buttonBack.x - width - 14
        y: 16
        width: 366
        height: 48

        CurrencyCounter { id: buttonCash; width: 186; isAbbreviated: true; icon: "text/03"; slot: AlertSlot.Cash }
        CurrencyCounter {
            id: buttonZarvo; x: 212; popScale: 0.1; isPremium: true; icon: "text/12"; slot: AlertSlot.Shop
        }
    }
    IconButton { id: buttonBack; x: bar.width - Look.edge - 126; y: 10; sign: "icons/back" }
    BurgerMenu { id: burger; width: bar.width; height: bar.height }
    TimeChecker {}
    Veil { id: blockerOfTheTopBar; width: bar.width; height: Look.topBar }
    SceneItem {
        x: bar.width  // as the buttons that they point at

        Picture {
            id: tutorialArrow; width: 80; height: 80
            turn: Qt.vector3d(0, 180, 0); active: false; sprite: "icons/handPointer"
        }
        Picture {
            id: tutorialArrowShop; width: 80; height: 80
            turn: Qt.vector3d(0, 180, 0); active: false; sprite: "icons/handPointer"
        }
    }
}
