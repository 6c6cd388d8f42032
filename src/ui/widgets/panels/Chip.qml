import QtQuick
import Zyk.Platform

// A short fact: a competition, a position, a result. Bright colours take dark text by themselves.
SceneItem {
    id: chip

    property alias text: words.text
    property alias term: words.term
    property string icon  // in its own colours
    property string sign  // in that of the text
    property color colour: Look.raised
    readonly property alias words: words

    implicitWidth: row.width + 24
    implicitHeight: 34

    Plate {  // a club without a league has no sign of one
        visible: row.width > 0; anchors.fill: parent; radius: 10; color: chip.colour
    }
    Row {
        id: row

        anchors.centerIn: parent
        height: parent.height
        spacing: 6

        Picture {
            visible: chip.icon !== "" || chip.sign !== ""
            anchors.verticalCenter: parent.verticalCenter
            width: 22
            height: 22
            sprite: chip.icon || chip.sign
            tint: chip.sign ? Look.inkOn(chip.colour) : Look.white
        }
        Label { id: words; height: parent.height; font: Look.tag; color: Look.inkOn(chip.colour) }
    }
}
