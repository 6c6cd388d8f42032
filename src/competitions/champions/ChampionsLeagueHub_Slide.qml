import QtQuick
import Zyk.Competitions
import Zyk.Ui

ChampionsLeagueHub_SlideBehaviour {
    Waiting { id: waiting; anchors.fill: parent; hasPlate: true; picture: "trophies/champions" }
}
