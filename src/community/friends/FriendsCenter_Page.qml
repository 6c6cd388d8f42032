import QtQuick
import Zyk.Community
import Zyk.Ui

FriendsCenter_PageBehaviour {
    UI_Page {
        id: row

        Friends_Slide { id: friends; objectName: "FRIENDS" }
        Friends_Bonuses_Slide { id: bonuses; objectName: "BONUSES" }
        Friends_Gifts_Slide { id: gifts; objectName: "GIFTS" }
    }
    PageRoom {
        Tabs {
            id: tabs

            width: 700

            TabButton { term: "Users/Friends Center" }
            TabButton { term: "Users/FriendsCenter/Bonuses" }
            TabButton { term: "Users/FriendsCenter/Gifts"; news: gifts.hasGifts ? -1 : 0 }
        }
    }
    Waiting { id: waiting; anchors.fill: parent; hasVeil: true; hasPlate: true; picture: "icons/friends" }
}
