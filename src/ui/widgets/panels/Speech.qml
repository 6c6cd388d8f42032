import QtQuick
import Zyk.Platform

// What somebody says: white, with a point towards the speaker.
SceneItem {
    id: speech

    property alias words: words
    property bool hasSpeaker: true
    property bool isFromRight: false
    property real pointAt: height * 0.5
    default property alias content: inside.data

    implicitHeight: words.implicitHeight + 44

    Plate { anchors { fill: parent; topMargin: 6; bottomMargin: -6 } radius: 22; color: Qt.alpha(Look.ink, 0.5) }
    PathPicture {
        visible: speech.hasSpeaker
        x: speech.isFromRight ? speech.width - 4 : -32
        y: speech.pointAt - 20
        color: Look.white
        path: Path {
            startX: speech.isFromRight ? 0 : 36

            PathLine { x: speech.isFromRight ? 36 : 0; y: 40 }
            PathLine { x: speech.isFromRight ? 0 : 36; y: 36 }
        }
    }
    Plate { anchors.fill: parent; radius: 22; color: Look.white }
    Label {
        id: words; x: 26; y: 20; width: parent.width - 52; wraps: true; font: Look.face(false, 26); color: Look.ink
    }
    Item { id: inside; anchors { fill: parent; margins: 22; topMargin: words.height + 32 } }
}
