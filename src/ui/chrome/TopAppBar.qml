import QtQuick
import Zyk.Platform
import Zyk.Ui

TopAppBarBehaviour {
    id: bar

    property alias menu: burger

    width: 1280
    height: 720
    buttonBack: buttonBack
    buttonCash: buttonCash
    buttonZarvo: buttonZarvo
    pageTitle: pageTitle
    pageAssistantButton: pageAssistantButton
    tutorialArrow: tutorialArrow
    tutorialArrowShop: tutorialArrowShop
    imageBlocker: imageBlocker
    currencyCanvas: currencyCanvas
    scrollContainer: scrollContainer
    activeSlide: activeSlide
    playerCardOverlay: playerCardOverlay
    blockerOfTheTopBar: blockerOfTheTopBar

    SceneItem {
        id: imageBlocker

        width: bar.width
        height: bar.height
        active: false
        takesTaps: true
    }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -600
        width: 2 * bar.width
        height: 688
        gradient: Gradient {
            GradientStop { position: 0.87; color: "#f00b3a40" }
            GradientStop { position: 1; color: "#e6052125" }
        }

        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: "#2f8583" }
    }
    SceneItem {
        id: scrollContainer

        x: 20
        y: 10
        width: 610
        height: 75

        SceneItem {
            id: activeSlide

            height: 75

            Rectangle {
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
                height: 6
                radius: 3
                color: ColorSwatches.TopBarSlideMarkerActive
            }
        }
    }
    Label {
        id: pageTitle

        x: 24
        y: 10
        width: 600
        height: 64
        isTitle: true
        fontSize: 42
        smallestFontSize: 22
    }
    PageAssistantButton { id: pageAssistantButton; x: 638; y: 10; active: false }
    SceneItem {
        id: currencyCanvas

        x: 716
        y: 10
        width: 384
        height: 68

        CurrencyCounter { id: buttonCash; sign: 3; isAbbreviated: true; light: "#74dd4b"; slot: 10 }
        CurrencyCounter { id: buttonZarvo; x: 196; sign: 12; popScale: 0.1; light: "#ffb833"; slot: 11 }
    }
    BarButton { id: buttonBack; x: 1112; y: 10; icon: "icons/back" }
    BurgerMenu { id: burger }
    TimeChecker {}
    SceneItem {
        id: blockerOfTheTopBar

        width: bar.width
        height: 88
        active: false
        takesTaps: true
    }
    SceneItem {
        id: playerCardOverlay

        width: bar.width
        height: bar.height
        active: false

        Rectangle { anchors.centerIn: parent; width: 2 * bar.width; height: 2 * bar.height; color: "#b3031a1e" }
    }
    Picture { id: tutorialArrow; localPosition: Qt.point(506, 190); width: 80; height: 80; turn: Qt.vector3d(0, 180, 0); active: false; sprite: "icons/handPointer" }
    Picture { id: tutorialArrowShop; localPosition: Qt.point(352, 190); width: 80; height: 80; turn: Qt.vector3d(0, 180, 0); active: false; sprite: "icons/handPointer" }
}
