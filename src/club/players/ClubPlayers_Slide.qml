import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

ClubPlayers_SlideBehaviour {
    id: slide

    readonly property real cardScale: Math.min(1.1, (room.height - 68 - 60) / 2 / 296, Look.isWide ? 1.1 : 0.7)

    component Best: PlayerCardController2D { transformOrigin: Item.TopLeft; scale: slide.cardScale }

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/squad"

        PageRoom {
            id: room

            Item {  // the best of each line, from the front to the back
                id: best

                readonly property real each: 200 * slide.cardScale
                readonly property real lower: 306 * slide.cardScale

                y: 68 + (room.height - 68 - height) / 2 + 10 * slide.cardScale
                width: 2 * each + Look.gap
                height: 2 * lower - 30 * slide.cardScale

                Best { id: cardAttacker }
                Best { id: cardMidfield; x: best.each + Look.gap }
                Best { id: cardDefence; y: best.lower }
                Best { id: cardGoalKeeper; x: best.each + Look.gap; y: best.lower }
            }
            Panel {
                x: best.width + Look.gap
                y: 68
                width: room.width - x
                height: room.height - y
                inset: 14

                TableHead { x: 20; width: parent.width - 36; columns: SimpleColumns { room: scroller.width } }
                Scroller { id: scroller; anchors { fill: parent; topMargin: 36; bottomMargin: -6 } }
            }
        }
    }
}
