import QtQuick
import Zyk.Platform
import Zyk.Players

SkillsSideBehaviour {
    id: side

    Grid {
        id: skills

        columns: 2
        rows: 5
        flow: Grid.TopToBottom
        columnSpacing: Look.gap
        rowSpacing: 8

        Repeater {
            model: 10

            SkillBar { width: (side.width - Look.gap) / 2 }
        }
    }
    Label { y: side.height - 80; font: Look.note; color: Look.quiet; term: "Players/Attributes/Routine" }
    Label { id: routine; y: side.height - 50; height: 44; font: Look.title }
    DealCorner { id: deal; x: side.width - width; y: side.height - height }
}
