import QtQuick
import Zyk.Club
import Zyk.Platform

AchievementTileBehaviour {
    id: tile

    width: 300
    height: 104

    Plate { anchors.fill: parent; radius: 12; color: tile.owned ? Look.raised : Look.night }
    Picture { id: icon; x: 10; y: (tile.height - height) / 2; width: 62; height: 62; opacity: tile.owned ? 1 : 0.4 }
    Label {
        id: header; x: 82; y: 8; width: tile.width - x - 8; height: 30
        font: Look.label; color: tile.owned ? Look.white : Look.quiet
    }
    Label {
        id: description; x: 82; y: 38; width: header.width; height: 60
        wraps: true; across: Label.Across.Top; font: Look.note; color: Look.quiet
    }
}
