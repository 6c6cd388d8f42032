import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

FriendBonusBehaviour {
    id: bonus

    property string icon

    boxNum: number.words

    Panel {
        anchors { fill: parent; topMargin: 56 }
        isSunk: !bonus.isUnlocked
        isPrize: bonus.isUnlocked
        inset: 12

        Glow {
            visible: bonus.isUnlocked; x: (parent.width - width) / 2; y: 26; width: 280; height: 260
            colour: Look.reward; strength: 0.55
        }
        Picture {
            x: (parent.width - width) / 2; y: 76; width: 120; height: 120
            sprite: bonus.icon; opacity: bonus.isUnlocked ? 1 : 0.35
        }
        Label {
            id: description; y: 206; width: parent.width; height: parent.height - y
            align: Label.Align.Center; wraps: true; font: Look.label; color: bonus.isUnlocked ? Look.white : Look.quiet
        }
    }
    RoundFrame {  // the friend who has opened it
        x: (parent.width - width) / 2
        width: 112
        frame: bonus.isUnlocked ? Look.reward : Look.raised

        Picture { visible: !bonus.isUnlocked; anchors { fill: parent; margins: 22 } sprite: "icons/lock" }
        ProfilePicture { id: profilePicture; anchors.fill: parent; isRound: true }
        FacebookPicture { id: picture; anchors.fill: parent; isRound: true }
    }
    Chip { id: number; x: (parent.width - width) / 2; y: 94; colour: bonus.isUnlocked ? Look.reward : Look.raised }
}
