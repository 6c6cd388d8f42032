import Zyk.Community
import Zyk.Ui

FriendGridBehaviour {
    Scroller { id: scroller; anchors.fill: parent; clip: true }
}
