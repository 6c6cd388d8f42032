import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

LeagueTransferCellViewBehaviour {
    id: cell

    height: 75
    playerProfileTexture: face
    playerNameText: player
    shirtTexture: shirt
    clubNameText: club
    soldAmountText: price
    defenseCircle: defence
    midCircle: midfield
    attackCircle: attack
    keeperCircle: goalkeeping

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: LeagueTransferColumns {}

            SceneItem {
                Portrait { id: face; anchors.verticalCenter: parent.verticalCenter; width: 62 }
            }
            Label { id: player; font: Look.label }
            SceneItem {
                ShirtPicture { id: shirt; anchors.verticalCenter: parent.verticalCenter; width: 56; height: 56 }
            }
            Label { id: club; font: Look.label; color: cell.isOwn ? Look.own : Look.quiet }
            SceneItem {
                CircleSkill { id: defence; anchors.centerIn: parent; width: 54 }
            }
            SceneItem {
                CircleSkill { id: midfield; anchors.centerIn: parent; width: 54 }
            }
            SceneItem {
                CircleSkill { id: attack; anchors.centerIn: parent; width: 54 }
                CircleSkill { id: goalkeeping; anchors.centerIn: parent; width: 54 }
            }
            Label { id: price; align: Label.Align.Right; font: Look.label }
        }
    }
}
