import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

WorldTour_SlideBehaviour {
    id: tour

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/worldTour"

        PageRoom {
            id: room

            readonly property real floor: height - countryPoints.height - 26

            Glow { x: room.width * 0.08; y: -80; width: room.width * 0.5; height: 620; colour: Look.go; strength: 0.4 }
            Glow {
                x: room.width * 0.42; y: -80; width: room.width * 0.5; height: 620; colour: Look.reward; strength: 0.45
            }
            Plate { x: -Look.edge; width: room.width + 2 * Look.edge; height: 88; color: Qt.alpha(Look.ink, 0.75) }
            Row { id: flags; y: 2; width: room.width - 110; spacing: 6 }
            Glow { anchors.centerIn: grandPrize; width: 200; height: 180; colour: Look.reward; strength: 0.9 }
            Picture { id: grandPrize; x: room.width - width; y: -2; width: 92; height: 92 }
            Countdown { id: nextTourNote; y: 92; width: 400; height: 34; font: Look.note }
            TourJourney { id: journey; y: room.floor - 212; width: room.width; between: rival.width }
            NextRival { id: rival; x: (room.width - width) / 2; y: 84; width: 470; height: room.floor - y }
            SceneItem {
                id: prize

                x: (room.width - width) / 2
                y: 96
                width: 470
                height: room.floor - y

                Glow { anchors.centerIn: prizeImage; width: 460; height: 460; colour: Look.reward; strength: 0.9 }
                Picture { id: prizeImage; x: (prize.width - width) / 2; width: 230; height: 230 }
                MainButton {
                    id: claimButton; x: (prize.width - width) / 2; y: prize.height - height; width: 300; height: 80
                    kind: "reward"; pulses: true
                }
            }
            SceneItem {  // the team is ready to leave
                visible: startButton.visible || nextTourCountdown.visible
                y: 96
                width: room.width
                height: room.floor - y

                Item {
                    width: parent.width
                    height: invitation.y + 10
                    clip: true

                    TeamFigures {
                        id: travellers
                        isWhole: true; x: (parent.width - width) / 2; y: -0.1 * height; width: height
                        height: parent.height * 1.9
                    }
                }
                Slant { id: invitation; x: (parent.width - width) / 2; y: parent.height - 166; width: 960; height: 76 }
                Label {
                    x: invitation.x + 40; y: invitation.y; width: invitation.width - 80; height: 76
                    align: Label.Align.Center; wraps: true; color: Look.clubInk
                    term: nextTourCountdown.visible ? "Tournaments/Airplane refueling" :
                        "Staff/Staff_modals/earlier world tour"
                }
            }
            MainButton {
                id: startButton; x: (room.width - width) / 2; y: room.floor - height; width: 320; height: 84
                kind: "go"; icon: "icons/ball"; term: "Misc/Start"; pulses: true
            }
            Countdown {
                id: nextTourCountdown; y: room.floor - 90; width: room.width; height: 60
                align: Label.Align.Center; font: Look.title; isOutlined: true
            }
            Panel {
                id: countryPoints

                y: room.height - height
                width: room.width
                height: 158
                inset: 14

                Label { id: pointsLabel; y: 12; width: 120; height: 70; align: Label.Align.Center; font: Look.number }
                Label {
                    y: 82; width: 120; height: 28
                    align: Label.Align.Center; font: Look.note; color: Look.quiet; term: "Tournaments/Points"
                }
                RewardTrack { id: track; x: 130; width: parent.width - x; height: parent.height }
            }
        }
    }
    PointsGain { id: gain; x: (tour.width - width) / 2; y: 270; width: 760; height: 120 }
    TravelScreen { id: travel; width: tour.width; height: tour.height }
}
