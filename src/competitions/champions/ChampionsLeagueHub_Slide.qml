import QtQuick
import Zyk.Competitions
import Zyk.Ui

ChampionsLeagueHub_SlideBehaviour {
    waiting: waiting

    Waiting { id: waiting; anchors.fill: parent; hasPlate: true; picture: "icons/achievements" }
}
