import QtQuick
import Zyk.Community
import Zyk.Ui

InviteModalBehaviour {
    id: panel

    width: 420
    height: 170

    Panel {
        anchors.fill: parent
        term: "Users/Invite friends"
        head: IconButton { id: close; x: parent.width - width; y: -4; sign: "icons/close"; plateHeight: 44 }

        MainButton {
            id: invite; y: parent.height - height; width: parent.width; height: 74
            kind: "go"; icon: "icons/friends"; term: "Users/Invite"
        }
    }
}
