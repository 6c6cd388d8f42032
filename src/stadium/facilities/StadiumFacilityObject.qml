import QtQuick
import Zyk.Platform
import Zyk.Stadium

StadiumFacilityObjectBehaviour {
    id: sign

    readonly property color ground: isUpgrading ? Look.reward : Look.ink

    width: 64 + name.width + (canUpgrade ? 26 : 0)
    height: 44
    buttonGraphics: graphics
    labelText: name
    levelText: levelText

    SceneItem {
        id: graphics

        width: sign.width
        height: sign.height
        scale: sign.isPressed ? 0.94 : 1

        Plate { x: 4; y: 3; width: parent.width - 4; height: 38; radius: 19; color: sign.ground; opacity: sign.isUpgrading ? 1 : 0.82 }
        Plate { visible: !sign.isUpgrading; width: 44; height: 44; radius: 22; color: sign.levelColour; edge: Look.white; edgeWidth: 3 }
        Label { id: levelText; visible: !sign.isUpgrading; width: 44; height: 44; align: Label.Align.Center; font: Look.label; color: Look.inkOn(sign.levelColour) }
        Picture { visible: sign.isUpgrading; x: 8; y: 5; width: 34; height: 34; sprite: "icons/clock" }
        Picture { visible: sign.canUpgrade; x: sign.width - 40; y: 6; width: 32; height: 32; sprite: "text/35" }
        Label { id: name; x: 50; height: 44; font: Look.label; color: Look.inkOn(sign.ground) }
    }
}
