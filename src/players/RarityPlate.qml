import QtQuick
import Zyk.Platform

// What the rarity of a player is called, in its colour.
SceneItem {
    id: plate

    property int rarity: 0
    property alias font: label.font
    readonly property alias label: label
    readonly property color colour: Look.rarities[rarity]

    width: label.width + height * 0.8
    height: 28

    Plate { anchors.fill: parent; radius: 10; color: Look.ink }
    Plate {
        anchors { fill: parent; margins: 2 }
        radius: 8; color: Qt.lighter(plate.colour, 1.15); low: Qt.darker(plate.colour, 1.15)
    }
    Label { id: label; x: (plate.width - width) / 2; height: plate.height - 1; font: Look.tag; color: Look.ink }
}
