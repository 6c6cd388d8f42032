import QtQuick
import Zyk.Platform
import Zyk.Ui

// A board that hangs from the stadium's roof, and drops into place.
SceneItem {
    id: board

    property real rope
    default property alias content: inside.data

    width: 240
    height: 156
    transform: Translate { NumberAnimation on y { from: -300; to: 0; duration: 700; easing.type: Easing.OutBounce } }

    Repeater {
        model: [34, board.width - 40]

        Rectangle {
            required property real modelData

            x: modelData
            y: -board.rope
            width: 6
            height: board.rope
            color: Look.ink
            opacity: 0.8
        }
    }
    Halo { anchors { fill: parent; margins: -26 } }
    Plate { anchors.fill: parent; radius: 14; color: Look.rim }
    Plate { anchors { fill: parent; topMargin: 2 } radius: 14; color: Look.ink }
    Item { id: inside; anchors.fill: parent }
}
