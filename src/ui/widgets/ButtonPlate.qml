import QtQuick
import Zyk.Platform
import Zyk.Ui

// The raised plate of a button, with a little light on it.
SceneItem {
    id: plate

    property buttonFace face

    Rectangle {
        anchors.fill: parent
        radius: 14
        color: plate.face.edge
    }
    Rectangle {
        anchors.fill: parent
        anchors.bottomMargin: 6
        radius: 14
        gradient: Gradient {
            GradientStop { position: 0; color: plate.face.top }
            GradientStop { position: 1; color: plate.face.bottom }
        }
    }
    Rectangle {
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: 3 }
        height: parent.height * 0.36
        radius: 11
        color: "white"
        opacity: 0.14
    }
}
