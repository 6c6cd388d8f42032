import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

CrossPromoCodes_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 520 : 430

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/shop"

        PageRoom {
            id: room

            Scroller { id: games; width: room.width - slide.sideWidth - 16; height: room.height }
            Panel {
                x: room.width - width
                width: slide.sideWidth
                height: room.height
                isOwn: true
                term: "Game/Crosspromo/Your codes for them"

                Label {
                    width: parent.width; height: 58
                    wraps: true; font: Look.note; color: Look.quiet; term: "Game/Crosspromo/Type a code there"
                }
                Scroller { id: codes; y: 72; width: parent.width; height: parent.height - y; spacing: 8 }
            }
        }
    }
}
