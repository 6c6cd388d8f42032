import QtQuick
import Zyk.Players

PlayerCardCellViewBehaviour {
    id: cell

    height: 342

    Row {
        id: cards

        x: (cell.width - width) / 2
        y: 34
        spacing: 34

        Repeater { model: 5; PlayerCardController2D {} }
    }
}
