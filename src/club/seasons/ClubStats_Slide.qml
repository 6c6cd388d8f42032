import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ClubStats_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        PageRoom {
            id: room

            Glow { x: room.width - 520; y: -110; width: 640; height: 460; colour: PageClub.colour; strength: 0.8 }
            Item {  // the captain stands on the last step
                x: room.width - width
                y: -Look.gap
                width: stairs.last + stairs.step
                height: stairs.nowAt + Look.gap
                clip: true

                PlayerModel {
                    id: captain

                    x: (parent.width - width) / 2
                    y: parent.height - height * 0.76
                    width: height * 1.6
                    height: Math.min(250, parent.height * 1.3)
                    viewMode: PhotoShootRequester.UPPER_BODY
                    isCaptain: true
                }
            }
            SeasonStairs { id: stairs; width: room.width; height: room.height > 700 ? 330 : 216 }
            Panel {
                y: stairs.height + Look.gap
                width: room.width
                height: room.height - y
                inset: 10

                TableHead { x: 20; width: parent.width - 36; columns: SeasonColumns {} }
                Scroller { id: scroller; anchors { fill: parent; topMargin: 34; bottomMargin: -4 } }
            }
        }
    }
}
