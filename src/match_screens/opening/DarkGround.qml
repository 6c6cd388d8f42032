import QtQuick
import Zyk.Platform

// Before the kick-off: the stadium lies in the dark, and what the match will need is out of sight.
Rectangle {
    gradient: Gradient {
        GradientStop { position: 0; color: Qt.alpha(Look.ink, 0.72) }
        GradientStop { position: 0.55; color: Qt.alpha(Look.ink, 0.72) }
        GradientStop { position: 0.78; color: Look.ink }
    }
}
