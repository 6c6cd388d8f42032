import QtQuick
import Zyk.Platform
import Zyk.Ui

TopAppBarBehaviour {
    id: bar

    property alias menu: burger

    width: 1280
    height: 720
    buttonBack: back
    buttonCash: cash
    buttonZarvo: credits
    pageTitle: title
    pageAssistantButton: assistant
    tutorialArrow: arrow
    tutorialArrowShop: shopArrow
    imageBlocker: screenBlocker
    currencyCanvas: counters
    scrollContainer: markers
    activeSlide: here
    playerCardOverlay: darkness
    blockerOfTheTopBar: blocker

    SceneItem {
        id: screenBlocker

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
        id: markers

        x: 20
        y: 10
        width: 610
        height: 75

        SceneItem {
            id: here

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
        id: title

        x: 24
        y: 10
        width: 600
        height: 64
        isTitle: true
        fontSize: 42
        smallestFontSize: 22
    }
    PageAssistantButton { id: assistant; x: 638; y: 10; active: false }
    SceneItem {
        id: counters

        x: 716
        y: 10
        width: 384
        height: 68

        CurrencyCounter { id: cash; sign: 3; isAbbreviated: true; light: "#74dd4b"; slot: 10 }
        CurrencyCounter { id: credits; x: 196; sign: 12; popScale: 0.1; light: "#ffb833"; slot: 11 }
    }
    BarButton { id: back; x: 1112; y: 10; icon: "icons/back" }
    BurgerMenu { id: burger }
    TimeChecker {}
    SceneItem {
        id: blocker

        width: bar.width
        height: 88
        active: false
        takesTaps: true
    }
    SceneItem {
        id: darkness

        width: bar.width
        height: bar.height
        active: false

        Rectangle { anchors.centerIn: parent; width: 2 * bar.width; height: 2 * bar.height; color: "#b3031a1e" }
    }
    Picture { id: arrow; localPosition: Qt.point(506, 190); width: 80; height: 80; turn: Qt.vector3d(0, 180, 0); active: false; sprite: "icons/handPointer" }
    Picture { id: shopArrow; localPosition: Qt.point(352, 190); width: 80; height: 80; turn: Qt.vector3d(0, 180, 0); active: false; sprite: "icons/handPointer" }
}
