import QtQuick
import Zyk.MatchScreens
import Zyk.Ui

Match_Stats_SlideBehaviour {
    id: slide

    MatchFactsRoom {
        id: room

        slide: slide

        Panel {
            anchors.fill: parent

            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width
                spacing: (room.height - 5 * 86) / 6

                PercentageBar { id: posBar; term: "Matches/Stats/Possession" }
                PercentageBar { id: shotsBar; term: "Matches/Stats/Shots" }
                PercentageBar { id: targetBar; term: "Matches/Stats/On target" }
                PercentageBar { id: setBar; term: "Matches/Stats/Set pieces" }
                PercentageBar { id: cardsBar; term: "Matches/Stats/Cards" }
            }
        }
    }
}
