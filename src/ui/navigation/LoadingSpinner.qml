import QtQuick
import Zyk.Platform
import Zyk.Ui

LoadingSpinnerBehaviour {
    id: overlay

    anchors.fill: parent
    active: false
    takesTaps: true

    SceneItem {
        id: canvas

        width: overlay.width
        height: overlay.height
        opacity: 0

        Rectangle {
            anchors.centerIn: parent
            width: parent.width
            height: parent.height
            color: Look.ink
            opacity: 0.7
        }
    }
    SceneItem {
        id: loadingSpinnerGraphics

        anchors.centerIn: parent
        width: 96
        height: 96

        SceneItem {
            id: ball

            width: loadingSpinnerGraphics.width
            height: loadingSpinnerGraphics.height

            Picture {
                anchors.fill: parent
                sprite: "icons/spinner"
            }
        }
    }
    Label {
        id: labelLoading

        anchors { horizontalCenter: parent.horizontalCenter; top: loadingSpinnerGraphics.bottom; topMargin: 28 }
        width: 800
        align: Label.Align.Center
        isOutlined: true
        font: Look.heading
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; top: labelLoading.bottom; topMargin: 32 }
        spacing: 24

        MainButton {
            id: abortButton

            term: "Game/Abort"
            kind: "quiet"
        }
        MainButton {
            id: retryButton

            term: "Game/Retry"
        }
    }
}
