import QtQuick
import Zyk.Community
import Zyk.Platform
import Zyk.Ui

// Reaches the edge of the screen.
SenderBehaviour {
    id: sender

    Glow { x: -parent.width * 0.5; y: -30; width: parent.width * 2; height: 700; strength: 0.5 }
    Item {
        id: body

        x: -60
        width: parent.width + 60
        height: parent.height - 74
        clip: true

        Picture {
            id: personnelPicture; x: (parent.width - width) / 2 + 24; y: parent.height - height * 0.88; width: height
            height: Look.isWide ? 660 : 590
        }
        Picture {
            id: news; x: (parent.width - width) / 2 + 30; y: parent.height - 340; width: 300; height: 300
            sprite: "icons/news"
        }
        SceneItem {
            id: manager

            x: (parent.width - width) / 2 + 30
            y: parent.height - 420
            width: 320
            height: 420

            RoundFrame {
                width: 310; frame: sender.colour
                ProfilePicture { id: playerPicture; anchors.fill: parent; isRound: true }
            }
            ShirtPicture { id: shirt; x: 130; y: 210; width: 206; height: 206 }
        }
    }
    Slant {
        id: plate; y: parent.height - height; width: parent.width; height: 80
        isRightStraight: true; colour: sender.colour; low: Qt.darker(colour, 1.2)
    }
    Label {
        id: messageFromName; x: 40; y: plate.y + 4; width: parent.width - x - Look.edge; height: 42
        font: Look.title; color: Look.inkOn(sender.colour)
    }
    Label {
        id: messageFromClubName; x: 40; y: plate.y + 44; width: parent.width - x - Look.edge; height: 28
        font: Look.note; color: Look.inkOn(sender.colour)
    }
}
