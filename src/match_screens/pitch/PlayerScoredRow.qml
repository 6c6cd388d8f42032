import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

PlayerScoredRowBehaviour {
    id: row

    width: line.width + 22
    height: 38

    Rectangle { anchors.fill: parent; radius: 10; color: Look.ink }
    Row {
        id: line

        x: 10
        height: parent.height
        spacing: 8

        Picture { id: icon; width: 26; height: 26; anchors.verticalCenter: parent.verticalCenter }
        Label { id: playerName; width: Math.min(implicitWidth, 200); height: parent.height; font: Look.tag }
        Label {
            id: gameMinute; width: Math.min(implicitWidth, 200); height: parent.height
            font: Look.note; color: Look.quiet
        }
    }
    transform: Translate { NumberAnimation on y { from: -30; to: 0; duration: Look.calm; easing.type: Easing.OutBack } }
}
