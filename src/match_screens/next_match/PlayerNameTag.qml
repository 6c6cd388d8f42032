import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

PlayerNameTagBehaviour {
    id: tag

    property real most: 150  // room for it

    width: row.width + 12
    height: 34

    Rectangle { anchors.fill: parent; radius: 10; color: Look.ink }
    Row {
        id: row

        x: 7
        height: parent.height
        spacing: 5

        Label {
            id: playerName; width: Math.min(implicitWidth, tag.most - 17 - value.width); height: parent.height
            font: Look.tag
        }
        Rectangle {
            id: value

            anchors.verticalCenter: parent.verticalCenter
            width: skill.width + 12
            height: 26
            radius: 8
            color: Look.white

            Label { id: skill; anchors.centerIn: parent; font: Look.tag; color: Look.ink }
        }
    }
}
