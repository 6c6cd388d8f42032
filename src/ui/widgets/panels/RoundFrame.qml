import QtQuick
import Zyk.Platform

// A face in a round frame; the frame of one's own people has the club's colour. Icons lie on the ground of the frame.
SceneItem {
    id: round

    property color frame: Look.rim
    property bool isIcon: false
    readonly property int line: width > 90 ? 6 : 3
    default property alias face: inside.data

    width: Look.touch
    height: width

    Plate { anchors.fill: parent; radius: width / 2; color: Look.ink }
    Plate { anchors { fill: parent; margins: 1 } radius: width / 2; color: round.frame }
    Plate {
        anchors { fill: parent; margins: round.line }
        radius: width / 2
        color: Look.raised
        low: Look.night
    }
    Item { id: inside; anchors { fill: parent; margins: round.isIcon ? round.width * 0.17 : round.line } }
}
