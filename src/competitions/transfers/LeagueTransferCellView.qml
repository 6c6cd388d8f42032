import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

LeagueTransferCellViewBehaviour {
    id: cell

    height: 75

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: LeagueTransferColumns {}

            SceneItem {
                Portrait { id: playerProfileTexture; anchors.verticalCenter: parent.verticalCenter; width: 62 }
            }
            Label { id: playerNameText; font: Look.label }
            SceneItem {
                ShirtPicture { id: shirtTexture; anchors.verticalCenter: parent.verticalCenter; width: 56; height: 56 }
            }
            Label { id: clubNameText; font: Look.label; color: cell.isOwn ? Look.own : Look.quiet }
            SceneItem {
                CircleSkill { id: defenseCircle; anchors.centerIn: parent; width: 54 }
            }
            SceneItem {
                CircleSkill { id: midCircle; anchors.centerIn: parent; width: 54 }
            }
            SceneItem {
                CircleSkill { id: attackCircle; anchors.centerIn: parent; width: 54 }
                CircleSkill { id: keeperCircle; anchors.centerIn: parent; width: 54 }
            }
            Label { id: soldAmountText; align: Label.Align.Right; font: Look.label }
        }
    }
}
