import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

StandingCellViewBehaviour {
    id: cell

    height: 60

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: StandingsColumns {}

            Label { id: place; align: Label.Align.Center }
            Label { id: club; font: Look.label }
            Label { id: points; align: Label.Align.Center; font: Look.heading }
        }
    }
}
