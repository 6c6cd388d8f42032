import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

HubPanelBehaviour {
    id: box

    Panel {
        id: panel

        anchors.fill: parent
        isPrize: box.isReady

        RoundFrame {
            id: face

            width: 128
            frame: icon.visible ? Look.rim : Look.club

            Picture { id: border; anchors.fill: parent; sprite: "achievements/borderSolo1" }
            Picture { id: icon; anchors { fill: parent; margins: 20 } }
            ProfilePicture { id: managerPicture; anchors.fill: parent; isRound: true }
        }
        Label {
            id: header; x: 148; y: 8; width: parent.width - x - (prize.visible ? 112 : 0); height: 38
            font: Look.heading
        }
        Label {
            id: description; x: 148; y: 46; width: header.width; height: 86
            across: Label.Across.Top; wraps: true; color: Look.quiet
        }

        Glow {
            visible: prize.visible; anchors.centerIn: prize; width: 190; height: 190; colour: Look.reward; strength: 0.6
        }
        Picture {
            id: prize

            x: parent.width - 108
            width: 100
            height: 100

            SequentialAnimation on rotation {
                running: box.isReady && prize.visible
                loops: Look.calls

                PauseAnimation { duration: 1800 }
                NumberAnimation { to: 5; duration: 90 }
                NumberAnimation { to: -5; duration: 90 }
                NumberAnimation { to: 0; duration: 90 }
            }
        }
        Progress {
            visible: box.hasProgress
            y: button.y + 10
            width: button.x - 18
            height: 38
            share: box.progress
            text: box.progressText
            colour: share >= 1 ? Look.reward : Look.plain

            Picture { id: currentLeague; x: -6; y: -5; width: 48; height: 48 }
            Picture { id: goalLeague; x: parent.width - 42; y: -5; width: 48; height: 48 }
        }
        MainButton { id: button; x: parent.width - width; y: parent.height - height; width: 190; glows: box.isReady }
    }
}
