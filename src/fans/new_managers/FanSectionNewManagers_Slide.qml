import QtQuick
import Zyk.Fans
import Zyk.Ui

FanSectionNewManagers_SlideBehaviour {
    hero: room.hero

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/fans"

        FanRoom {
            id: room

            Scroller { id: scroller; anchors.fill: parent }
        }
    }
}
