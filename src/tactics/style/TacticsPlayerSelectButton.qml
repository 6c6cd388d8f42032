import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Tactics
import Zyk.Ui

TacticsPlayerSelectButtonBehaviour {
    id: cell

    height: 68

    ListRow { anchors.fill: parent; isPressed: cell.isPressed }
    Plate { visible: cell.isHolder; anchors { fill: parent; bottomMargin: 4 } radius: 12; color: Look.white }
    Portrait { id: playerCircle; x: 14; y: 4; width: 56; backgroundColor: cell.isHolder ? Look.reward : Look.night }
    Label {
        id: playerName; x: 86; width: value1.x - x - 12; height: parent.height - 4
        font: Look.heading; color: cell.isHolder ? Look.ink : Look.white
    }
    Plate { anchors.fill: value1; radius: 9; color: Look.night }
    Plate { anchors.fill: value2; radius: 9; color: Look.night }
    SkillNumbers { id: value1; x: value2.x - width - 44; y: 12; width: 76; height: 40 }
    SkillNumbers { id: value2; x: parent.width - width - 32; y: 12; width: 76; height: 40 }
}
