import QtQuick
import Zyk.Platform

// A league's shield, with the club's level on a tag below it.
Item {
    readonly property alias picture: picture
    readonly property alias level: level

    width: 60
    height: width + 10

    Picture { id: picture; width: parent.width; height: width }
    Plate {
        visible: level.text !== ""
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        width: level.width + 16
        height: 28
        radius: 9
        color: Look.white
        edge: Look.ink
        edgeWidth: 2

        Label { id: level; anchors.centerIn: parent; font: Look.tag; color: Look.ink }
    }
}
