import QtQuick
import Zyk.Platform

// The ground of a row in a list or a table. The club's own row carries its colour.
SceneItem {
    id: row

    property bool isOwn: false
    property bool isEven: false
    property bool isPressed: false
    default property alias content: inside.data

    Plate {
        anchors { fill: parent; bottomMargin: 4 }
        radius: 12
        color: row.isOwn ? Look.clubDeep : Qt.alpha(Look.raised, row.isEven ? 0.45 : 0.8)
        scale: row.isPressed ? 0.985 : 1
    }
    Plate { visible: row.isOwn; x: 6; y: 8; width: 7; height: parent.height - 20; radius: 3; color: Look.club }
    Item { id: inside; anchors { fill: parent; leftMargin: 20; rightMargin: 16; bottomMargin: 4 } }
}
