import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

KnockOutGroupViewBehaviour {
    id: group

    component Place: KnockOutGroupClub { width: table.width; height: table.height / 4 }
    component Head: Label {
        y: -4; width: 56; height: 34; align: Label.Align.Center; font: Look.note; color: Look.quiet
    }

    Panel {
        y: 5
        width: group.width - 44
        height: group.height - 10
        inset: 8

        Label { id: groupName; x: 10; y: -4; height: 34; font: Look.heading }
        Head { x: parent.width - 140; term: "Tournaments/difference.abbr" }
        Head { x: parent.width - 84; term: "Tournaments/points.abbr_pts" }
        Column {
            id: table

            y: 32
            width: parent.width
            height: parent.height - y

            Place { id: first; goesOn: true }
            Place { id: second; goesOn: true }
            Place { id: third }
            Place { id: fourth }
        }
    }
}
