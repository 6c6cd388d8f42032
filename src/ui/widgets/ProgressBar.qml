import QtQuick
import Zyk.Platform

// How far something has come, with words on it.
SceneItem {
    id: bar

    property double share: 0
    property color colour: "#5bd13b"
    property alias text: words.text

    width: 220
    height: 36

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: "#66000f12"
        border { color: "#2c6f70"; width: 1 }
    }
    Rectangle {
        height: parent.height
        width: Math.max(height, parent.width * Math.min(1, bar.share))
        visible: bar.share > 0
        radius: height / 2
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.lighter(bar.colour, 1.25) }
            GradientStop { position: 1; color: Qt.darker(bar.colour, 1.25) }
        }
    }
    Label {
        id: words

        anchors.fill: parent
        align: Label.Align.Center
        isBold: true
        fontSize: 20
        smallestFontSize: 12
        hasShadow: true
    }
}
