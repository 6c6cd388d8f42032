import QtQuick
import Zyk.Platform

ToggleBehaviour {
    id: toggle

    property alias text: words.text
    property alias term: words.term

    width: 260
    height: 64

    Rectangle {
        id: box

        anchors.verticalCenter: parent.verticalCenter
        width: 44
        height: 44
        radius: toggle.group ? 22 : 10
        color: toggle.isOn ? "#3aa82c" : "#80000f12"
        border { color: toggle.isOn ? "#74dd4b" : "#2c6f70"; width: 2 }
    }
    Picture { anchors { fill: box; margins: 8 } visible: toggle.isOn; sprite: "icons/tick" }
    Label {
        id: words

        anchors { left: box.right; leftMargin: 16; right: parent.right; verticalCenter: parent.verticalCenter }
        fontSize: 26
        smallestFontSize: 16
    }
}
