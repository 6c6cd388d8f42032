import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

TourHeadBehaviour {
    id: head

    matchLabel: match.words
    ticketsLabel: ticketsBtn.figure
    seasonLabel: seasonScoreBtn.figure
    height: 84

    SceneItem {
        id: country

        width: head.width - facts.width - 20
        height: head.height

        Picture { id: flag; width: 96; height: 80 }
        Label {
            id: countryLabel; x: 112; y: -8; width: Math.min(implicitWidth, country.width - 112); height: 54
            font: Look.face(true, 52); isOutlined: true
        }
        Row {
            x: 112
            y: 61  // below what hangs from Arabic letters
            spacing: 8

            Chip { id: match; icon: "icons/ball"; colour: Look.white }
            SceneItem {
                id: campaign

                width: campaignCountdown.width + 24
                height: 34

                Plate { anchors.fill: parent; radius: 10; color: Look.reward }
                Countdown { id: campaignCountdown; x: 12; height: parent.height; font: Look.tag; color: Look.ink }
            }
        }
    }
    Row {
        id: facts

        anchors.right: parent.right
        spacing: Look.gap

        FactTile {
            id: ticketsBtn

            width: 270
            icon: "tour/ticket"
            sign: "effects/plus"
            signAt: ticketCountdown.visible ? 8 : 24
            term: "Tournaments/Tickets"

            Countdown {
                id: ticketCountdown; x: 74; y: 40; width: ticketsBtn.width - 86; height: 28
                font: Look.note; color: Look.quiet
            }
            SceneItem { id: ticketAlert; x: ticketsBtn.width - 24; y: -8; width: 32; height: 32; Badge {} }
        }
        FactTile {
            id: seasonScoreBtn

            width: 250
            icon: "icons/ranking"
            sign: "icons/singleArrow"
            term: "Tournaments/Season Score"

            SceneItem { id: seasonAlert; x: seasonScoreBtn.width - 24; y: -8; width: 32; height: 32; Badge {} }
        }
    }
}
