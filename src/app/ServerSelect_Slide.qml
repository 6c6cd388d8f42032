import QtQuick
import Zyk.App
import Zyk.Platform
import Zyk.Ui

ServerSelect_SlideBehaviour {
    Panel {
        anchors.centerIn: parent
        width: 460
        height: 340

        Column {
            anchors.centerIn: parent
            spacing: Look.gap

            MainButton { id: live; width: 400; kind: "go"; text: "Live" }
            MainButton { id: dev; width: 400; text: "Development" }
            MainButton { id: test; width: 400; text: "Test" }
            MainButton { id: local; width: 400; text: "Local" }
        }
    }
}
