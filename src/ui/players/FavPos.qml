import QtQuick
import Zyk.Platform
import Zyk.Ui

FavPosBehaviour {
    id: badge

    text_PlayerPosition: place
    width: 62
    height: 34

    Plate { anchors.fill: parent; radius: 9; color: badge.ground }
    Label {
        id: place

        anchors { fill: parent; margins: 3 }
        align: Label.Align.Center
        font: Look.tag
        color: Look.inkOn(badge.ground)
    }
}
