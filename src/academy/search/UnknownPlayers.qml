import QtQuick
import Zyk.Platform
import Zyk.Ui

// Three unknown players stand in the light. What is in front covers them from the waist.
Item {
    id: unknown

    property real size: 1
    property real floor: 110  // from below
    property color light: Look.reward
    readonly property real unit: size * height / 720

    component Somebody: UnknownPlayer {
        property real place

        width: (place ? 300 : 340) * unknown.unit
        x: (unknown.width - width) / 2 + place * Math.min(unknown.width * 0.32, 260 * unknown.unit)
        y: unknown.height - unknown.floor - (place ? 300 : 360) * unknown.unit
    }

    Picture {
        x: (parent.width - width) / 2; y: parent.height * 0.45 - height / 2; width: 1240; height: 1240
        sprite: "effects/rays"; tint: Qt.alpha(unknown.light, 0.45)
    }
    Glow { x: (parent.width - width) / 2; width: 920; height: 640; colour: unknown.light; strength: 0.5 }
    Somebody { place: -1; sprite: "market/unknown1" }
    Somebody { place: 1; sprite: "market/unknown2" }
    Somebody { place: 0; sprite: "market/unknown3" }
    Rectangle {
        x: -1000
        y: parent.height - height
        width: parent.width + 2000
        height: 300
        gradient: Gradient {
            GradientStop { position: 0; color: "transparent" }
            GradientStop { position: 0.5; color: Look.ink }
        }
    }
}
