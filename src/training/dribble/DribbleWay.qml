import QtQuick
import Zyk.Platform

// How far the runner is, and who still waits for him.
SceneItem {
    id: track

    property real way: 0
    property var defenders: []

    height: 34

    Plate { anchors.fill: parent; radius: 12; color: Look.ink }
    Plate {
        x: 3; y: 3; width: Math.max(18, (parent.width - 6) * track.way); height: parent.height - 6
        radius: 10; color: Look.go; low: Qt.darker(Look.go, 1.25)
    }
    Repeater {
        model: track.defenders

        Plate {
            required property real modelData

            x: track.width * modelData - 8
            y: 9
            width: 16
            height: 16
            radius: 8
            color: modelData < track.way ? Qt.darker(Look.go, 2) : Look.danger
            edge: Look.white
            edgeWidth: 2
        }
    }
    Picture { x: track.width * track.way - 24; y: -7; width: 48; height: 48; sprite: "icons/ball" }
    Plate { x: track.width - 8; y: -9; width: 52; height: 52; radius: 12; color: Look.ink }
    Grid {
        x: track.width - 2
        y: -3
        columns: 4

        Repeater {
            model: 16

            Rectangle {
                required property int index

                width: 10
                height: 10
                color: (index + Math.floor(index / 4)) % 2 ? Look.white : Look.night
            }
        }
    }
}
