import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Ui

Inbox_SlideBehaviour {
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/inbox"

        PageRoom {
            id: room

            SceneItem {
                id: frameWindow

                width: room.width
                height: room.height

                Panel {
                    id: panel

                    width: Look.isWide ? 470 : 404
                    height: parent.height
                    inset: 12

                    Scroller { id: inboxScroller; width: parent.width; height: parent.height - 62; clip: true }
                    MainButton {
                        id: buttonMarkAllRead; y: parent.height - height + 4; width: parent.width; height: 56
                        kind: "quiet"; term: "Users/Inbox/Mark all as read"
                    }
                }
                MessagePane { id: messageWindow; x: panel.width + 16; width: parent.width - x; height: parent.height }
            }
        }
    }
}
