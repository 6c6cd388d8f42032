import QtQuick
import Zyk.Platform
import Zyk.Ui

TopBarLiveMatchesHeaderViewBehaviour {
    Label { anchors.centerIn: parent; isTitle: true; fontSize: 36; term: "Matches/Live" }
}
