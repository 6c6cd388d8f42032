import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

CareerSideBehaviour {
    id: side

    TableHead { x: 20; width: side.width - 36; columns: CareerColumns {} }
    Scroller { id: scroller; y: 34; width: side.width; height: side.height - 112 }
    NotificationPulseScript {
        active: scroller.goesOn
        x: 270  // between the names and their figures
        y: side.height - 112
        width: 44
        height: 44

        Plate { anchors.fill: parent; radius: 22; color: Look.ink }
        Picture { anchors { fill: parent; margins: 8 } sprite: "icons/expandPanelExpand" }
    }
    Plate { y: side.height - 66; width: side.width; height: 66; radius: 14; color: Look.night }
    TableCells {
        x: 20
        y: side.height - 66
        width: side.width - 36
        height: 66
        columns: CareerColumns {}

        Item {}
        Item {}
        SceneItem {
            id: all

            Label { width: all.width; height: all.height; font: Look.heading; term: "Clubs/Finances/Total" }
            Label {
                id: totalCards; width: all.width - 16; height: all.height
                align: Label.Align.Right; font: Look.heading; color: Look.quiet
            }
        }
        Label { id: totalMatches; align: Label.Align.Center; font: Look.heading }
        Label { id: totalGoals; align: Label.Align.Center; font: Look.heading }
        Label { id: totalAssists; align: Label.Align.Center; font: Look.heading }
        Label { id: totalRating; align: Label.Align.Center; font: Look.heading }
    }
}
