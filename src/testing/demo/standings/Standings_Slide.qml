import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

Standings_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true

        PageRoom {
            id: room

            Panel {
                width: room.width - buttonFilter.width - Look.gap
                height: room.height
                isOwn: true
                term: "Tournaments/TourneyNames/League"

                TableHead { id: head; x: 20; width: parent.width - 36; columns: StandingsColumns {} }
                Scroller { id: scroller; anchors { fill: parent; topMargin: 36 } }
            }
            MainButton { id: buttonFilter; x: room.width - width; y: room.height - height; width: 200; text: "Top 3" }
        }
    }
}
