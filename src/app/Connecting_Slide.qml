import QtQuick
import Zyk.App
import Zyk.Platform
import Zyk.Ui

Connecting_SlideBehaviour {
    id: slide

    StartPicture { id: picture }
    SceneItem {
        id: connecting

        width: slide.width
        height: slide.height

        Row {
            anchors {
                horizontalCenter: parent.horizontalCenter; horizontalCenterOffset: 25; bottom: parent.bottom
                bottomMargin: 116
            }

            Label { id: connectingText; term: "Game/Connecting"; font: Look.title; isOutlined: true }
            Label { id: dots; width: 50; font: Look.title; isOutlined: true }
        }
        Label {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 78 }
            term: "Game/Are you ready"
            isOutlined: true
        }
    }
    SceneItem {
        id: failed

        width: slide.width
        height: slide.height
        active: false
        opacity: 0

        Panel {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 40 }
            width: 720
            height: 226

            Label {
                width: parent.width; height: 38; align: Label.Align.Center; font: Look.heading; term: "Game/Error/Oops"
            }
            Label {
                id: errorText

                y: 42
                width: parent.width
                height: 60
                align: Label.Align.Center
                wraps: true
                color: Look.quiet
            }
            MainButton {
                id: retryBtn

                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                width: 320
                isInteractable: false
                kind: "go"
                term: "Game/Retry"
            }
        }
    }
}
