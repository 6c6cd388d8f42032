import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

SponsorOfferButtonBehaviour {
    id: offer

    readonly property bool isChosen: buttonColor === ButtonColor.White
    readonly property color text: isChosen ? Look.ink : Look.white

    buttonColor: ButtonColor.Black

    SceneItem {
        id: buttonGraphics

        width: offer.width
        height: offer.height
        scale: offer.isPressed ? 0.97 : 1

        Panel { anchors.fill: parent; inset: 0 }
        Plate { anchors.fill: parent; visible: offer.isChosen; radius: Look.round; color: Look.white }
        Label {
            id: labelText; x: 24; width: implicitWidth; height: parent.height
            font: Look.face(true, 78); color: offer.text
        }
        Label {
            id: daysLabel; x: labelText.x + labelText.width + 10; width: cashSign.x - x - 8; height: parent.height + 30
            font: Look.label; color: offer.isChosen ? Look.ink : Look.quiet
        }
        Picture {
            id: cashSign; x: cashLabel.x - width - 8; y: cashLabel.y; width: 42; height: 42; sprite: "effects/cash"
        }
        Label {
            id: cashLabel; x: parent.width - 20 - width; y: parent.height / 2 - (creditsLabel.text ? 44 : 21)
            width: implicitWidth; height: 42
            font: Look.heading; color: offer.text
        }
        Picture {
            visible: creditsLabel.text !== ""; x: creditsLabel.x - width - 8; y: creditsLabel.y; width: 38; height: 38
            sprite: "effects/credits"
        }
        Label {
            id: creditsLabel; x: parent.width - 20 - width; y: parent.height / 2 + 4; width: implicitWidth; height: 38
            font: Look.heading; color: offer.text
        }
    }
}
