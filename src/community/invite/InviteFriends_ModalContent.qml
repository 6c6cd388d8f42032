import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Ui

InviteFriends_ModalContentBehaviour {
    id: modal

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: notConnectedPanel.visible ? 760 : Math.min(1320, modal.width - 100)
        height: notConnectedPanel.visible ? 440 : 680
        titleTerm: "Users/Invite friends"

        SceneItem {
            id: connectedPanel

            anchors.fill: parent

            Waiting {
                id: waiting

                anchors.fill: parent
                picture: "icons/friends"

                WriteField {
                    id: inputField; width: parent.width - 270; height: 58
                    icon: "icons/search"; hintTerm: "Users/FriendsCenter/Search friends"
                }
                MainButton {
                    id: buttonSelectMaximum; x: parent.width - width; width: 256; height: 60
                    kind: "quiet"; sign: scrollerController.hasMost ? "icons/tick" : ""
                    term: "Users/FriendsCenter/Select maximum"
                }
                FriendGrid { id: scrollerController; y: 66; width: parent.width; height: parent.height - y - 84 }
                Label {
                    id: labelFriendsSelected; y: parent.height - 74; width: (parent.width - buttonInvite.width) / 2 - 20
                    height: 70
                    font: Look.label; color: Look.quiet
                }
                MainButton {
                    id: buttonInvite; x: (parent.width - width) / 2; y: parent.height - 78; width: 420; height: 78
                    kind: "go"; pulses: true; icon: "icons/friends"; term: "Users/Invite"
                }
            }
        }
        SceneItem {
            id: notConnectedPanel

            anchors.fill: parent

            Picture { x: (parent.width - width) / 2; width: 120; height: 120; sprite: "icons/friends" }
            Label {
                y: 128; width: parent.width; height: 90
                align: Label.Align.Center; wraps: true; font: Look.heading
                term: "Users/Settings/Connect to never lose and play with friends"
            }
            MainButton {
                id: facebookConnect; x: (parent.width - width) / 2; y: parent.height - height; width: 420; height: 78
                kind: "go"; pulses: true; icon: "icons/social"; term: "Users/Connect"
            }
        }
    }
}
