import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueTableCellViewBehaviour {
    id: cell

    component Figure: Label { align: Label.Align.Center; font: Look.label; color: Look.quiet }

    height: 75

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors { fill: parent; rightMargin: -8 }
            columns: LeagueColumns {}

            SceneItem {
                LeaguePlace { id: place; x: -4; anchors.verticalCenter: parent.verticalCenter }
            }
            SceneItem {
                ShirtPicture { id: shirtTexture; anchors.verticalCenter: parent.verticalCenter; width: 58; height: 58 }
            }
            SceneItem {
                id: names

                Label {
                    id: clubNameLabel; y: 6; width: names.width; height: 32
                    font: Look.label; color: cell.isOwn ? Look.own : Look.white
                }
                Label {
                    id: clubOwnerLabel; y: 37; width: names.width; height: 26
                    font: Look.note; color: cell.isOwn ? Look.own : Look.quiet
                }
            }
            Figure { id: goalPointsLabel; color: Look.white }
            Figure { id: winsLabel }
            Figure { id: drawsLabel }
            Figure { id: lossesLabel }
            Figure { id: goalsForGoalsAgainstLabel }
            Figure { id: goalDifferenceLabel; color: Look.white }
            SceneItem {
                Row {
                    anchors.centerIn: parent
                    spacing: 4

                    FormBox { id: rec1 }
                    FormBox { id: rec2 }
                    FormBox { id: rec3 }
                    FormBox { id: rec4 }
                    FormBox { id: rec5 }
                }
            }
            Figure { id: playedLabel; font: Look.heading; color: cell.isOwn ? Look.own : Look.white }
        }
    }
}
