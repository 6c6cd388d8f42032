import QtQuick
import Zyk.Competitions
import Zyk.Ui

LeagueRanks_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        LeagueRoom {
            side: LeagueSide { id: side; hasZones: false; anchors.fill: parent }

            Panel {
                anchors.fill: parent
                inset: 10

                TableHead { x: 20; y: -4; width: parent.width - 36; columns: LeagueRanksColumns {} }
                Scroller { id: scroller; anchors { fill: parent; topMargin: 30 } }
            }
        }
    }
}
