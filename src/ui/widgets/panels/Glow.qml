import QtQuick
import Zyk.Platform

// Light behind a prize, a player, a score. For show.
Picture {
    property color colour: Look.white
    property real strength: 0.6

    sprite: "effects/glow"
    fit: Picture.Fit.Stretch
    tint: Qt.alpha(colour, strength)
}
