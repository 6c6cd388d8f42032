import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

SkillRowBehaviour {
    id: row

    value: number
    width: (parent.width - (parent as Grid).columnSpacing) / 2
    height: 44

    Plate { anchors.fill: parent; radius: 10; color: Look.night }
    Label { id: skillName; x: 8; width: number.x - 12; height: parent.height; font: Look.tag; color: Look.quiet }
    SkillNumbers { id: number; x: parent.width - width - 4; y: 4; width: 44; height: 36 }
}
