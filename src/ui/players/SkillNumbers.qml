import QtQuick
import Zyk.Platform
import Zyk.Ui

SkillNumbersBehaviour {
    id: cell

    skillNumber: number
    width: 50
    height: 44

    Rectangle { anchors.fill: parent; radius: 9; color: cell.ground }
    Label {
        id: number

        anchors { fill: parent; margins: 2 }
        align: Label.Align.Center
        font: Look.label
        color: cell.ground.a > 0 ? Look.inkOn(cell.ground) : Look.white
    }
}
