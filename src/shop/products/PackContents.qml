import QtQuick
import Zyk.Platform

// What lies in a pack, line by line.
Column {
    id: list

    property var lines: []
    property bool isLarge: false
    property color colour: Look.reward

    spacing: isLarge ? 8 : 4

    Repeater {
        model: list.lines

        Item {
            id: line

            required property var modelData

            width: list.width
            height: list.isLarge ? 64 : 42

            Picture { width: parent.height; height: width; sprite: line.modelData.icon }
            Label {
                x: parent.height + 14; width: parent.width - x; height: parent.height
                font: list.isLarge ? Look.face(true, 46) : Look.heading; color: list.colour; text: line.modelData.text
            }
        }
    }
}
