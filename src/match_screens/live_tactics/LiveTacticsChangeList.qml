import QtQuick
import Zyk.MatchScreens
import Zyk.Ui

LiveTacticsChangeListBehaviour {
    id: list

    active: false

    component Choice: MainButton { width: (list.width - rows.spacing) / 2; height: 84 }

    Grid {
        id: rows

        columns: 2
        spacing: 10

        Choice {}
        Choice {}
        Choice {}
        Choice {}
        Choice {}
        Choice {}
    }
}
