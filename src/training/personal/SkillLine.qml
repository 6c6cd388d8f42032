import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

// A skill on one line.
SkillBarBehaviour {
    id: skill

    Plate { anchors.fill: parent; radius: 9; color: Look.night }
    Label {
        id: skillName; x: 10; width: skill.width - 74 - (skill.gain > 0 ? 48 : 0); height: parent.height
        font: Look.tag; color: Look.quiet
    }
    SkillNumbers { id: number; x: skill.width - width - 4; y: 4; width: 56; height: skill.height - 8 }
    Gain { x: skill.width - 104; y: (skill.height - height) / 2; width: 40; height: 28; value: skill.gain }
}
