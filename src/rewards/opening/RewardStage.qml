import QtQuick
import Zyk.Platform
import Zyk.Ui

// A dark stadium with light on the middle, for great moments.
Item {
    id: stage

    property color light: Look.reward
    property real middle: width / 2  // where the light falls

    clip: true

    Picture { anchors.fill: parent; sprite: "backgrounds/BG_Stadium_Lit"; fit: Picture.Fit.Cover }
    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.74 }
    GlowRotate {
        x: stage.middle - width / 2
        y: (parent.height - height) / 2
        width: Math.max(1250, stage.width * 0.9)
        height: width
        rotateTime: 64

        Picture { anchors.fill: parent; sprite: "effects/rays"; tint: Qt.alpha(stage.light, 0.5) }
    }
    Glow {
        x: stage.middle - width / 2; y: (parent.height - height) / 2; width: 960; height: 860
        colour: stage.light; strength: 0.5
    }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0.6; color: "transparent" }
            GradientStop { position: 1; color: Qt.alpha(Look.ink, 0.85) }
        }
    }
}
