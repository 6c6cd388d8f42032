import QtQuick
import Zyk.Club
import Zyk.Platform

KitColourBehaviour {
    id: colour

    height: 100

    SceneItem {
        id: buttonGraphics

        width: colour.width
        height: colour.height

        Plate { anchors.fill: parent; radius: 14; color: colour.isPressed ? Look.white : Look.ink }
        Plate { anchors { fill: parent; margins: 3 } radius: 12; color: Look.white }
        Plate { anchors { fill: parent; margins: 7 } radius: 9; color: colour.swatch }
        Label {
            id: labelText; x: 16; y: 10; width: parent.width - 24; height: 34
            font: Look.label; color: Look.inkOn(colour.swatch)
        }
        Picture {
            anchors { right: parent.right; bottom: parent.bottom; margins: 12 } width: 44; height: 44
            sprite: "icons/pencil"
        }
    }
}
