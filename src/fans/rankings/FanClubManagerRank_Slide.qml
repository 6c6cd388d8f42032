import QtQuick
import Zyk.Club
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanClubManagerRank_SlideBehaviour {
    hero: room.hero

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/fans"

        FanRoom {
            id: room

            TableHead {
                x: 20; y: -4; width: parent.width - 36
                columns: RankingColumns { areManagers: true; hasReputation: false }
            }
            Scroller { id: scroller; y: 30; width: parent.width; height: parent.height - y }
            Plate {
                parent: scroller; visible: ownPlace.visible; y: ownPlace.y - 10; width: parent.width
                height: parent.height - y
                color: Look.panel
            }
            Scroller {
                id: ownPlace; z: 1; parent: scroller; y: parent.height - height; width: parent.width; height: 75
                canScroll: false
            }
        }
    }
}
