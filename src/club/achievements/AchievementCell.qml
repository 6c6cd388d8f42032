import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

AchievementCellBehaviour {
    id: cell

    readonly property real beside: medal.width + 4

    progressLabel: bar.words
    currentLeague: now.words
    goalLeague: goal.words

    Panel {
        anchors.fill: parent
        inset: 12
        isPrize: cell.isClaimable

        AchievementMedal { id: medal; x: -4; y: -4; width: 106 }
        Label {
            id: titleLabel; x: cell.beside; y: -8; width: parent.width - x - (cell.isClaimable ? 104 : 70); height: 34
            font: cell.isClaimable ? Look.heading : Look.label
        }
        Label {
            id: descriptionLabel; x: cell.beside; y: 24; width: titleLabel.width; height: 58
            wraps: true; across: Label.Across.Top; font: Look.note; color: Look.quiet
        }
        Progress {
            id: bar; visible: !cell.isClaimable && !cell.isStep; x: cell.beside; y: parent.height - height + 4
            width: parent.width - x - (cell.isDone ? achDate.width + 10 : 78)
            share: cell.share; colour: cell.isDone ? Look.go : Look.plain
        }
        Row {
            visible: cell.isStep
            x: cell.beside
            y: parent.height - height
            spacing: 8

            Chip { id: now; colour: Look.night; icon: cell.currentIcon }
            Picture { width: 18; height: 34; sprite: "icons/singleArrow" }
            Chip { id: goal; colour: Look.white; icon: cell.goalIcon }
        }
        Label {
            id: achDate; visible: cell.isDone; x: parent.width - width; y: bar.y
            width: Math.max(106, implicitWidth * 0.85); height: bar.height
            align: Label.Align.Right; font: Look.tag; color: Look.quiet
        }
        Glow {
            visible: cell.isClaimable; x: giftImage.x - 30; y: giftImage.y - 30; width: 160; height: 160
            colour: Look.reward; strength: 0.8
        }
        Picture {
            id: giftImage; visible: !cell.isDone; x: parent.width - width
            y: cell.isClaimable ? -4 : (parent.height - height) / 2; width: cell.isClaimable ? 100 : 70; height: width
        }
        Picture {
            visible: cell.isDone; x: parent.width - width; y: 0; width: 46; height: 46
            sprite: "icons/tick"; tint: Look.go
        }
        MainButton {
            id: claimButton; active: cell.isClaimable; y: parent.height - height; width: parent.width; height: 62
            kind: "reward"; glows: true
        }
    }
}
