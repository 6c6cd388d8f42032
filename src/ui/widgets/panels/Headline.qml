import QtQuick
import Zyk.Platform

// The head of a section that stands on the page itself, without a panel.
Item {
    property alias text: words.text
    property alias term: words.term
    readonly property alias words: words

    implicitWidth: words.width + 26
    implicitHeight: 36

    Slant {
        // Drawn in software, a shape is only cut off at its list's edge in a layer. That is sharp at twice the size.
        layer { enabled: GraphicsInfo.api === GraphicsInfo.Software; smooth: true }
        x: -8
        width: 32
        height: 52
        scale: 0.5
        anchors.verticalCenter: parent.verticalCenter
    }
    Label { id: words; x: 26; height: parent.height; font: Look.heading; isOutlined: true }
}
