import QtQuick
import Zyk.App
import Zyk.Platform
import Zyk.Ui

Connecting_SlideBehaviour {
    id: slide

    width: 1280
    height: 720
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

            Label { id: connectingText; term: "Game/Connecting"; isTitle: true; fontSize: 40; hasShadow: true }
            Label { id: dots; width: 50; isTitle: true; fontSize: 40; hasShadow: true }
        }
        Label {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 66 }
            term: "Game/Are you ready"
            isBold: true
            fontSize: 26
            hasShadow: true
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
            isBold: true
            fontSize: 30
            hasShadow: true
        }
        MainButton {
            id: retryBtn

            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 60 }
            width: 320
            isInteractable: false
            term: "Game/Retry"
            icon: "icons/reload"
        }
    }
}
