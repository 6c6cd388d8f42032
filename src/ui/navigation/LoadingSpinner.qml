import QtQuick
import Zyk.Platform
import Zyk.Ui

LoadingSpinnerBehaviour {
    id: overlay

    width: 1280
    height: 720
    active: false
    takesTaps: true
    canvas: dimmer
    loadingSpinnerGraphics: graphics
    ball: football
    labelLoading: words
    retryButton: retry
    abortButton: abort

    SceneItem {
        id: dimmer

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
        id: graphics

        anchors.centerIn: parent
        width: 96
        height: 96

        SceneItem {
            id: football

            width: graphics.width
            height: graphics.height

            Picture {
                anchors.fill: parent
                sprite: "icons/spinner"
            }
        }
    }
    Label {
        id: words

        anchors { horizontalCenter: parent.horizontalCenter; top: graphics.bottom; topMargin: 28 }
        width: 800
        align: Label.Align.Center
        isBold: true
        fontSize: 28
        hasShadow: true
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; top: words.bottom; topMargin: 32 }
        spacing: 24

        MainButton {
            id: abort

            term: "Game/Abort"
            buttonColor: MainButton.Black
        }
        MainButton {
            id: retry

            term: "Game/Retry"
        }
    }
}
