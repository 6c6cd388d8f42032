import QtQuick
import Zyk.App
import Zyk.Platform

AppInitializerBehaviour {
    anchors.fill: parent
    z: 1

    StartPicture {}
    Rectangle {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 130 }
        width: 420
        height: 20
        radius: 10
        color: Look.ink

        Rectangle { objectName: "LoaderBar"; y: 3; height: 14; radius: 7; color: Look.go }
    }
}
