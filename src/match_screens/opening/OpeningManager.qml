import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

OpeningManagerBehaviour {
    id: manager

    height: 168
    managerInfoProfilePicture: face
    managerInfoName: name
    managerReputationIcon: reputationIcon
    managerReputationText: reputation
    worldRankLabel: rank

    Panel {
        id: panel

        anchors.fill: parent

        RoundFrame { id: frame; anchors.verticalCenter: parent.verticalCenter; width: 116; frame: Look.reward; ProfilePicture { id: face; anchors.fill: parent; isRound: true } }
        Label { id: name; x: 132; width: parent.width - x; height: 40; font: Look.heading }
        Picture { id: reputationIcon; x: 132; y: 44; width: 40; height: 40 }
        Label { id: reputation; x: 180; y: 44; width: parent.width - x; height: 40; font: Look.label }
        Label { id: where; x: 132; y: 92; height: 40; font: Look.body; color: Look.quiet; term: "Clubs/World Rank" }
        Label { id: rank; x: where.x + where.width + 12; y: 92; width: parent.width - x; height: 40; font: Look.label; color: Look.reward }
    }
}
