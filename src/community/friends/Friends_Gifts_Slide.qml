import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Ui

Friends_Gifts_SlideBehaviour {
    id: slide

    PageRoom {
        id: room

        Panel {  // what has come
            id: claimObj

            active: false
            y: 68
            width: Look.isWide ? 420 : 330
            height: parent.height - y
            isPrize: true

            Label {
                id: claimText; width: parent.width; height: 76
                align: Label.Align.Center; wraps: true; font: Look.heading
            }
            Glow { x: (parent.width - width) / 2; y: 50; width: 420; height: 380; colour: Look.reward; strength: 0.8 }
            Picture { x: (parent.width - width) / 2; y: 100; width: 160; height: 160; sprite: "effects/credits" }
            Label {
                id: claimAmount; y: 264; width: parent.width; height: 90
                align: Label.Align.Center; font: Look.face(true, 84); color: Look.reward
            }
            MainButton {
                id: claimButton; y: parent.height - height + 4; width: parent.width; height: 80
                kind: "reward"; glows: true; term: "Users/FriendsCenter/Claim all"
            }
        }
        Panel {  // what goes
            x: slide.hasGifts ? claimObj.width + Look.gap : 0
            y: 68
            width: parent.width - x
            height: parent.height - y

            Label { id: sendText; width: parent.width - 250; height: 56; wraps: true; font: Look.label }
            MainButton {
                id: selectMaximum; x: parent.width - width; width: 230; height: 54
                kind: "quiet"; sign: grid.hasMost ? "icons/tick" : ""; term: "Users/FriendsCenter/Select maximum"
            }
            WriteField {
                id: search; y: 64; width: parent.width; height: 56
                icon: "icons/search"; hintTerm: "Users/FriendsCenter/Search friends"
            }
            FriendGrid { id: grid; y: 126; width: parent.width; height: parent.height - y - 84; rowHeight: 150 }
            NothingYet { id: noFriends; active: false; sprite: "shop/gift"; y: 276; width: parent.width }
            MainButton {
                id: sendGift; y: parent.height - height + 4; width: parent.width - 250; height: 78
                kind: "go"; icon: "effects/credits"; isFinal: true
            }
            MainButton {
                id: inviteButton; x: parent.width - width; y: parent.height - height + 4; width: 238; height: 78
                term: "Users/Invite friends"
            }
        }
    }
}
