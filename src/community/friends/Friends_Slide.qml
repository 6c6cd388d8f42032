import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Ui

Friends_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 540 : 372

    PageRoom {
        id: room

        Panel {
            id: panel

            y: 68
            width: room.width - slide.heroWidth - 8
            height: room.height - y
            inset: 14

            SceneItem {
                id: searchBar; active: false; width: parent.width; height: 64
                WriteField {
                    id: search; width: parent.width; height: 58
                    icon: "icons/search"; hintTerm: "Users/FriendsCenter/Search friends"
                }
            }
            TableHead {
                id: head; y: searchBar.visible ? 68 : 0; x: 20; width: parent.width - 28
                columns: FriendColumns {}
            }
            Scroller { id: friendList; y: head.y + 34; width: parent.width; height: parent.height - y + 14; clip: true }
            NothingYet {
                id: noFriends; active: false
                sprite: "icons/friends"; x: 60; y: 276; width: parent.width - 120
                term: "Users/FriendsCenter/add managers via club"
            }
        }
        SceneItem {
            x: room.width - slide.heroWidth
            width: slide.heroWidth + Look.edge
            height: room.height

            Glow { x: -width * 0.2; y: -30; width: parent.width * 1.7; height: 640; strength: 0.6 }
            TeamFigures {  // no arm ends beside the slant
                id: team; x: 20; y: 10; width: parent.width; height: parent.height - 150; isRight: true; apart: 0.36
            }
            Slant { y: parent.height - 164; width: parent.width; height: 164; isRightStraight: true; lean: 34 }
            Label {
                x: 40; y: parent.height - 160; width: parent.width - x - Look.edge; height: 68
                align: Label.Align.Center; wraps: true; font: Look.heading; color: Look.clubInk
                term: "Users/FriendsCenter/A manager with friends is more powerful!"
            }
            MainButton {
                id: inviteButton; x: 36; y: parent.height - height - 6; width: parent.width - x - Look.edge; height: 78
                kind: "go"; pulses: true; icon: "icons/friends"; term: "Users/Invite friends"
            }
        }
    }
}
