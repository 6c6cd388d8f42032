import QtQuick
import Zyk.Competitions
import Zyk.Ui

LeagueTransfers_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/transfer"

        PageRoom {
            id: room

            Panel {
                y: 66
                width: room.width
                height: room.height - y
                inset: 10

                Scroller { id: scroller; anchors.fill: parent }
            }
        }
    }
}
