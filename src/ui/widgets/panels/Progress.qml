import QtQuick
import Zyk.Platform

// How far: green for a task, blue for experience, gold when it is full.
SceneItem {
    id: progress

    property real share: 0  // 0 to 1
    property alias text: words.text
    readonly property alias words: words
    property color colour: share >= 1 ? Look.reward : Look.go

    implicitWidth: 200
    implicitHeight: 34

    Plate { anchors.fill: parent; radius: 11; color: Look.ink }
    Item {
        x: 3
        y: 3
        width: Math.max(18, (parent.width - 6) * Math.min(1, progress.share))
        height: parent.height - 6
        visible: progress.share > 0

        Behavior on width { NumberAnimation { duration: Look.count; easing.type: Easing.OutCubic } }

        Plate { anchors.fill: parent; radius: 9; color: Qt.lighter(progress.colour, 1.4) }
        Plate {
            anchors { fill: parent; topMargin: 2 }
            radius: 8
            color: progress.colour
            low: Qt.darker(progress.colour, 1.25)
        }
    }
    Label {
        id: words; anchors { fill: parent; leftMargin: 8; rightMargin: 8 }
        align: Label.Align.Center; font: Look.tag; isOutlined: true
    }
}
