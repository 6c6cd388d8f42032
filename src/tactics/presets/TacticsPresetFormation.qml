import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

TacticsPresetFormationBehaviour {
    id: tile

    readonly property bool isEmpty: dots.length === 0

    width: 174
    height: 216

    Plate {
        anchors.fill: parent; radius: 14; color: tile.isSelected ? Look.white : tile.isEmpty ? Look.night : Look.raised
    }
    Item {
        id: grass

        visible: !tile.isEmpty
        anchors { fill: parent; margins: 6; bottomMargin: 42 }

        Plate { anchors.fill: parent; radius: 10; color: Look.grass; low: Qt.darker(Look.grass, 1.3) }
        Rectangle { width: parent.width; height: 2; anchors.centerIn: parent; color: Qt.alpha(Look.white, 0.4) }
        Plate {
            anchors.centerIn: parent; width: 42; height: 42
            radius: 21; color: "transparent"; edge: Qt.alpha(Look.white, 0.4); edgeWidth: 2
        }
        Repeater {
            model: tile.dots

            Plate {
                required property point modelData

                x: grass.width / 2 * (1 + modelData.x) - 9
                y: grass.height * modelData.y - 9
                width: 18
                height: 18
                radius: 9
                color: tile.isSelected ? Look.reward : Look.white
                edge: Look.ink
                edgeWidth: 2
            }
        }
    }
    Label {
        id: formationName

        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 4 }
        height: 36
        align: Label.Align.Center
        font: Look.label
        color: tile.isSelected ? Look.ink : Look.white
    }
    Column {
        visible: tile.isEmpty
        anchors.centerIn: parent

        Label {
            width: tile.width; height: 60; align: Label.Align.Center; font: Look.number; color: Look.rim; text: "+"
        }
        Label {
            width: tile.width - 16; x: 8; height: 60
            align: Label.Align.Center; wraps: true; font: Look.note; color: Look.quiet
            term: "Matches/Preset/Save formation"
        }
    }
    IconButton {
        id: deleteButton; anchors { right: parent.right; top: parent.top; margins: -8 }
        plateWidth: 48; plateHeight: 48; sign: "icons/close"
    }
}
