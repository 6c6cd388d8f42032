import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanSectionGlobalRankCellViewBehaviour {
    id: cell

    readonly property color ink: isOwn ? Look.own : Look.white

    height: 75
    clubPosition: place
    clubNameLabel: club
    clubActiveManagers: fans
    clubWins: won
    clubDraws: drawn
    clubTotalScore: score

    component Figure: Label { align: Label.Align.Center; color: Look.quiet }

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: FranchiseColumns {}

            Label { id: place; align: Label.Align.Center; font: Look.heading; color: cell.ink }
            SceneItem {
                ShirtPicture { id: shirt; anchors.verticalCenter: parent.verticalCenter; width: 56; height: 56 }
            }
            Label { id: club; font: Look.label; color: cell.ink }
            Figure { id: fans }
            Figure { id: won }
            Figure { id: drawn }
            Figure { id: score; font: Look.heading; color: cell.ink }
            SceneItem {
                Picture { id: chest; anchors.centerIn: parent; width: 52; height: 52 }
            }
        }
    }
}
