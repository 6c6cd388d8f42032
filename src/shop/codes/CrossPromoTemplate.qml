import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

CrossPromoTemplateBehaviour {
    id: card

    height: 188

    Panel {
        anchors { fill: parent; bottomMargin: Look.gap }
        inset: 16
        isSunk: card.isClaimed

        Picture {
            id: background; anchors.verticalCenter: parent.verticalCenter; width: 130; height: 130
            isGrey: card.isClaimed
        }
        Label { id: headerLabel; x: 150; y: -4; width: parent.width - 330; height: 42; font: Look.title }
        Label {
            id: objectiveLabel; x: 150; y: 38; width: parent.width - x; height: 30
            font: Look.note; color: card.isWrong ? Look.own : Look.quiet
        }
        SceneItem {
            id: reward

            x: parent.width - width
            y: -6
            width: rewardLabel.width + 52
            height: 48

            Label {
                id: rewardLabel; height: 48
                font: Look.face(true, 44); color: card.isClaimed ? Look.quiet : Look.reward
            }
            Picture { x: rewardLabel.width + 8; y: 2; width: 44; height: 44; sprite: "text/12" }
        }
        WriteField {
            id: inputField

            active: !card.isClaimed
            x: 150
            y: parent.height - height
            width: parent.width - x - 150 - (playGameBtn.visible ? playGameBtn.width + 10 : 0)
            height: 62
            hint: card.hint
        }
        MainButton {
            id: claimBtn; active: !card.isClaimed; x: inputField.x + inputField.width + 10; y: parent.height - height
            width: 140
            kind: "reward"; glows: isInteractable; term: "Game/Claim"
        }
        MainButton { id: playGameBtn; x: parent.width - width; y: parent.height - height; width: 216; kind: "quiet" }
        Picture {
            visible: card.isClaimed; x: 150; y: parent.height - 56; width: 48; height: 48
            sprite: "icons/tick"; tint: Look.go
        }
        Label {
            visible: card.isClaimed; x: 208; y: parent.height - 60; height: 56
            font: Look.heading; term: "Misc/Claimed"
        }
    }
}
