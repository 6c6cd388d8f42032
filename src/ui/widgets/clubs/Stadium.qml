import QtQuick
import Zyk.Platform

// The stadium stands behind the hero's middle, whatever the screen.
Item {
    id: stadium

    property real middle

    Picture {
        x: stadium.middle - width / 2
        y: 52
        width: 2 * (stadium.width - stadium.middle)
        height: Math.max(stadium.height - y, width * 0.4615)
        sprite: "backgrounds/BG_Stadium_Lit"
        fit: Picture.Fit.Cover
        loadsLater: true
    }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0.45; color: "transparent" }
            GradientStop { position: 1; color: Qt.alpha(Look.ink, 0.75) }
        }
    }
}
