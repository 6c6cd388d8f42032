import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

GroupClubCellViewBehaviour {
    id: cell

    height: 70
    groupShirt: shirt
    groupViewClubName: club
    groupViewClubOwner: manager
    groupViewGamesPlayed: played
    groupViewWin: won
    groupViewDraws: drawn
    groupViewLosses: lost
    groupViewGFGA: goals
    groupViewDifference: difference
    groupViewPoints: points

    component Figure: Label { align: Label.Align.Center; color: Look.quiet }

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        Plate { visible: cell.goesOn && !cell.isOwn; x: -14; y: 8; width: 7; height: parent.height - 16; radius: 3; color: Look.go }
        TableCells {
            anchors { fill: parent; rightMargin: -8 }
            columns: GroupColumns {}

            SceneItem {
                ShirtPicture { id: shirt; x: -2; anchors.verticalCenter: parent.verticalCenter; width: 54; height: 54 }
            }
            SceneItem {
                id: names

                Label { id: club; y: 5; width: names.width; height: 31; font: Look.label; color: cell.isOwn ? Look.own : Look.white }
                Label { id: manager; y: 35; width: names.width; height: 26; font: Look.note; color: cell.isOwn ? Look.own : Look.quiet }
            }
            Figure { id: played }
            Figure { id: won }
            Figure { id: drawn }
            Figure { id: lost }
            Figure { id: goals }
            Figure { id: difference }
            Figure { id: points; font: Look.heading; color: Look.white }
        }
    }
}
