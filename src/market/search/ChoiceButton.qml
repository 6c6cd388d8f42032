import QtQuick
import Zyk.Platform
import Zyk.Ui

// What is out of reach stays dark.
ChoiceButtonBehaviour {
    id: choice

    property color colour: Look.raised
    property alias text: labelText.text
    property string icon

    width: 81
    height: 74
    opacity: isInteractable ? 1 : 0.3

    SceneItem {
        id: buttonGraphics

        readonly property color face: choice.isLocked ? Look.night : choice.isChosen ? Look.white : choice.colour

        width: choice.width
        height: choice.height

        Plate { anchors { fill: parent; topMargin: 8 } radius: 12; color: Qt.darker(buttonGraphics.face, 1.6) }
        Plate { width: parent.width; height: parent.height - 5; radius: 12; color: buttonGraphics.face }
        Label {
            id: labelText

            x: 4
            width: parent.width - 8
            height: choice.isLocked ? 40 : parent.height - 5
            align: Label.Align.Center
            font: choice.isLocked ? Look.tag : Look.heading
            color: choice.isLocked ? Look.quiet : Look.inkOn(buttonGraphics.face)
        }
        Picture {
            visible: choice.isLocked; x: (parent.width - width) / 2; y: 36; width: 26; height: 26; sprite: "icons/lock"
        }
        Picture {
            visible: choice.icon !== "" && choice.isChosen; anchors.centerIn: parent; width: 54; height: 54
            sprite: choice.icon; tint: Look.ink
        }
    }
}
