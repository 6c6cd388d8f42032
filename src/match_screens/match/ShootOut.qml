import QtQuick
import Zyk.MatchScreens
import Zyk.Platform

ShootOutBehaviour {
    id: board

    width: kicks.width + 32
    height: 52

    component Kick: Item {
        id: kick

        required property int modelData
        readonly property bool isTaken: modelData === ShootOutBehaviour.Scored || modelData === ShootOutBehaviour.Missed
        readonly property bool isScored: modelData === ShootOutBehaviour.Scored

        width: 34
        height: 34

        Rectangle {
            anchors.fill: parent
            radius: 17
            color: !kick.isTaken ? Look.night : kick.isScored ? Look.go : Look.danger
            border {
                width: kick.isTaken ? 0 : 3; color: kick.modelData === ShootOutBehaviour.Next ? Look.own : Look.rim
            }

            SequentialAnimation on scale {
                running: kick.modelData === ShootOutBehaviour.Next
                loops: Look.calls

                NumberAnimation { to: 1.15; duration: Look.pulse / 2; easing.type: Easing.InOutQuad }
                NumberAnimation { to: 0.95; duration: Look.pulse / 2; easing.type: Easing.InOutQuad }
            }
        }
        Picture {
            visible: kick.isTaken; anchors.centerIn: parent; width: 22; height: 22
            sprite: kick.isScored ? "icons/tick" : "icons/close"
        }
    }

    Rectangle { anchors.fill: parent; radius: Look.round; color: Look.ink }
    Row {
        id: kicks

        anchors.centerIn: parent
        spacing: 6

        Repeater { model: board.home; Kick {} }
        Item { width: 40; height: 1 }
        Repeater { model: board.away; Kick {} }
    }
}
