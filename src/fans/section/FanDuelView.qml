import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanDuelViewBehaviour {
    id: duel

    readonly property real barHeight: 76
    // there is room for both names
    property real cut: isWon ? width + 40 : width * Math.min(0.72, Math.max(0.28, homeShare))

    Behavior on cut { NumberAnimation { duration: Look.count; easing.type: Easing.OutCubic } }

    Glow {
        x: -duel.width * 0.3; y: -120; width: duel.width * 0.8; height: 700; colour: duel.homeColour; strength: 0.95
    }
    Glow { x: duel.width * 0.5; y: -120; width: duel.width * 0.8; height: 700; colour: duel.awayColour; strength: 0.95 }
    Item {  // the crowds stand behind the bar
        width: duel.width
        height: duel.height - duel.barHeight + 10
        clip: true

        TeamFigures { id: homeFans; x: 30; y: 20; width: duel.width * 0.33; height: parent.height * 1.05 }
        TeamFigures {
            id: awayFans
            isRight: true; x: duel.width * 0.67 - 30; y: 20; width: duel.width * 0.33; height: parent.height * 1.05
        }
    }
    Panel {
        id: board

        x: (duel.width - width) / 2
        y: 20
        width: Look.isWide ? 480 : 420
        height: duel.height - duel.barHeight - y - 14
        inset: 14
        isPrize: duel.isWon

        Chip {
            x: (parent.width - width) / 2; y: -31
            colour: duel.isWon ? Look.reward : Look.white
            term: duel.isWon ? "Matches/Postmatch/Victory" : "Clubs/FanSection/Fan duel"
        }
        Label {
            id: questDescription; y: 4; width: parent.width; height: 62
            align: Label.Align.Center; wraps: true; font: Look.label
        }
        Glow {
            x: (parent.width - width) / 2; y: 20; width: 330; height: 260
            colour: Look.reward; strength: duel.isWon ? 0.9 : 0.5
        }
        Picture {
            id: questGiftImg; x: (parent.width - width) / 2; y: 66; width: height
            height: parent.height - 66 - (duel.isWon ? 104 : 42)
        }
        Label {
            visible: duel.isWon; y: parent.height - 106; width: parent.width; height: 30
            align: Label.Align.Center; font: Look.label; color: Look.reward; term: "Clubs/FanSection/Reward"
        }
        Countdown {
            id: questTimer; y: parent.height - 38; width: parent.width; height: 42
            align: Label.Align.Center; font: Look.heading
        }
        MainButton {
            id: buttonClaimReward; y: parent.height - height + 2; width: parent.width; height: 70
            kind: "reward"; pulses: true; term: "Misc/Buttons/Claim"
        }
    }
    Item {  // the leading crowd pushes the other one away
        y: duel.height - height
        width: duel.width
        height: duel.barHeight

        Slant {
            x: duel.cut - 20; width: parent.width - x; height: parent.height
            isRightStraight: true; colour: duel.awayColour
        }
        Slant { width: duel.cut + 20; height: parent.height; isLeftStraight: true; colour: duel.homeColour }
        Slant { x: duel.cut - 12; width: 32; height: parent.height; colour: Look.white }
        ShirtPicture {
            id: homeTeamTshirt
            x: duel.isWon ? (parent.width - 98 - questHomeTeamName.implicitWidth) / 2 : Look.edge - 6; y: -8; width: 90
            height: 90
        }
        Label {
            id: questHomeTeamName; x: homeTeamTshirt.x + 98
            width: duel.isWon ? implicitWidth : questHomeTeamPoints.x - x - 8; height: 74
            font: Look.heading; color: Look.inkOn(duel.homeColour)
        }
        Label {
            id: questHomeTeamPoints; x: duel.cut - width - 36; height: 74
            font: Look.number; color: Look.inkOn(duel.homeColour)
        }
        Label {
            id: questAwayTeamPoints; x: duel.cut + 44; height: 74; font: Look.number; color: Look.inkOn(duel.awayColour)
        }
        Label {
            id: questAwayTeamName; x: questAwayTeamPoints.x + questAwayTeamPoints.width + 8
            width: parent.width - x - Look.edge - 92; height: 74
            align: Label.Align.Right; font: Look.heading; color: Look.inkOn(duel.awayColour)
        }
        ShirtPicture { id: awayTeamTshirt; x: parent.width - width - Look.edge + 6; y: -8; width: 90; height: 90 }
    }
}
