import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanSectionGlobalRankCellViewBehaviour {
    id: cell

    readonly property color ink: isOwn ? Look.own : Look.white

    height: 75

    component Figure: Label { align: Label.Align.Center; color: Look.quiet }

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: FranchiseColumns {}

            Label { id: clubPosition; align: Label.Align.Center; font: Look.heading; color: cell.ink }
            SceneItem {
                ShirtPicture { id: shirt; anchors.verticalCenter: parent.verticalCenter; width: 56; height: 56 }
            }
            Label { id: clubNameLabel; font: Look.label; color: cell.ink }
            Figure { id: clubActiveManagers }
            Figure { id: clubWins }
            Figure { id: clubDraws }
            Figure { id: clubTotalScore; font: Look.heading; color: cell.ink }
            SceneItem {
                Picture { id: chest; anchors.centerIn: parent; width: 52; height: 52 }
            }
        }
    }
}
