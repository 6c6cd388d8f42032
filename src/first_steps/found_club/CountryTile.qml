import QtQuick
import Zyk.FirstSteps
import Zyk.Platform

CountryTileBehaviour {
    id: tile

    kind: "quiet"

    SceneItem {
        id: buttonGraphics

        width: tile.width
        height: tile.height

        Plate {
            anchors.fill: parent
            radius: 14; color: tile.isPressed ? Look.raised : tile.color; edge: Look.rim; edgeWidth: 2
        }
        Picture { id: flag; x: (parent.width - width) / 2; y: 4; width: 80; height: 80 }
        Label {
            id: labelText; x: 6; y: parent.height - 46; width: parent.width - 12; height: 40
            align: Label.Align.Center; font: Look.label; color: tile.ink
        }
    }
}
