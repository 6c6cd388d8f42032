import QtQuick
import Zyk.Platform

ToggleBehaviour {
    id: toggle

    width: 160
    height: 56

    Plate {
        anchors.fill: parent
        radius: height / 2; color: toggle.isOn ? Look.go : Look.night; edge: Look.ink; edgeWidth: 3
    }
    Label {
        x: toggle.isOn ? 16 : 56; width: parent.width - 72; height: parent.height
        align: Label.Align.Center; font: Look.label; color: toggle.isOn ? Look.ink : Look.white
        term: toggle.isOn ? "Users/On" : "Users/Off"
    }
    Plate {
        x: toggle.isOn ? parent.width - width - 6 : 6
        y: 6
        width: 44
        height: 44
        radius: 22
        color: Look.white
        edge: Look.ink
        edgeWidth: 2

        Behavior on x { NumberAnimation { duration: Look.quick; easing.type: Easing.OutQuad } }
    }
}
