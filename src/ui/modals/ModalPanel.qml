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

    Rectangle {
        anchors { fill: parent; topMargin: 10; bottomMargin: -10; leftMargin: -6; rightMargin: -6 }
        radius: 30
        color: "#66000c0e"
    }
    Rectangle {
        anchors.fill: parent
        radius: 24
        border { color: "#2f7f7c"; width: 2 }
        gradient: Gradient {
            GradientStop { position: 0; color: "#17595a" }
            GradientStop { position: 0.25; color: "#0e4144" }
            GradientStop { position: 1; color: "#072a2f" }
        }
    }
    Rectangle {
        anchors { top: parent.top; topMargin: 2; horizontalCenter: parent.horizontalCenter }
        width: parent.width - 60
        height: 2
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: "#00c9fff0" }
            GradientStop { position: 0.5; color: "#d0c9fff0" }
            GradientStop { position: 1; color: "#00c9fff0" }
        }
    }
    Label {
        id: heading

        anchors { top: parent.top; topMargin: 24; left: parent.left; right: parent.right; leftMargin: 90; rightMargin: 90 }
        height: 48
        align: Label.Align.Center
        isTitle: true
        fontSize: 40
        smallestFontSize: 22
    }
    Item {
        id: body

        anchors { fill: parent; topMargin: panel.hasTitle ? 84 : 0 }
    }
}
