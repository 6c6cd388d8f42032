import QtQuick
import Zyk.Platform
import Zyk.Ui

LoadingSpinnerBehaviour {
    id: overlay

    width: 1280
    height: 720
    active: false
    takesTaps: true
    canvas: canvas
    loadingSpinnerGraphics: loadingSpinnerGraphics
    ball: ball
    labelLoading: labelLoading
    retryButton: retryButton
    abortButton: abortButton

    SceneItem {
        id: canvas

        width: overlay.width
        height: overlay.height
        opacity: 0

        Rectangle {
            anchors.centerIn: parent
            width: parent.width * 2
            height: parent.height * 2
            color: "#b3031a1e"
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
        isBold: true
        fontSize: 28
        hasShadow: true
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; top: labelLoading.bottom; topMargin: 32 }
        spacing: 24

        MainButton {
            id: abortButton

            term: "Game/Abort"
            buttonColor: ButtonColor.Black
        }
        MainButton {
            id: retryButton

            term: "Game/Retry"
        }
    }
}
