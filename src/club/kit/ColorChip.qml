import QtQuick
import Zyk.Club
import Zyk.Platform

ColorChipBehaviour {
    id: chip

    width: 72
    height: 72

    SceneItem {
        id: buttonGraphics

        width: chip.width
        height: chip.height

        Plate { anchors.fill: parent; radius: 14; color: Look.ink }
        Plate { anchors { fill: parent; margins: 3 } radius: 11; color: Look.white }
        Plate { anchors { fill: parent; margins: 7 } radius: 8; color: chip.chip }
        Label { id: labelText }
    }
}
