import QtQuick
import Zyk.Platform
import Zyk.Ui

// The plate that every modal lies on: soft light at its upper edge, and a place for the title.
SceneItem {
    id: panel

    property alias title: heading.text
    property alias titleTerm: heading.term
    property bool hasTitle: heading.text !== ""
    default property alias content: body.data

    width: 720
    height: 420
    takesTaps: true

    Panel { anchors.fill: parent }
    Label {
        id: heading

        anchors { top: parent.top; topMargin: 24; left: parent.left; right: parent.right; leftMargin: 90; rightMargin: 90 }
        height: 48
        align: Label.Align.Center
        font: Look.title
    }
    Item {
        id: body

        anchors { fill: parent; topMargin: panel.hasTitle ? 84 : 0 }
    }
}
