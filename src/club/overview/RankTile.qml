import QtQuick
import Zyk.Platform
import Zyk.Ui

// A place in a ranking, and the way to it.
MainButtonBehaviour {
    id: tile

    property alias icon: picture.sprite
    property alias term: labelText.term
    readonly property alias place: place

    opacity: isInteractable ? 1 : 0.45
    kind: "quiet"

    SceneItem {
        id: buttonGraphics

        width: tile.width
        height: tile.height
        scale: tile.isPressed ? 0.96 : 1

        Panel { anchors.fill: parent; inset: 0 }
        Picture { id: picture; x: 12; y: 12; width: 38; height: 38 }
        Label {
            id: labelText; x: 58; y: 12; width: parent.width - x - 8; height: 38; font: Look.note; color: Look.quiet
        }
        Label {
            id: place; x: 8; y: 52; width: parent.width - 16; height: 58
            align: Label.Align.Center; font: Look.face(true, 46)
        }
    }
}
