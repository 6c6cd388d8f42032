import QtQuick
import Zyk.Platform
import Zyk.Stadium

StadiumFacilityObjectBehaviour {
    id: sign

    readonly property color ground: isUpgrading ? Look.reward : Look.ink

    width: 52 + labelText.width + (canUpgrade ? 28 : 0)
    height: 38

    SceneItem {
        id: buttonGraphics

        width: sign.width
        height: sign.height
        scale: sign.isPressed ? 0.94 : 1

        Plate {
            x: 4; y: 3; width: parent.width - 4; height: 32
            radius: 16; color: sign.ground; opacity: sign.isUpgrading ? 1 : 0.82
        }
        Plate {
            visible: !sign.isUpgrading; width: 38; height: 38
            radius: 19; color: sign.levelColour; edge: Look.white; edgeWidth: 3
        }
        Label {
            id: levelText; visible: !sign.isUpgrading; width: 38; height: 38
            align: Label.Align.Center; font: Look.tag; color: Look.inkOn(sign.levelColour)
        }
        Picture { visible: sign.isUpgrading; x: 7; y: 4; width: 30; height: 30; sprite: "icons/clock" }
        Picture { visible: sign.canUpgrade; x: sign.width - 34; y: 5; width: 28; height: 28; sprite: "text/35" }
        Label { id: labelText; x: 42; height: 38; font: Look.tag; color: Look.inkOn(sign.ground) }
    }
}
