import Zyk.Community
import Zyk.Ui

FriendGridBehaviour {
    scroller: list

    Scroller { id: list; anchors.fill: parent; clip: true }
}
