import QtQuick
import Zyk.Club
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanClubManagerRank_SlideBehaviour {
    hero: room.hero
    scroller: list
    ownPlace: own

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/fans"

        FanRoom {
            id: room

            TableHead { x: 20; y: -4; width: parent.width - 36; columns: RankingColumns { areManagers: true; hasReputation: false } }
            Scroller { id: list; y: 30; width: parent.width; height: parent.height - y }
            Plate { parent: list; visible: own.visible; y: own.y - 10; width: parent.width; height: parent.height - y; color: Look.panel }
            Scroller { id: own; z: 1; parent: list; y: parent.height - height; width: parent.width; height: 75; canScroll: false }
        }
    }
}
