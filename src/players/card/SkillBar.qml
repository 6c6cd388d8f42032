import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

SkillBarBehaviour {
    id: skill

    readonly property real bar: width - 100

    height: 70

    Plate { anchors.fill: parent; radius: 12; color: Look.night }
    Label { id: skillName; x: 14; y: 6; width: skill.bar; height: 36; font: Look.label }
    Plate { x: 14; y: 48; width: skill.bar; height: 10; radius: 5; color: Look.raised }
    Plate {
        x: 14; y: 48; width: Math.max(10, skill.bar * Math.min(1, skill.value / 200)); height: 10
        radius: 5; color: number.ground
    }
    SkillNumbers { id: number; x: skill.width - width - 5; y: 5; width: 68; height: skill.height - 10 }
    Gain { x: skill.width - width + 6; y: -8; value: skill.gain }
}
