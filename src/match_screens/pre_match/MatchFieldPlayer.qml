import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d

MatchFieldPlayerBehaviour {
    id: player

    width: 138
    height: 106
    face: face
    playerName: playerName
    value: value
    sign: sign

    Rectangle { x: 34; y: 74; width: 70; height: 18; radius: 9; color: Qt.alpha(Look.ink, 0.4) }
    Portrait { id: face; x: 31; width: 76; frame: player.isOut ? Look.danger : Look.rim }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 77
        width: playerName.width + 16
        height: 28
        radius: 8
        color: Look.ink

        Label { id: playerName; x: 8; width: Math.min(implicitWidth, player.width - 16); height: parent.height; align: Label.Align.Center; font: Look.tag }
    }
    Rectangle {
        x: 0
        y: 24
        width: 50
        height: 50
        radius: 25
        color: Qt.darker(player.quality, 1.9)
        border { width: 2; color: Look.ink }

        Rectangle {
            anchors { fill: parent; margins: 6 }
            radius: width / 2
            color: player.quality

            Label { id: value; anchors.centerIn: parent; font: Look.tag; color: Look.inkOn(player.quality) }
        }
    }
    Picture { id: sign; x: 94; y: 40; width: 34; height: 34 }
}
