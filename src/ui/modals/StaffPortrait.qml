import QtQuick
import Zyk.Platform
import Zyk.Ui

StaffPortraitBehaviour {
    character: character
    staffTitleBackground: staffTitleBackground
    staffTitleLabel: staffTitleLabel
    width: 520
    height: 640
    localPosition: Qt.point(-370, -28)

    Picture {
        id: character

        anchors { bottom: parent.bottom; bottomMargin: -12; horizontalCenter: parent.horizontalCenter }
        width: 620
        height: 565
    }
    SceneItem {
        id: staffTitleBackground

        anchors { bottom: parent.bottom; bottomMargin: 46; horizontalCenter: parent.horizontalCenter }
        width: 200
        height: 54

        Rectangle {
            anchors.fill: parent
            radius: 27
            color: "#f0062226"
            border { color: "#5bd13b"; width: 2 }
        }
        Label {
            id: staffTitleLabel

            anchors.centerIn: parent
            font: Look.label
        }
    }
}
