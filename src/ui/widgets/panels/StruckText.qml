import QtQuick
import Zyk.Platform

// What it was, or cost, before.
Label {
    id: struck

    visible: text !== ""
    color: Look.quiet

    Rectangle {
        x: -5; anchors.verticalCenter: parent.verticalCenter; width: struck.width + 10; height: 4
        radius: 2; rotation: -5; color: Look.danger
    }
}
