import QtQuick
import Zyk.Competitions
import Zyk.Ui

Cup_Schedule_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/tournaments"

        PageRoom {
            KnockOutScroller { id: knockoutView; anchors.fill: parent }
        }
    }
}
