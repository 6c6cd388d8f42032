import QtQuick
import Zyk.FirstSteps

CountryTilesBehaviour {
    id: cell

    component Place: CountryTile { width: (cell.width + 10) / cell.columns - 10; height: cell.height - 10 }

    height: 134

    Row {
        id: tiles

        spacing: 10

        Place {}
        Place {}
        Place {}
        Place {}
        Place {}
    }
}
