import QtQuick
import Zyk.Demo
import Zyk.Platform

DemoCellBehaviour {
    height: 75

    Plate { anchors { fill: parent; margins: 2 } radius: 8; color: "#2a0e4a4f" }
    Picture { x: 12; width: 48; height: 48; anchors.verticalCenter: parent.verticalCenter; sprite: "icons/ball" }
    Label { id: title; x: 80; anchors.verticalCenter: parent.verticalCenter }
    Label { x: 500; anchors.verticalCenter: parent.verticalCenter; text: "<sprite=3>1.2M" }
}
