import QtQuick
import Zyk.Platform
import Zyk.Ui

// The room of a league's page: a figure at the left, and at the right the tabs above a list.
PageRoom {
    id: room

    readonly property real sideWidth: Look.isWide ? 480 : 252
    property alias side: side.data
    property alias tabs: tabs.data
    default property alias content: content.data

    Item { id: side; width: room.sideWidth; height: room.height }
    Item { id: tabs; x: room.sideWidth + Look.gap; width: room.width - x; height: 56 }
    Item { id: content; x: tabs.x; y: 66; width: tabs.width; height: room.height - y }
}
