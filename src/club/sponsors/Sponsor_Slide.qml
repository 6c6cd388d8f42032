import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

Sponsor_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 480 : 404

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/sponsors"

        PageRoom {
            id: room

            readonly property real desk: width - slide.sideWidth - Look.gap
            readonly property real paperX: (desk - paperContract.width) / 2 + 30
            readonly property real paperY: 78 + Math.max(0, (height - 660) / 2)

            Glow {
                x: paperContract.x - 200; y: -80; width: paperContract.width + 400; height: room.height + 160
                colour: Look.reward; strength: 0.5
            }
            SponsorContract {
                id: paperContract

                x: room.paperX
                y: room.paperY
                width: Math.min(620, room.desk - 110)
                height: Math.min(600, room.height - 86)
                turn: Qt.vector3d(0, 0, 1.2)
            }
            SceneItem {  // what the handshake won, pinned to the paper
                id: bonusSeal

                x: room.paperX - 66
                y: room.paperY + 262
                width: 150
                height: 150

                SceneItem {
                    id: dealPimpSunsplotion

                    anchors.fill: parent

                    Picture {
                        anchors { fill: parent; margins: -60 } sprite: "effects/rays"
                        RotationAnimation on rotation {
                            from: 0; to: 180; duration: 9000; easing.type: Easing.OutSine; running: bonusSeal.visible
                        }
                    }
                }
                Plate { anchors.fill: parent; radius: width / 2; color: Look.ink }
                Plate {
                    anchors { fill: parent; margins: 5 }
                    radius: width / 2; color: Qt.lighter(Look.reward, 1.25); low: Qt.darker(Look.reward, 1.15)
                }
                Label {
                    id: negotiationPerformanceLabel; x: 12; width: parent.width - 24; height: parent.height
                    align: Label.Align.Center; font: Look.face(true, 54); color: Look.ink; rotation: -8
                }
            }
            SceneItem {
                id: contractDetails

                readonly property real each: (height - 96 - 3 * Look.gap) / 3

                x: room.width - width
                width: slide.sideWidth
                height: room.height

                SponsorOfferButton { id: firstOffer; width: parent.width; height: contractDetails.each }
                SponsorOfferButton {
                    id: secondOffer; y: contractDetails.each + Look.gap; width: parent.width
                    height: contractDetails.each
                }
                SponsorOfferButton {
                    id: thirdOffer; y: 2 * (contractDetails.each + Look.gap); width: parent.width
                    height: contractDetails.each
                }
                MainButton {
                    id: buttonSignContract; y: parent.height - 96; width: parent.width; height: 96
                    kind: "go"; pulses: true; icon: "icons/sponsors"; term: "Clubs/Sponsor/Sign"; isFinal: true
                }
                SceneItem {
                    id: tutorialArrow; active: false; x: -70; y: buttonSignContract.y + 18; width: 60; height: 60
                    Picture { anchors.fill: parent; sprite: "icons/handPointer"; rotation: 90 }
                }
            }
            Panel {  // the running contract
                id: contractExpiration

                active: false
                x: room.width - width
                y: 78
                width: slide.sideWidth
                height: 300

                Picture { x: (parent.width - width) / 2; y: 10; width: 96; height: 96; sprite: "icons/clock" }
                Label {
                    id: timeLeftText; y: 120; width: parent.width; height: 48
                    align: Label.Align.Center; font: Look.heading
                }
                Countdown {
                    id: countdown; y: 168; width: parent.width; height: 80
                    align: Label.Align.Center; font: Look.number; showOnlyDays: false
                }
            }
        }
    }
}
