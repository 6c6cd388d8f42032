import QtQuick
import Zyk.FirstSteps

ClubCellViewBehaviour {
    id: cell

    component Place: ClubTile { width: (cell.width + 10) / cell.columns - 10; height: cell.height - 10 }

    height: 186

    Row {
        id: tiles

        spacing: 10

        Place {}
        Place {}
        Place {}
        Place {}
    }
}
