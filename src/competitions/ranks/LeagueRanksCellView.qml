import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueRanksCellViewBehaviour {
    id: cell

    height: 90
    placeLabel: place
    shirtTexture: shirt
    clubName: club
    managerName: manager
    leagueLevel: league.words
    defenseCircle: defence
    midCircle: midfield
    attackCircle: attack
    keeperCircle: goalkeeping
    totalLabel: total

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: LeagueRanksColumns {}

            Label { id: place; align: Label.Align.Center; font: Look.heading }
            SceneItem {
                ShirtPicture { id: shirt; anchors.verticalCenter: parent.verticalCenter; width: 62; height: 62 }
            }
            SceneItem {
                id: names

                Label { id: club; y: 12; width: names.width; height: 32; font: Look.label; color: cell.isOwn ? Look.own : Look.white }
                Label { id: manager; y: 44; width: names.width; height: 26; font: Look.note; color: cell.isOwn ? Look.own : Look.quiet }
            }
            SceneItem {
                Chip { id: league; anchors.centerIn: parent }
            }
            SceneItem { CircleSkill { id: defence; anchors.centerIn: parent; width: 62 } }
            SceneItem { CircleSkill { id: midfield; anchors.centerIn: parent; width: 62 } }
            SceneItem { CircleSkill { id: attack; anchors.centerIn: parent; width: 62 } }
            SceneItem { CircleSkill { id: goalkeeping; anchors.centerIn: parent; width: 62 } }
            Label { id: total; align: Label.Align.Center; font: Look.heading }
        }
    }
}
