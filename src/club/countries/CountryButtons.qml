import QtQuick
import Zyk.Club
import Zyk.Ui

CountryButtonsBehaviour {
    id: cell

    height: 82
    buttons: row

    Row {
        id: row

        spacing: 12

        Repeater {
            model: 4

            CountrySelecterButton { width: (cell.width - 36) / 4; height: 70 }
        }
    }
}
