import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Ui

ClubTileBehaviour {
    id: tile

    SceneItem {
        id: buttonGraphics

        width: tile.width
        height: tile.height

        Item {
            anchors.fill: parent
            scale: tile.isPressed ? 0.95 : 1

            Behavior on scale { NumberAnimation { duration: Look.quick } }

            Plate { anchors.fill: parent; radius: 12; color: Qt.darker(tile.clubColour, 1.1) }
            Plate { anchors { fill: parent; margins: 3 } radius: 10; color: Look.raised; low: Look.night }
            Glow {
                anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: -16 }
                width: parent.width; height: parent.height
                colour: tile.clubColour; strength: 0.55
            }
            ShirtPicture {
                id: shirt; anchors.horizontalCenter: parent.horizontalCenter; y: 6; width: parent.height - 62
                height: width
            }
            Label {
                id: labelText; x: 8; y: parent.height - 60; width: parent.width - 16; height: 58
                align: Label.Align.Center; wraps: true; font: Look.label
            }
        }
    }
}
