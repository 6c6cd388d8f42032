import QtQuick
import Zyk.Platform
import Zyk.Ui

// An area of the game in the main menu.
MainButtonBehaviour {
    id: tile

    property alias icon: sign.sprite
    property alias iconTint: sign.tint
    property alias term: labelText.term
    property int slot
    property bool isUpright: false
    default property alias extras: decoration.data

    width: 314
    height: 150
    buttonColor: ButtonColor.Black
    opacity: isInteractable ? 1 : 0.5
    buttonGraphics: buttonGraphics
    labelText: labelText

    SceneItem {
        id: buttonGraphics

        width: tile.width
        height: tile.height

        Rectangle { anchors.fill: parent; anchors.topMargin: 6; radius: 18; color: tile.face.edge }
        Rectangle {
            anchors { fill: parent; bottomMargin: 6 }
            radius: 18
            border { color: Qt.lighter(tile.face.top, 1.5); width: 2 }
            gradient: Gradient {
                GradientStop { position: 0; color: tile.face.top }
                GradientStop { position: 1; color: tile.face.bottom }
            }
        }
        SceneItem { id: decoration; width: tile.width; height: tile.height - 6 }
        Picture {
            id: sign

            x: tile.isUpright ? (tile.width - width) / 2 : 20
            y: tile.isUpright ? 12 : (tile.height - 6 - height) / 2
            width: tile.isUpright ? 48 : 72
            height: width
        }
        Label {
            id: labelText

            x: tile.isUpright ? 6 : 108
            y: tile.isUpright ? 62 : 12
            width: tile.width - x - (tile.isUpright ? 6 : 8)
            height: tile.height - 6 - y - (tile.isUpright ? 4 : 12)
            align: tile.isUpright ? Label.Align.Center : Label.Align.Left
            wraps: true
            isTitle: true
            fontSize: tile.isUpright ? 26 : 34
            smallestFontSize: 18
        }
        AlertBadge { slot: tile.slot; x: tile.width - 32; y: -8 }
    }
}
