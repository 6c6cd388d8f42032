import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

CrossPromoCodes_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 520 : 430

    headerLabel: headline.words

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/shop"

        PageRoom {
            id: room

            Headline { id: headline }
            Scroller { id: games; y: 48; width: room.width - slide.sideWidth - 16; height: room.height - y }
            Panel {
                x: room.width - width
                width: slide.sideWidth
                height: room.height
                isOwn: true
                term: "Game/Crosspromo/Your codes for them"

                Scroller { id: codes; anchors.fill: parent; spacing: 8 }
            }
        }
    }
}
