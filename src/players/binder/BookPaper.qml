import QtQuick
import Zyk.Platform

// A page of the book: darker where it bends into the spine.
Rectangle {
    id: paper

    property bool isRight: false

    radius: 6
    gradient: Gradient {
        orientation: Gradient.Horizontal

        GradientStop { position: 0; color: paper.isRight ? Look.paperShade : Look.paper }
        GradientStop { position: paper.isRight ? 0.12 : 0.88; color: Qt.darker(Look.paper, 1.06) }
        GradientStop { position: 1; color: paper.isRight ? Look.paper : Look.paperShade }
    }
}
