import QtQuick
import Zyk.Platform
import Zyk.Ui

// One of several answers: a picture or a coloured disc, and its name. The chosen one is white.
ChoiceButtonBehaviour {
    id: tile

    property alias term: labelText.term
    property string icon
    property string sign      // a term in a disc, where there is no picture
    property int quality: 0   // the disc's colour

    width: 150
    height: 138

    SceneItem {
        id: buttonGraphics

        readonly property color face: tile.isChosen ? Look.white : Look.raised

        width: tile.width
        height: tile.height

        Plate { anchors { fill: parent; topMargin: 8 } radius: 14; color: Qt.darker(buttonGraphics.face, 1.6) }
        Plate { width: parent.width; height: parent.height - 6; radius: 14; color: buttonGraphics.face }
        Picture {
            visible: tile.icon !== ""; x: (parent.width - width) / 2; y: 12; width: 70; height: 70; sprite: tile.icon
        }
        Plate {
            visible: tile.sign !== ""
            x: (parent.width - width) / 2
            y: 14
            width: 66
            height: 66
            radius: 33
            color: Look.qualities[tile.quality]
            edge: Look.ink
            edgeWidth: 3

            Label {
                anchors.fill: parent
                align: Label.Align.Center; font: Look.label; color: Look.inkOn(Look.qualities[tile.quality])
                term: tile.sign
            }
        }
        Label {
            id: labelText; x: 6; y: 90; width: parent.width - 12; height: 34
            align: Label.Align.Center; font: Look.label; color: tile.isChosen ? Look.ink : Look.white
        }
    }
}
