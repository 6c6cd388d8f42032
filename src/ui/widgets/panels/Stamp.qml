import QtQuick
import Zyk.Platform
import Zyk.Ui

StampBehaviour {
    id: stamp

    property color colour: Look.danger

    active: false
    width: 210
    height: width * 0.36
    turn: Qt.vector3d(0, 0, 14)

    Plate { anchors.fill: parent; radius: 12; color: Look.white; edge: stamp.colour; edgeWidth: 7 }
    Label {
        id: word; anchors { fill: parent; margins: 14 }
        align: Label.Align.Center; font: Look.face(true, stamp.width > 260 ? 64 : 50); color: stamp.colour
    }
}
