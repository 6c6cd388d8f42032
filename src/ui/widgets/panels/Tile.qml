import QtQuick
import Zyk.Platform
import Zyk.Ui

// A way to another page: picture and name. Wide tiles hold both in a line, high ones one above the other.
MainButtonBehaviour {
    id: tile

    property alias icon: picture.sprite
    property alias term: labelText.term
    property alias noteTerm: note.term  // a few words below the name
    property int slot                   // of the alert that marks it
    property color light: Look.white    // behind the icon
    property real taken                 // at the right edge, by what a page adds
    readonly property bool isChosen: buttonColor === ButtonColor.White
    readonly property bool isNext: buttonColor === ButtonColor.Green  // a lesson leads there
    readonly property bool hasNote: noteTerm !== ""
    readonly property real foot: hasNote ? 76 : 56  // of a high tile, for the words
    readonly property bool isHigh: width < height * 1.7
    default property alias extras: extras.data

    implicitWidth: 300
    implicitHeight: 120
    opacity: isInteractable ? 1 : 0.45
    kind: "quiet"

    SceneItem {
        id: buttonGraphics

        width: tile.width
        height: tile.height

        Panel {
            anchors.fill: parent
            inset: 0
            scale: tile.isPressed ? 0.96 : 1

            Behavior on scale { NumberAnimation { duration: Look.quick } }

            Plate {
                visible: tile.isChosen || tile.isNext; anchors.fill: parent
                radius: Look.round; color: tile.isNext ? Look.go : Look.club
            }
            Glow {
                anchors.centerIn: picture; width: picture.width * 1.7; height: width
                colour: tile.light; strength: tile.light === Look.white ? 0.16 : 0.7
            }
            Picture {
                id: picture

                x: tile.isHigh ? (tile.width - width) / 2 : 16
                y: tile.isHigh ? Math.max(10, (tile.height - tile.foot + 10 - height) / 2) : (tile.height - height) / 2
                width: tile.isHigh ? Math.min(tile.width * 0.62, tile.height - tile.foot - 6) : tile.height * 0.58
                height: width
            }
            Label {
                id: labelText

                x: tile.isHigh ? 8 : picture.x + picture.width + 10
                y: tile.isHigh ? tile.height - tile.foot : tile.hasNote ? tile.height / 2 - 36 : 8
                width: tile.width - x - 6 - tile.taken
                height: tile.hasNote ? 38 : tile.isHigh ? 56 : tile.height - 16
                align: tile.isHigh ? Label.Align.Center : Label.Align.Left
                wraps: true
                font: tile.isHigh ? Look.label : Look.heading
                color: tile.isNext ? Look.ink : tile.isChosen ? Look.clubInk : Look.white
            }
            Label {
                id: note; visible: tile.hasNote; x: labelText.x; y: labelText.y + 36; width: labelText.width; height: 28
                align: labelText.align; font: Look.note; color: Look.quiet
            }
            SceneItem { id: extras; width: tile.width; height: tile.height }
        }
        AlertBadge { slot: tile.slot; x: tile.width - 24; y: -8 }
    }
}
