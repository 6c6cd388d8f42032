import QtQuick
import Zyk.Competitions
import Zyk.Ui

LeagueStats_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        PageRoom {
            id: room

            readonly property real each: (width - 40) / 3

            BestPlayer { id: topAssister; y: 64; width: room.each; height: room.height - y }
            BestPlayer {
                id: topScorer; isFirst: true; x: room.each + 20; y: 64; width: room.each; height: room.height - y
            }
            BestPlayer { id: topPerformer; x: 2 * (room.each + 20); y: 64; width: room.each; height: room.height - y }
        }
    }
}
