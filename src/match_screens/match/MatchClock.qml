import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

// Three quarters of the way round are a half; added time turns yellow.
MatchClockBehaviour {
    id: clock

    width: 104
    height: width

    Rectangle { anchors.fill: parent; radius: width / 2; color: Look.ink; border { width: 3; color: Look.rim } }
    Repeater {
        model: 60

        Item {
            id: mark

            required property int index

            x: clock.width / 2
            y: clock.height / 2
            rotation: index * 6 + 3
            transformOrigin: Item.TopLeft

            Rectangle {
                x: -2
                y: -clock.height / 2 + 7
                width: 4
                height: 11
                radius: 2
                color: mark.index >= clock.marks ? Qt.alpha(Look.quiet, 0.3) : mark.index > 44 ? Look.own : Look.go
            }
        }
    }
    Picture {  // not yet kicked
        visible: clock.minute === ""; anchors.centerIn: parent; width: 54; height: 54; sprite: "icons/spinner"
    }
    Column {
        anchors.centerIn: parent
        spacing: -8

        Label { anchors.horizontalCenter: parent.horizontalCenter; font: Look.title; text: clock.minute }
        Label {
            visible: clock.added !== ""; anchors.horizontalCenter: parent.horizontalCenter
            font: Look.tag; color: Look.own; text: clock.added
        }
    }
}
