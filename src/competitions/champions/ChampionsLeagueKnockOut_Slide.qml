import QtQuick
import Zyk.Competitions
import Zyk.Ui

ChampionsLeagueKnockOut_SlideBehaviour {
    knockOutScroller: bracket

    PageRoom {
        KnockOutScroller { id: bracket; anchors.fill: parent }
    }
}
