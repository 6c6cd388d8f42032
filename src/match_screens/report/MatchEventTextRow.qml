import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

MatchEventTextRowBehaviour {
    id: line

    height: 64

    Rectangle { x: (line.width - width) / 2; width: 4; height: line.height; color: Look.raised }
    Rectangle {
        x: line.isHome ? 0 : line.width - width
        width: line.width / 2 - 44
        height: line.height - (line.isLast ? 6 : 0)
        radius: line.isLast ? 12 : 0
        color: Qt.alpha(Look.raised, 0.5)

        Rectangle { visible: line.isLast; width: parent.width; height: 12; color: parent.color }
        Label { id: words; x: 16; width: parent.width - 32; height: parent.height; wraps: true; font: Look.note }
    }
}
