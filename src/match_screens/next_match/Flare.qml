import QtQuick
import Zyk.Platform

// A floodlight that flashes up, turns and fades again: once, so that the device comes to rest.
Picture {
    id: flare

    property real after: 0  // seconds
    property real turns: 400  // degrees

    width: 130
    height: 130
    sprite: "effects/flash"
    opacity: 0

    ParallelAnimation {
        running: flare.visible

        NumberAnimation { target: flare; property: "rotation"; from: 0; to: flare.turns; duration: 10000 }
        SequentialAnimation {
            PauseAnimation { duration: 1000 * flare.after }
            NumberAnimation {
                target: flare; property: "opacity"; from: 0; to: 0.8; duration: 1500; easing.type: Easing.OutCirc
            }
            PauseAnimation { duration: 8000 - 1000 * flare.after }
            NumberAnimation { target: flare; property: "opacity"; to: 0; duration: 500 }
        }
    }
}
