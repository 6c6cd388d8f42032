import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueTable_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/tournaments"

        LeagueRoom {
            side: LeagueSide { id: side; anchors.fill: parent }

            Panel {
                anchors.fill: parent
                inset: 10

                TableHead { x: 20; y: -4; width: parent.width - 28; columns: LeagueColumns {} }
                Label { id: teammanagerLabel; x: 182; y: -4; height: 32; font: Look.note; color: Look.quiet }
                Scroller { id: scroller; anchors { fill: parent; topMargin: 30 } }
            }
        }
    }
}
