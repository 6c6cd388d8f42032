import QtQuick
import Zyk.Fans
import Zyk.Ui

FanSectionNewManagers_SlideBehaviour {
    hero: room.hero
    scroller: list

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/fans"

        FanRoom {
            id: room

            Scroller { id: list; anchors.fill: parent }
        }
    }
}
