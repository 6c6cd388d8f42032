import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueTableCellViewBehaviour {
    id: cell

    positionLabel: positionLabel
    shirtTexture: shirtTexture
    clubNameLabel: clubNameLabel
    clubOwnerLabel: clubOwnerLabel
    goalPointsLabel: goalPointsLabel
    resultsLabel: resultsLabel
    goalsForGoalsAgainstLabel: goalsForGoalsAgainstLabel
    goalDifferenceLabel: goalDifferenceLabel
    playedLabel: playedLabel

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: LeagueColumns {}

            SceneItem {
                Plate { y: 12; width: 52; height: parent.height - 24; radius: 12; color: cell.zone }
                Label { id: positionLabel; width: 52; height: parent.height; align: Label.Align.Center; font: Look.heading; color: Look.inkOn(cell.zone) }
            }
            SceneItem {
                ShirtPicture { id: shirtTexture; y: 8; width: 56; height: 56 }
            }
            SceneItem {
                id: names

                Label { id: clubNameLabel; y: 6; width: names.width; height: 32; font: Look.label; color: cell.isOwn ? Look.own : Look.white }
                Label { id: clubOwnerLabel; y: 37; width: names.width; height: 26; font: Look.note; color: cell.isOwn ? Look.own : Look.quiet }
            }
            Label { id: goalPointsLabel; align: Label.Align.Center; font: Look.label }
            Label { id: resultsLabel; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Label { id: goalsForGoalsAgainstLabel; align: Label.Align.Center; font: Look.label; color: Look.quiet }
            Label { id: goalDifferenceLabel; align: Label.Align.Center; font: Look.label }
            Label { id: playedLabel; align: Label.Align.Center; font: Look.heading }
        }
    }
}
