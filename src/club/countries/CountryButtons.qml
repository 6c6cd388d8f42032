import QtQuick
import Zyk.Club
import Zyk.Ui

CountryButtonsBehaviour {
    id: cell

    height: 82

    Row {
        id: buttons

        spacing: 12

        Repeater {
            model: 4

            CountrySelecterButton { width: (cell.width - 36) / 4; height: 70 }
        }
    }
}
