import QtQuick
import Zyk.Demo
import Zyk.Platform
import Zyk.Ui

StandingCellViewBehaviour {
    id: cell

    place: place
    club: club
    points: points

    ListRow {
        anchors.fill: parent
        isOwn: cell.isOwn
        isPressed: cell.isPressed

        TableCells {
            anchors.fill: parent
            columns: StandingsColumns {}

            Label { id: place; align: Label.Align.Center; fontSize: 24 }
            Label { id: club; isBold: true; fontSize: 26; smallestFontSize: 16 }
            Label { id: points; align: Label.Align.Center; isTitle: true; fontSize: 28 }
        }
    }
}
