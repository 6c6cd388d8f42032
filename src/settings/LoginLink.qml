import QtQuick
import Zyk.Settings
import Zyk.Platform
import Zyk.Ui

LoginLinkBehaviour {
    id: login

    property string letter
    property color colour
    property alias term: name.term
    property bool canLeave: false  // once it is made

    height: 124

    Plate {
        anchors.fill: parent; radius: 12; color: login.isLinked ? Qt.darker(Look.go, 3.2) : Qt.alpha(Look.raised, 0.8)
    }
    Plate {
        x: 14; anchors.verticalCenter: parent.verticalCenter; width: 72; height: 72
        radius: 20; color: login.colour; edge: Look.ink; edgeWidth: 3
    }
    Label {
        x: 14; width: 72; height: parent.height
        align: Label.Align.Center; font: Look.number; color: Look.inkOn(login.colour); text: login.letter
    }
    Label { id: name; x: 100; y: 12; width: description.width; height: 34; font: Look.heading }
    Label {
        id: description; x: 100; y: 46; width: parent.width - x - (button.visible ? button.width + 24 : 84); height: 70
        across: Label.Across.Top; wraps: true; font: Look.note; color: Look.quiet
    }
    MainButton {
        id: button; visible: !login.isLinked || login.canLeave; x: parent.width - width - 14
        y: (parent.height - height) / 2; width: 146
        term: "Users/Connect"; kind: login.isLinked ? "quiet" : "plain"
    }
    Picture {
        visible: login.isLinked && !login.canLeave; x: parent.width - 72; y: (parent.height - height) / 2; width: 52
        height: 52
        sprite: "icons/tick"; tint: Look.go
    }
}
