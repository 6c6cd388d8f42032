import QtQuick
import QtQuick.Shapes
import Zyk.Platform

// A leaning plate: names of clubs, the club's mark in the top bar. For show, never a button.
Item {
    id: slant

    property color colour: Look.club
    property color low: Qt.darker(colour, 1.35)
    property real lean: height * 0.28  // how far the top edge stands to the right
    property bool isLeftStraight: false
    property bool isRightStraight: false

    Shape {
        anchors.fill: parent

        ShapePath {
            strokeWidth: -1
            fillGradient: LinearGradient {
                y2: slant.height

                GradientStop { position: 0; color: Qt.lighter(slant.colour, 1.12) }
                GradientStop { position: 1; color: slant.low }
            }
            startX: slant.isLeftStraight ? 0 : slant.lean

            PathLine { x: slant.width; y: 0 }
            PathLine { x: slant.width - (slant.isRightStraight ? 0 : slant.lean); y: slant.height }
            PathLine { x: 0; y: slant.height }
            PathLine { x: slant.isLeftStraight ? 0 : slant.lean; y: 0 }
        }
    }
}
