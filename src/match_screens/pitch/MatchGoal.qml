import QtQuick
import Zyk.Platform

// A goal, seen from the pitch.
Item {
    id: goal

    readonly property real post: 9

    component Thread: Rectangle { color: Qt.alpha(Look.white, 0.22) }

    Repeater {
        model: 24

        Thread { required property int index; x: index * goal.width / 24; width: 1; height: goal.height }
    }
    Repeater {
        model: 9

        Thread { required property int index; y: index * goal.height / 9; width: goal.width; height: 1 }
    }
    Rectangle { width: goal.width; height: goal.post; radius: 4; color: Look.white }
    Rectangle { width: goal.post; height: goal.height; radius: 4; color: Look.white }
    Rectangle { x: goal.width - width; width: goal.post; height: goal.height; radius: 4; color: Look.white }
}
