import QtQuick
import Zyk.Platform

ToggleBehaviour {
    id: toggle

    property alias text: words.text
    property alias term: words.term

    width: 260
    height: 64

    Plate {
        id: box

        anchors.verticalCenter: parent.verticalCenter
        width: 44
        height: 44
        radius: toggle.group ? 22 : 12
        color: toggle.isOn ? Look.white : Look.ink
        edge: Look.rim
        edgeWidth: 3
    }
    Picture { anchors { fill: box; margins: 8 } visible: toggle.isOn; sprite: "icons/tick"; tint: Look.ink }
    Label {
        id: words; anchors { left: box.right; leftMargin: 16; right: parent.right } height: parent.height
        font: Look.label
    }
}
