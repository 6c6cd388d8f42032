import QtQuick
import Zyk.MatchScreens
import Zyk.Ui

Match_Report_SlideBehaviour {
    id: slide

    MatchFactsRoom {
        id: room

        slide: slide

        Panel {
            anchors.fill: parent
            inset: 14
            term: "Matches/Match Report"
            head: Row {
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                spacing: 10

                MainButton { id: toggleImportantButton; height: 50; kind: "quiet"; icon: "icons/matchMom" }
                MainButton { id: toggleOpenButton; height: 50; kind: "quiet" }
            }

            Scroller { id: list; anchors { fill: parent; topMargin: 6 } }
        }
    }
}
