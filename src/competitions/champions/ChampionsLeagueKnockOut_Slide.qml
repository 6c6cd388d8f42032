import QtQuick
import Zyk.Competitions
import Zyk.Ui

ChampionsLeagueKnockOut_SlideBehaviour {
    PageRoom {
        KnockOutScroller { id: knockOutScroller; anchors.fill: parent }
    }
}
