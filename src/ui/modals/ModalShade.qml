import QtQuick
import Zyk.Platform

// Darkens everything below a modal, as far as the widest window reaches.
Rectangle {
    anchors.centerIn: parent
    width: 3000
    height: 2000
    color: Look.ink
    opacity: 0.82
}
