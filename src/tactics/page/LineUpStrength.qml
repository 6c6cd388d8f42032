import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

LineUpStrengthBehaviour {
    id: plate

    strengthIntLabel: gain.words
    width: strength.x + strength.implicitWidth + (gain.visible ? gain.width + 20 : 16)
    height: 56

    Plate { anchors.fill: parent; radius: 14; color: Look.ink }
    SceneItem {
        id: flare; x: 30 - width / 2; y: 28 - height / 2; width: 170; height: 170; opacity: 0
        Picture { anchors.fill: parent; sprite: "effects/flash" }
    }
    SceneItem { id: badge; x: 8; y: 6; width: 44; height: 44; Picture { anchors.fill: parent; sprite: "icons/club" } }
    Label { id: strength; x: 60; height: parent.height; font: Look.title }
    Chip {
        id: gain; active: false; x: strength.x + strength.implicitWidth + 10
        anchors.verticalCenter: parent.verticalCenter
        colour: Look.go
    }
}
