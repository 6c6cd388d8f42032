import QtQuick
import Zyk.App
import Zyk.Platform

AppInitializerBehaviour {
    id: start

    anchors.fill: parent
    z: 1

    Rectangle {
        anchors.centerIn: parent
        width: parent.width * 2
        height: parent.height * 2
        gradient: Gradient {
            GradientStop { position: 0.2; color: "#0e4a4f" }
            GradientStop { position: 0.8; color: "#03191c" }
        }
    }
    Picture {
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -50 }
        width: 480
        height: 240
        sprite: "logo"
    }
    Rectangle {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 150 }
        width: 420
        height: 12
        radius: 6
        color: "#33ffffff"

        Rectangle {
            objectName: "LoaderBar"
            height: parent.height
            radius: 6
            color: "#5bd13b"
        }
    }
}
