import QtQuick
import Zyk.Platform
import Zyk.Ui

TopBarLiveMatchesHeaderViewBehaviour {
    height: 70

    LiveMatchEffect {
        anchors.centerIn: parent
        width: live.width
        height: live.height

        Chip { id: live; colour: Look.reward; term: "Matches/Live" }
    }
}
