import QtQuick
import Zyk.Platform
import Zyk.Ui

// A figure with its words, and the way to more of it.
MainButtonBehaviour {
    id: tile

    property alias icon: picture.sprite
    property alias sign: sign.sprite
    property real signAt: 24  // higher where long words need the lower line
    property alias term: labelText.term
    readonly property alias figure: figure
    default property alias extras: extras.data

    height: 76
    kind: "quiet"

    SceneItem {
        id: buttonGraphics

        width: tile.width
        height: tile.height

        Panel {
            anchors.fill: parent
            inset: 0
            scale: tile.isPressed ? 0.96 : 1

            Picture { id: picture; x: 10; y: 10; width: 56; height: 56 }
            Label { id: figure; x: 74; y: 6; width: tile.width - 122; height: 36; font: Look.heading }
            Label {
                id: labelText; x: 74; y: 40; width: tile.width - 122; height: 28; font: Look.note; color: Look.quiet
            }
            Picture { id: sign; x: tile.width - 40; y: tile.signAt; width: 28; height: 28; tint: Look.white }
            SceneItem { id: extras; width: tile.width; height: tile.height }
        }
    }
}
