import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanMenuCommunity_SlideBehaviour {
    id: community

    engDebate: international
    localDebate: national
    nationalityLocal: flag

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/friends"

        PageRoom {
            id: room

            readonly property int count: national.visible ? 3 : 2
            readonly property real each: (width - (count - 1) * Look.gap) / count

            Tile { id: news; width: room.each; height: room.height; icon: "icons/news"; light: Look.reward; term: "Clubs/FanSection/Community/Game news" }
            Tile { id: international; x: room.each + Look.gap; width: room.each; height: room.height; icon: "icons/worldTour"; term: "Clubs/FanSection/Community/Debate group" }
            Tile {
                id: national

                x: 2 * (room.each + Look.gap)
                width: room.each
                height: room.height
                icon: "icons/friends"
                term: "Clubs/FanSection/Community/Debate group"

                Picture { id: flag; x: 16; y: 16; width: 64; height: 64 }
            }
        }
    }
}
