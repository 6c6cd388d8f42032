import QtQuick
import Zyk.Competitions
import Zyk.Platform

MatchdayCellViewBehaviour {
    dateLabel: dateLabel

    Label { id: dateLabel; anchors { fill: parent; leftMargin: 20 } font: Look.heading }
}
