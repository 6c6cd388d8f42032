import QtQuick
import Zyk.Club

FlagsRowBehaviour {
    id: cell

    height: 130

    Row {
        id: flags

        spacing: 12

        Repeater {
            model: 6

            FlagTile { width: (cell.width - 60) / 6; height: 118 }
        }
    }
}
