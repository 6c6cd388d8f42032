import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Ui

Friends_Bonuses_SlideBehaviour {
    PageRoom {
        id: room

        Row {
            id: bonuses

            y: 68
            height: room.height - y - 106
            spacing: Look.gap

            Repeater {
                model: ["icons/sponsors", "icons/finances", "icons/stadium", "icons/transfer", "icons/youth"]

                FriendBonus {
                    required property string modelData; width: (room.width - 4 * Look.gap) / 5; height: bonuses.height
                    icon: modelData
                }
            }
        }
        Label {
            y: room.height - 88; width: inviteFriendsBtn.x - 20; height: 84
            wraps: true; font: Look.heading; isOutlined: true
            term: "Users/FriendsCenter/For each Facebook friend you have who plays the game another bonus will unlock"
        }
        MainButton {
            id: inviteFriendsBtn; x: room.width - width; y: room.height - height; width: 400; height: 88
            kind: "go"; pulses: true; icon: "icons/friends"; term: "Users/Invite friends"
        }
    }
}
