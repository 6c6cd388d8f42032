import QtQuick
import Zyk.Competitions
import Zyk.Platform

LeagueInfoCellViewBehaviour {
    height: 75

    Plate { anchors { fill: parent; bottomMargin: 4 } radius: 12; color: Look.ink }
    Picture { x: 16; y: 15; width: 38; height: 38; sprite: "icons/info"; tint: Look.reward }
    Label {
        id: infoAlertText; x: 70; width: parent.width - 90; height: parent.height - 4; wraps: true; font: Look.note
    }
}
