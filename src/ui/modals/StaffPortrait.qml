import QtQuick
import Zyk.Platform
import Zyk.Ui

// Cut by the lower edge of the window, however high that is.
StaffPortraitBehaviour {
    id: portrait

    width: 520
    height: 640
    x: parent.width / 2 - 630
    y: parent.height / 2 - 292

    Picture {
        id: character

        anchors {
            bottom: parent.bottom; bottomMargin: 348 - portrait.parent.height / 2
            horizontalCenter: parent.horizontalCenter
        }
        width: 620
        height: 565
    }
    SceneItem {
        id: staffTitleBackground

        anchors { bottom: character.bottom; bottomMargin: 50; horizontalCenter: parent.horizontalCenter }
        width: 200
        height: 50

        Rectangle { anchors.fill: parent; radius: 12; color: Look.ink }
        Label { id: staffTitleLabel; anchors.centerIn: parent; font: Look.heading }
    }
}
