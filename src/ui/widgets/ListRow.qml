import QtQuick
import Zyk.Platform

// The ground of a row in a list or a table. The club's own row carries its colour.
SceneItem {
    id: row

    property bool isOwn: false
    property bool isPressed: false
    default property alias content: inside.data

    Rectangle {
        anchors { fill: parent; bottomMargin: 4 }
        radius: 12
        color: row.isOwn ? "#4d5bd13b" : "#26a8e6dd"
        scale: row.isPressed ? 0.985 : 1
    }
    Item {
        id: inside

        anchors { fill: parent; leftMargin: 20; rightMargin: 16; bottomMargin: 4 }
    }
}
