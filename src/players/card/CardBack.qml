import QtQuick
import Zyk.Platform

// The frame of the wide sides: its metal catches the light as the card turns.
Item {
    id: frame

    property int rarity: 0
    property double tilt: 0
    readonly property color colour: Look.rarities[rarity]
    readonly property real shine: Math.max(0, 1 - Math.abs(tilt) / 60)

    Plate { anchors { fill: parent; margins: -3 } radius: 27; color: Look.ink }
    Plate {
        anchors.fill: parent
        radius: 24; color: Qt.lighter(frame.colour, 1.2 + 0.3 * frame.shine); low: Qt.darker(frame.colour, 1.6)
    }
    Plate { anchors { fill: parent; margins: 9 } radius: 16; color: Look.ink }
    Plate {
        anchors { fill: parent; margins: 12 }
        radius: 14; color: Qt.lighter(Look.panel, 1.22); low: Qt.darker(Look.panel, 1.12)
    }
}
