import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

DailyQuestBehaviour {
    id: card

    readonly property real own: parent ? parent.width / 3 : 0

    width: own
    height: parent ? parent.height : 0

    Panel {
        id: canvas

        width: card.own - Look.gap
        height: card.height
        inset: 16
        isSunk: !quest.visible
        isPrize: quest.visible && claimBtn.visible

        Picture {
            id: padlockIcon; anchors.centerIn: parent; width: 68; height: 68; sprite: "icons/lock"; opacity: 0.35
        }
        Picture {
            visible: nextQuestAvailableLabel.visible
            anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 22 } width: 76; height: 76
            sprite: "icons/clock"
        }
        Label {
            id: nextQuestAvailableLabel; y: 108; width: parent.width; height: parent.height - y
            align: Label.Align.Center; wraps: true; color: Look.quiet
        }
        SceneItem {
            id: quest

            anchors.fill: parent

            Glow { x: -36; y: -36; width: 120; height: 120; colour: Look.reward; strength: 0.35 }
            Label {
                id: rewardLabel; width: parent.width - (closeBtn.visible ? 44 : 0); height: 48
                font: Look.title; color: Look.reward
            }
            Label {
                id: questDescription; y: 48; width: parent.width
                height: (claimBtn.visible ? claimBtn : progressBarObj).y - y - 8
                across: Label.Across.Top; wraps: true; font: claimBtn.visible ? Look.note : Look.body
            }
            Progress {
                id: progressBarObj; y: parent.height - height; width: parent.width
                share: card.progress; text: card.progressText
            }
            MainButton {
                id: claimBtn; y: parent.height - height; width: parent.width
                kind: "reward"; glows: true; term: "Misc/Buttons/Claim"
            }
            IconButton {
                id: closeBtn; x: parent.width - 46; y: -10; plateWidth: 44; plateHeight: 44; sign: "icons/close"
            }
        }
    }
}
