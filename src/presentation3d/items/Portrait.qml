import QtQuick
import Zyk.Platform
import Zyk.Presentation3d

// A player's face in a round frame. Hair may reach beyond it.
PhotoShootRequester {
    id: portrait

    // The frame of one's own people has the club's colour.
    property color frame: Look.rim
    readonly property int line: width > 90 ? 6 : 3

    width: Look.touch
    height: width

    Plate { anchors.fill: parent; radius: width / 2; color: Look.ink }
    Plate { anchors { fill: parent; margins: 1 } radius: width / 2; color: portrait.frame }
    Plate { anchors { fill: parent; margins: portrait.line } radius: width / 2; color: portrait.backgroundColor }
    Picture { id: rawImage; anchors { fill: parent; margins: portrait.line } }
}
