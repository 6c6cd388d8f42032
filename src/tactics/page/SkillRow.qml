import QtQuick
import Zyk.Platform
import Zyk.Tactics
import Zyk.Ui

SkillRowBehaviour {
    id: row

    width: (parent.width - (parent as Grid).columnSpacing) / 2
    height: 44

    Plate { anchors.fill: parent; radius: 10; color: Look.night }
    Label { id: skillName; x: 7; width: value.x - 10; height: parent.height; font: Look.tag; color: Look.quiet }
    SkillNumbers { id: value; x: parent.width - width - 4; y: 4; width: 44; height: 36 }
}
