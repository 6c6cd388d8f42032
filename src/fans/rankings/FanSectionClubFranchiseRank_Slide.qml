import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanSectionClubFranchiseRank_SlideBehaviour {
    hero: room.hero
    sortButton: sort
    scroller: list
    ownPlace: own

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/fans"

        FanRoom {
            id: room

            TableHead { x: 20; y: 62; width: parent.width - 36; columns: FranchiseColumns {} }
            Scroller { id: list; y: 96; width: parent.width; height: parent.height - y }
            Plate { parent: list; visible: own.visible; y: own.y - 10; width: parent.width; height: parent.height - y; color: Look.panel }
            Scroller { id: own; z: 1; parent: list; y: parent.height - height; width: parent.width; height: 75; canScroll: false }
        }
    }
    PageRoom {
        id: head

        MainButton { id: sort; x: head.width - width - 12; y: 12; width: 300; height: 56; icon: "icons/worldTour" }
    }
}
