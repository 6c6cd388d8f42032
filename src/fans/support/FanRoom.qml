import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

// Pages about a club's fans: one of them stands at the left with the scarf, and at the right is what one reads.
PageRoom {
    id: room

    readonly property alias hero: hero
    readonly property real heroWidth: Look.isWide ? 470 : 340
    default property alias content: panel.content

    FanHero { id: hero; width: room.heroWidth; height: room.height }
    Panel { id: panel; x: room.heroWidth + 16; width: room.width - x; height: room.height; inset: 12 }
}
