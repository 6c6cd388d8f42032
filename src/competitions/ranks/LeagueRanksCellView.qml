import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueRanksCellViewBehaviour {
    id: cell

    height: 90
    leagueLevel: league.words

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: LeagueRanksColumns {}

            Label { id: placeLabel; align: Label.Align.Center; font: Look.heading }
            SceneItem {
                ShirtPicture { id: shirtTexture; anchors.verticalCenter: parent.verticalCenter; width: 62; height: 62 }
            }
            SceneItem {
                id: names

                Label {
                    id: clubName; y: 12; width: names.width; height: 32
                    font: Look.label; color: cell.isOwn ? Look.own : Look.white
                }
                Label {
                    id: managerName; y: 44; width: names.width; height: 26
                    font: Look.note; color: cell.isOwn ? Look.own : Look.quiet
                }
            }
            SceneItem {
                Chip { id: league; anchors.centerIn: parent }
            }
            SceneItem { CircleSkill { id: defenseCircle; anchors.centerIn: parent; width: 62 } }
            SceneItem { CircleSkill { id: midCircle; anchors.centerIn: parent; width: 62 } }
            SceneItem { CircleSkill { id: attackCircle; anchors.centerIn: parent; width: 62 } }
            SceneItem { CircleSkill { id: keeperCircle; anchors.centerIn: parent; width: 62 } }
            Label { id: totalLabel; align: Label.Align.Center; font: Look.heading }
        }
    }
}
