import QtQuick
import Zyk.Platform

// The head of a section that stands on the page itself, without a panel.
Item {
    property alias text: words.text
    property alias term: words.term
    readonly property alias words: words

    implicitWidth: words.width + 26
    implicitHeight: 36

    Slant { width: 16; height: 26; anchors.verticalCenter: parent.verticalCenter }
    Label { id: words; x: 26; height: parent.height; font: Look.heading; isOutlined: true }
}
