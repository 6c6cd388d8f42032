import QtQuick
import Zyk.Market
import Zyk.Ui

AttributesScrollerControllerBehaviour {
    id: table

    TableHead { x: 20; width: table.width - 36; columns: MarketColumns { areGoalkeepers: table.areGoalkeepers } }
    Scroller { id: attributeScroller; anchors { fill: parent; topMargin: 36 } }
}
