import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

Match_Players_SlideBehaviour {
    id: slide

    MatchFactsRoom {
        id: room

        slide: slide

        Panel {
            width: (room.width - Look.gap) / 2; height: room.height; inset: 10
            Scroller { id: homeList; anchors.fill: parent }
        }
        Panel {
            x: room.width - width; width: (room.width - Look.gap) / 2; height: room.height; inset: 10
            Scroller { id: awayList; anchors.fill: parent }
        }
    }
}
