import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// A player holds the place; the thing itself lies in front of him.
SalesOffers_ModalContentBehaviour {
    id: offer

    ModalPanel {
        id: panel

        anchors.centerIn: parent
        width: 960
        height: 480

        Label {
            x: 510; y: -92; width: parent.width - x - 66; height: 67
            font: Look.title; color: Look.clubInk; term: "Game/Shop/Only for a while"
        }
        Item {
            x: -26
            y: -190
            width: 540
            height: 578
            clip: true

            Glow { x: -50; y: 70; width: 560; height: 560; colour: Look.reward; strength: 0.7 }
            TeamFigures {
                id: team; hasMates: false; x: (parent.width - width) / 2 - 20; y: 30; width: 560; height: 600
            }
        }
        Picture { id: mainPicture; x: 220; y: 140; width: 250; height: 250 }
        Item {
            x: 490
            width: parent.width - x
            height: parent.height

            Label { id: secondaryHeader; width: parent.width; height: 120; wraps: true; font: Look.heading }
            Label { y: 128; width: parent.width; height: 32; color: Look.quiet; term: "Game/Shop/Offer expires in" }
            Countdown {
                id: countDownOffer; y: 156; width: parent.width; height: 96
                font: Look.face(true, 88); color: Look.reward
            }
            MainButton {
                id: thanksButton; y: parent.height - height; width: parent.width; height: 84
                kind: "go"; pulses: true; term: "Game/Shop/Show me"
            }
        }
    }
}
