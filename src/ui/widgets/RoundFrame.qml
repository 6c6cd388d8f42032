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

    Rectangle { anchors.fill: parent; radius: width / 2; color: Look.ink }
    Rectangle { anchors { fill: parent; margins: 1 } radius: width / 2; color: round.frame }
    Rectangle {
        anchors { fill: parent; margins: round.line }
        radius: width / 2
        gradient: Gradient {
            GradientStop { position: 0; color: Look.raised }
            GradientStop { position: 1; color: Look.night }
        }
    }
    Item { id: inside; anchors { fill: parent; margins: round.isIcon ? round.width * 0.17 : round.line } }
}
