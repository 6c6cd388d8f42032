import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Services
import Zyk.Ui

FriendBoxBehaviour {
    id: box

    readonly property real faceSize: Math.min(height - 56, width - 16)

    Plate { anchors.fill: parent; radius: 12; color: box.isChosen ? Look.white : Qt.alpha(Look.raised, 0.7) }
    RoundFrame {
        x: (parent.width - width) / 2
        y: 8
        width: box.faceSize
        frame: box.isChosen ? Look.go : Look.rim

        Picture { anchors { fill: parent; margins: parent.width * 0.2 } sprite: "icons/friends"; opacity: 0.5 }
        ProfilePicture { id: profilePicture; anchors.fill: parent; isRound: true }
        FacebookPicture { id: picture; anchors.fill: parent; isRound: true }
    }
    Label {
        id: name; x: 8; y: parent.height - 44; width: parent.width - 16; height: 38
        align: Label.Align.Center; font: Look.label; color: box.isChosen ? Look.ink : Look.white
    }
    Plate {
        visible: box.isChosen
        x: parent.width - width - 4
        y: 4
        width: 42
        height: 42
        radius: 21
        color: Look.go
        edge: Look.ink
        edgeWidth: 3

        Picture { anchors.centerIn: parent; width: 26; height: 26; sprite: "icons/tick"; tint: Look.ink }
    }
    ButtonClickBehaviour { id: button; width: box.width; height: box.height; takesTaps: true }
}
