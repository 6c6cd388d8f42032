import QtQuick
import Zyk.Platform
import Zyk.Ui

SkillNumbersBehaviour {
    id: cell

    property real inset: 0  // where its place is larger, as in a table

    width: 50
    height: 44

    Plate {
        anchors { fill: parent; margins: cell.inset; topMargin: 4 * cell.inset; bottomMargin: 4 * cell.inset }
        radius: 9; color: cell.ground
    }
    Label {
        id: skillNumber

        anchors { fill: parent; margins: 2 }
        align: Label.Align.Center
        font: Look.label
        color: cell.ground.a > 0 ? Look.inkOn(cell.ground) : Look.white
    }
}
