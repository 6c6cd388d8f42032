import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

DailyQuestBehaviour {
    id: card

    width: 234.6
    height: 276
    clip: true
    canvas: canvas
    quest: quest
    questDescription: questDescription
    rewardLabel: rewardLabel
    progressBarObj: progressBarObj
    claimBtn: claimBtn
    closeBtn: closeBtn
    padlockIcon: padlockIcon
    nextQuestAvailableLabel: nextQuestAvailableLabel

    SceneItem {
        id: canvas

        width: 234.6
        height: card.height

        Plate {
            anchors { fill: parent; leftMargin: 5; rightMargin: 5 }
            opacity: quest.visible ? 1 : 0.55
        }
        Picture {
            id: padlockIcon

            anchors.centerIn: parent
            width: 68
            height: 68
            sprite: "icons/lock"
            opacity: 0.5
        }
        Label {
            id: nextQuestAvailableLabel

            anchors { fill: parent; margins: 24 }
            align: Label.Align.Center
            wraps: true
            isBold: true
            fontSize: 24
            smallestFontSize: 16
            color: "#c7e8e3"
        }
        SceneItem {
            id: quest

            width: parent.width
            height: parent.height

            Label {
                id: rewardLabel

                anchors { top: parent.top; topMargin: 20; left: parent.left; leftMargin: 22 }
                width: 150
                isTitle: true
                fontSize: 34
                smallestFontSize: 24
                color: "#ffb833"
            }
            Label {
                id: questDescription

                anchors { left: parent.left; right: parent.right; leftMargin: 22; rightMargin: 20 }
                y: 74
                height: 110
                across: Label.Across.Top
                wraps: true
                fontSize: 24
                smallestFontSize: 16
            }
            ProgressBar {
                id: progressBarObj

                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 26 }
                width: 190
                share: card.progress
                text: card.progressText
            }
            MainButton {
                id: claimBtn

                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 14 }
                width: 194
                height: 66
                term: "Misc/Buttons/Claim"
                buttonColor: ButtonColor.Orange
            }
            CloseButton {
                id: closeBtn

                isSmall: true
                anchors { right: parent.right; top: parent.top; rightMargin: 2 }
            }
        }
    }
}
