import QtQuick
import Zyk.Competitions
import Zyk.Ui

LeagueTable_SlideBehaviour {
    waiting: waiting
    scroller: scroller

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/tournaments"

        PageRoom {
            id: room

            Panel {
                y: 66
                width: room.width
                height: room.height - y
                inset: 10

                TableHead { x: 20; width: parent.width - 36; columns: LeagueColumns {} }
                Scroller { id: scroller; anchors { fill: parent; topMargin: 36 } }
            }
        }
    }
}
