import QtQuick
import Zyk.Platform

// News: a number, or "!" for what can't be counted (-1). It overlaps the upper right corner by 8.
SceneItem {
    id: badge

    property int count: -1

    visible: count !== 0
    implicitWidth: Math.max(32, words.width + 16)
    implicitHeight: 32

    Plate { anchors.fill: parent; radius: height / 2; color: Look.danger; edgeWidth: 3; edge: Look.white }
    Label {
        id: words; anchors.centerIn: parent
        font: Look.tag; text: badge.count < 0 ? "!" : badge.count > 99 ? "99+" : badge.count
    }
}
