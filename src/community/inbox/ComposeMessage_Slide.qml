import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Ui

ComposeMessage_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 440 : 360

    answeredText: answered.words

    PageRoom {
        id: room

        Sender {
            id: recipient; x: parent.width - slide.heroWidth; width: slide.heroWidth + Look.edge; height: parent.height
        }
        Item {  // a long letter is cut: its reader knows it
            id: letter

            visible: answered.visible
            width: room.width - slide.heroWidth - 20 + 36
            height: visible ? Math.min(170, answered.implicitHeight + 12) : 0
            clip: true

            Speech {
                id: answered; width: parent.width - 36; height: parent.height - 12
                isFromRight: true; pointAt: 60; words.height: height - 40
            }
        }
        Panel {
            y: letter.height ? letter.height + 12 : 0
            width: room.width - slide.heroWidth - 20
            height: parent.height - y
            isOwn: true
            term: letter.visible ? "Users/Inbox/Your answer" : "Users/Inbox/Message"

            MessageField {
                id: mailContent; width: parent.width; height: parent.height - 92; term: "Users/Inbox/Write text here"
            }
            MainButton {
                id: buttonCancel; y: parent.height - height; width: 190; height: 80
                kind: "quiet"; term: "Misc/Buttons/Cancel"
            }
            MainButton {
                id: buttonSendMessage; x: 190 + Look.gap; y: parent.height - height; width: parent.width - x; height: 80
                kind: "go"; icon: "icons/inbox"; term: "Users/Send Message"
            }
        }
        SceneItem {
            id: messageSentOverlay

            anchors.centerIn: parent
            width: 560
            height: 110

            Panel { anchors.fill: parent; isPrize: true }
            Label { id: messageStatusText; anchors.fill: parent; align: Label.Align.Center; font: Look.title }
        }
    }
}
