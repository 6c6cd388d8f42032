import QtQuick
import Zyk.Platform

// What is celebrated, in the club's colours on a white frame. Clubs in white are read as well.
SceneItem {
    id: banner

    readonly property alias words: words
    property alias term: words.term
    property color colour: Look.club
    readonly property color ink: Look.inkOn(colour)

    Slant { x: -8; y: -6; width: parent.width + 16; height: parent.height + 12; colour: Look.white; low: Look.quiet }
    Slant { anchors.fill: parent; colour: banner.colour }
    Label {
        id: words

        x: 50
        width: parent.width - 100
        height: parent.height
        align: Label.Align.Center
        font: Look.face(true, 72)
        color: banner.ink
        isOutlined: banner.ink === Look.white
    }
}
