import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubStats_SlideBehaviour {
    scroller: list

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        PageRoom {
            id: room

            Glow { x: room.width - 520; y: -110; width: 640; height: 460; colour: Look.club; strength: 0.8 }
            SeasonStairs { id: stairs; width: room.width; height: room.height > 700 ? 330 : 216 }
            Panel {
                y: stairs.height + Look.gap
                width: room.width
                height: room.height - y
                inset: 10

                TableHead { x: 20; width: parent.width - 36; columns: SeasonColumns {} }
                Scroller { id: list; anchors { fill: parent; topMargin: 34; bottomMargin: -4 } }
            }
        }
    }
}
