import QtQuick
import Zyk.Platform
import Zyk.Stadium
import Zyk.Ui

UpgradeDoneBehaviour {
    id: banner

    active: false
    blocksTaps: false
    height: 130

    SceneItem {
        id: word

        anchors.fill: parent
        blocksTaps: false

        Glow {
            x: -80; y: -140; width: parent.width + 160; height: parent.height + 280; colour: Look.reward; strength: 0.9
        }
        Slant { anchors.fill: parent; colour: Look.club }
        Label {
            id: label; anchors { fill: parent; leftMargin: 60; rightMargin: 60 }
            align: Label.Align.Center; font: Look.number; color: Look.clubInk
        }
    }
    SceneItem { id: confettiHolder; anchors.centerIn: parent; width: 1280; height: 720; blocksTaps: false }
}
