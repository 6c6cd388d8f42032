import QtQuick
import Zyk.Platform
import Zyk.Ui

TopBarLiveMatchesHeaderViewBehaviour {
    Chip { anchors.centerIn: parent; colour: Look.reward; term: "Matches/Live" }
}
