import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Players
import Zyk.Presentation3d
import Zyk.Ui

MessagePaneBehaviour {
    id: pane

    readonly property real senderWidth: Look.isWide ? 440 : 350
    readonly property real lettersWidth: width - senderWidth - 20

    centerPhotoShoot: buttonCenter.photo
    leftPhotoshoot: buttonLeft.photo

    component WayOn: MainButton {
        readonly property alias photo: photo

        before: photo.visible ? photo.width : 0

        PlayerPicture { id: photo; x: 8; y: 4; width: height; height: parent.height - 12 }
    }

    Sender {
        id: sender; x: parent.width - pane.senderWidth; width: pane.senderWidth + Look.edge; height: parent.height
    }
    Speech {
        id: speech

        width: pane.lettersWidth
        height: buttonCenter.y - 20
        isFromRight: true
        pointAt: Math.min(height - 62, Math.max(130, parent.height - 440))
        words.height: letter.height

        Label {
            id: messageDate; y: parent.height - height + 8; width: parent.width; height: 28
            align: Label.Align.Right; font: Look.note; color: Look.ink; opacity: 0.6
        }
        MainButton {
            id: buttonDelete; x: -8; y: parent.height - height + 14; width: 150; height: 52
            kind: "quiet"; term: "Users/Inbox/Delete"; useConfirm: true
        }
        SceneItem {
            id: gift

            anchors { centerIn: parent; verticalCenterOffset: -22 }
            width: 136
            height: 136

            Glow { anchors { fill: parent; margins: -70 } colour: Look.reward; strength: 0.9 }
            Picture { id: giftPicture; anchors.fill: parent }
            Label {
                id: giftAmount; y: parent.height - 6; width: parent.width; height: 46
                align: Label.Align.Center; font: Look.title; color: Look.ink
            }
        }
        PlayerCardController2D {
            id: playerPicture; x: (parent.width - width) / 2; y: buttonDelete.y - 10 - 288 * scale
            scale: Math.min(1, (buttonDelete.y - 10) / 310); transformOrigin: Item.Top
        }
    }
    ScrollView {  // managers write long letters
        id: letter

        x: 26
        y: 20
        width: speech.width - 52
        height: Math.min(messageContentBox.height, speech.height - y - 68)
        content: messageContentBox

        Label {
            id: messageContentBox; width: letter.width; height: implicitHeight + 8
            across: Label.Across.Top; wraps: true; font: Look.face(false, 26); color: Look.ink
        }
    }
    Picture {
        visible: messageContentBox.height > letter.height && letter.goesOn; x: (speech.width - width) / 2
        y: speech.height - 46; width: 36; height: 36
        sprite: "icons/expandPanelExpand"; tint: Look.ink
    }
    WayOn {
        id: buttonCenter; y: parent.height - 144 - 10; width: pane.lettersWidth; height: 80
        glows: kind === "reward" && isInteractable
    }
    WayOn {
        id: buttonLeft; y: parent.height - height; width: (pane.lettersWidth - 10) * (photo.visible ? 0.58 : 0.5)
        height: 64
    }
    MainButton {
        id: buttonNextUnread; x: buttonLeft.visible ? buttonLeft.width + 10 : 0; y: parent.height - height
        width: pane.lettersWidth - x; height: 64
        kind: "quiet"; term: "Users/Inbox/Next message"
    }
}
