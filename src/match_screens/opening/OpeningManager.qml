import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

OpeningManagerBehaviour {
    id: manager

    property bool isRight: false
    readonly property real wordsAt: isRight ? 18 : 116
    readonly property int align: isRight ? Label.Align.Right : Label.Align.Left

    width: 270
    height: 104

    Slant {
        x: manager.isRight ? 0 : 52; y: 12; width: manager.width - 52; height: 80
        lean: manager.isRight ? -18 : 18; colour: Look.ink
    }
    RoundFrame {
        x: manager.isRight ? manager.width - width : 0; width: 104; frame: Look.reward
        ProfilePicture { id: managerInfoProfilePicture; anchors.fill: parent; isRound: true }
    }
    Label {
        x: manager.wordsAt; y: 18; width: 136; height: 28
        align: manager.align; font: Look.note; color: Look.quiet; term: "Clubs/World Rank"
    }
    Label {
        id: worldRankLabel; x: manager.wordsAt; y: 44; width: 136; height: 42
        align: manager.align; font: Look.title; color: Look.reward
    }
}
