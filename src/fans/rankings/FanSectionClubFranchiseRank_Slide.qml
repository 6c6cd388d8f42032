import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanSectionClubFranchiseRank_SlideBehaviour {
    hero: room.hero

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/fans"

        FanRoom {
            id: room

            TableHead { x: 20; y: 62; width: parent.width - 36; columns: FranchiseColumns {} }
            Scroller { id: scroller; y: 96; width: parent.width; height: parent.height - y }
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
    PageRoom {
        id: head

        MainButton {
            id: sortButton; x: head.width - width - 12; y: 12; width: 300; height: 56; icon: "icons/worldTour"
        }
    }
}
