import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

DailyQuestBehaviour {
    id: card

    width: 234.6
    height: 276
    clip: true
    canvas: face
    quest: task
    questDescription: description
    rewardLabel: reward
    progressBarObj: progressBar
    claimBtn: claim
    closeBtn: skip
    padlockIcon: padlock
    nextQuestAvailableLabel: nextQuest

    SceneItem {
        id: face

        width: 234.6
        height: card.height

        Plate {
            anchors { fill: parent; leftMargin: 5; rightMargin: 5 }
            opacity: task.visible ? 1 : 0.55
        }
        Picture {
            id: padlock

            anchors.centerIn: parent
            width: 68
            height: 68
            sprite: "icons/lock"
            opacity: 0.5
        }
        Label {
            id: nextQuest

            anchors { fill: parent; margins: 24 }
            align: Label.Align.Center
            wraps: true
            isBold: true
            fontSize: 24
            smallestFontSize: 16
            color: "#c7e8e3"
        }
        SceneItem {
            id: task

            width: parent.width
            height: parent.height

            Label {
                id: reward

                anchors { top: parent.top; topMargin: 20; left: parent.left; leftMargin: 22 }
                width: 150
                isTitle: true
                fontSize: 34
                smallestFontSize: 24
                color: "#ffb833"
            }
            Label {
                id: description

                anchors { left: parent.left; right: parent.right; leftMargin: 22; rightMargin: 20 }
                y: 74
                height: 110
                across: Label.Across.Top
                wraps: true
                fontSize: 24
                smallestFontSize: 16
            }
            ProgressBar {
                id: progressBar

                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 26 }
                width: 190
                share: card.progress
                text: card.progressText
            }
            MainButton {
                id: claim

                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 14 }
                width: 194
                height: 66
                term: "Misc/Buttons/Claim"
                buttonColor: MainButton.Orange
            }
            CloseButton {
                id: skip

                isSmall: true
                anchors { right: parent.right; top: parent.top; rightMargin: 2 }
            }
        }
    }
}
