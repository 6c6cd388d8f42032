import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

BoosterCardBehaviour {
    id: card

    property real lean  // degrees, in the hand

    width: isRaised ? 168 : 122
    height: isRaised ? 236 : 150
    y: isRaised ? -8 : 108
    z: isRaised ? 1 : 0
    rotation: isRaised ? 0 : lean

    Behavior on x { NumberAnimation { duration: 200; easing.type: Easing.OutCubic } }
    Behavior on y { NumberAnimation { duration: 200; easing.type: Easing.OutCubic } }
    Behavior on width { NumberAnimation { duration: 200; easing.type: Easing.OutCubic } }
    Behavior on height { NumberAnimation { duration: 200; easing.type: Easing.OutCubic } }

    Halo { anchors { fill: parent; margins: -26 } sprite: card.isRaised ? "effects/glowGo" : "effects/shadow" }
    Rectangle { anchors.fill: parent; radius: 18; color: Look.ink }
    Rectangle { anchors { fill: parent; margins: 4 } radius: 14; color: Qt.lighter(card.colour, 1.5) }
    Rectangle {
        anchors { fill: parent; margins: 4; topMargin: 7 }
        radius: 13
        gradient: Gradient {
            GradientStop { position: 0; color: card.colour }
            GradientStop { position: 1; color: Qt.darker(card.colour, 1.9) }
        }
    }
    Glow { x: -parent.width * 0.05; y: -8; width: parent.width * 1.1; height: width; strength: 0.45 }
    Picture {
        id: boosterGrapic; width: card.isRaised ? 100 : 76; height: width
        anchors.horizontalCenter: parent.horizontalCenter; y: card.isRaised ? 18 : 14
    }
    Label {
        id: cardTitle

        x: 7
        y: card.isRaised ? 122 : 94
        width: parent.width - (card.isRaised ? 14 : 20)  // the next card lies over its edge
        height: 34
        align: Label.Align.Center
        font: card.isRaised ? Look.heading : Look.tag
        isOutlined: true
    }
    MainButton {
        id: activateButton

        visible: card.isRaised
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 10 }
        width: parent.width - 14
        height: 58
        kind: "go"
        isFinal: true
    }
}
