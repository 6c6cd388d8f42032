import QtQuick
import Zyk.Platform

// Darkens everything below a modal, as far as the widest window reaches.
SceneItem {
    anchors.fill: parent

    Rectangle {
        anchors.centerIn: parent
        width: 3000
        height: 2000
        color: Look.ink
        opacity: 0.82
    }
}
