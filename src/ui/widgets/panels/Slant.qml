import QtQuick
import Zyk.Platform

// A leaning plate: names of clubs, the club's mark in the top bar. For show, never a button.
PathPicture {
    id: slant

    property color colour: Look.club
    property real lean: height * 0.28  // how far the top edge stands to the right
    property bool isLeftStraight: false
    property bool isRightStraight: false

    // No brighter and no darker than the text on it allows.
    color: Qt.colorEqual(Look.inkOn(Qt.lighter(colour, 1.12)), Look.inkOn(colour)) ? Qt.lighter(colour, 1.12) : colour
    low: Qt.colorEqual(Look.inkOn(Qt.darker(colour, 1.35)), Look.inkOn(colour)) ? Qt.darker(colour, 1.35) : colour
    path: Path {
        startX: slant.isLeftStraight ? 0 : slant.lean

        PathLine { x: slant.width; y: 0 }
        PathLine { x: slant.width - (slant.isRightStraight ? 0 : slant.lean); y: slant.height }
        PathLine { x: 0; y: slant.height }
        PathLine { x: slant.isLeftStraight ? 0 : slant.lean; y: 0 }
    }
}
