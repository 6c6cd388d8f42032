import QtQuick
import Zyk.Club

FlagsRowBehaviour {
    id: cell

    height: 118
    flags: row

    Row {
        id: row

        spacing: 12

        Repeater {
            model: 6

            FlagTile { width: (cell.width - 60) / 6; height: 106 }
        }
    }
}
