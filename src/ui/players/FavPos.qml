import QtQuick
import Zyk.Platform
import Zyk.Ui

FavPosBehaviour {
    id: badge

    width: 62
    height: 34

    Plate { anchors.fill: parent; radius: 9; color: badge.ground }
    Label {
        id: text_PlayerPosition

        anchors { fill: parent; margins: 3 }
        align: Label.Align.Center
        font: Look.tag
        color: Look.inkOn(badge.ground)
    }
}
