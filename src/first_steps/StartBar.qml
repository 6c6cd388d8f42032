import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Ui

StartBarBehaviour {
    id: bar

    property alias term: title.name
    property alias noteTerm: note.term
    readonly property real titleEnd: title.x + title.width
    default property alias content: middle.data

    width: parent.width
    height: Look.topBar

    Plate { anchors.fill: parent; color: Look.ink; low: Look.night }
    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 3; color: Look.rim }
    PageTitle { id: title; x: Look.edge; y: note.text ? 3 : 18; height: 44 }
    Label { id: note; x: Look.edge; y: 48; height: 26; font: Look.note; color: Look.quiet }
    Item { id: middle; anchors.fill: parent }
    MainButton {
        id: existingClub; x: mute.x - width - Look.gap; y: 12; height: 56
        kind: "quiet"; term: "Users/I have a club already"
    }
    IconButton {
        id: mute

        x: bar.width - width - Look.edge
        y: 12

        Picture { id: muteIcon; x: 14; y: 11; width: 28; height: 28 }
    }
}
