import QtQuick
import Zyk.Platform

// A leaning plate: names of clubs, the club's mark in the top bar. For show, never a button.
PathPicture {
    id: slant

    property color colour: Look.club
    property real lean: height * 0.28  // how far the top edge stands to the right
    property bool isLeftStraight: false
    property bool isRightStraight: false

    color: Look.lit(colour, 1.12)
    low: Look.lit(colour, 0.74)
    path: Path {
        startX: slant.isLeftStraight ? 0 : slant.lean

        PathLine { x: slant.width; y: 0 }
        PathLine { x: slant.width - (slant.isRightStraight ? 0 : slant.lean); y: slant.height }
        PathLine { x: 0; y: slant.height }
        PathLine { x: slant.isLeftStraight ? 0 : slant.lean; y: 0 }
    }
}
