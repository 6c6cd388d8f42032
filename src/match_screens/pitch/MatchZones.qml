import QtQuick
import Zyk.Platform

// The pitch from above, in five parts from goal to goal; the lit one is where the ball is, in the colour of who has it.
Rectangle {
    id: zones

    property int lit: -1
    property color attackers

    width: 118
    height: 74
    radius: 8
    color: Look.ink

    component Line: Rectangle { color: "transparent"; border { width: 2; color: Qt.alpha(Look.white, 0.7) } }

    Rectangle { anchors { fill: parent; margins: 3 } radius: 6; color: Look.grass }
    Repeater {
        model: 5

        Rectangle {
            required property int index

            x: 3 + width * index
            y: 3
            width: (zones.width - 6) / 5
            height: zones.height - 6
            radius: 4
            color: zones.attackers
            border { width: 3; color: Look.white }
            opacity: zones.lit === index ? 1 : 0

            Behavior on opacity { NumberAnimation { duration: Look.quick } }
        }
    }
    Line { anchors { fill: parent; margins: 6 } radius: 3 }
    Line { x: 6; y: 21; width: 17; height: parent.height - 42 }
    Line { x: parent.width - 23; y: 21; width: 17; height: parent.height - 42 }
    Line { anchors.centerIn: parent; width: 24; height: 24; radius: 12 }
    Rectangle { anchors.centerIn: parent; width: 2; height: parent.height - 12; color: Qt.alpha(Look.white, 0.7) }
}
