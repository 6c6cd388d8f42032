import QtQuick
import Zyk.Platform
import Zyk.Services

PracticeVideoBehaviour {
    id: video

    anchors.fill: parent
    z: 1000
    takesTaps: true

    Rectangle {
        anchors.centerIn: parent
        width: parent.width * 2
        height: parent.height * 2
        gradient: Gradient {
            GradientStop { position: 0.25; color: Look.ink }
            GradientStop { position: 0.75; color: Look.grass }
        }
    }
    Picture {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 140
        height: 140
        sprite: "icons/spinner"

        SequentialAnimation on y {
            loops: Animation.Infinite

            NumberAnimation { from: 430; to: 150; duration: 500; easing.type: Easing.OutQuad }
            NumberAnimation { from: 150; to: 430; duration: 500; easing.type: Easing.InQuad }
        }
        RotationAnimation on rotation { loops: Animation.Infinite; from: 0; to: 360; duration: 1600 }
    }
    Label {
        id: timeLeft

        anchors { right: parent.right; top: parent.top; margins: 40 }
        isOutlined: true
        font: Look.number
    }
}
