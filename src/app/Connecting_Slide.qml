import QtQuick
import Zyk.App
import Zyk.Platform
import Zyk.Ui

Connecting_SlideBehaviour {
    id: slide

    connecting: connecting
    failed: failed
    connectingText: connectingText
    dots: dots
    retryBtn: retryBtn

    Picture {
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -70 }
        width: 560
        height: 280
        sprite: "logo"
    }
    SceneItem {
        id: connecting

        width: slide.width
        height: slide.height

        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 110 }

            Label { id: connectingText; term: "Game/Connecting"; isOutlined: true; font: Look.title }
            Label { id: dots; width: 50; isOutlined: true; font: Look.title }
        }
        Label {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 66 }
            term: "Game/Are you ready"
            isOutlined: true
            font: Look.label
        }
    }
    SceneItem {
        id: failed

        width: slide.width
        height: slide.height
        opacity: 0

        Label {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: retryBtn.top; bottomMargin: 26 }
            width: 900
            align: Label.Align.Center
            term: "Game/Error/This game requires connection"
            isOutlined: true
            font: Look.heading
        }
        MainButton {
            id: retryBtn

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 60 }
            width: 320
            isInteractable: false
            term: "Game/Retry"
            sign: "icons/reload"
        }
    }
}
