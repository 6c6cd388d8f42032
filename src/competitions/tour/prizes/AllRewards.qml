import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

AllRewardsBehaviour {
    id: all

    active: false
    takesTaps: true

    Picture { anchors.fill: parent; sprite: "backgrounds/BG_Stadium_Lit"; fit: Picture.Fit.Cover }
    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.35 }
    CustomSwipe { id: swipe; anchors.fill: parent }
    PageRoom {
        id: room

        Waiting {
            id: waiting

            anchors.fill: parent
            hasPlate: true

            Rectangle { x: 130; y: 61; width: room.width - 260; height: 10; radius: 5; color: Look.ink }
            SceneItem { id: tiers; width: room.width; height: 170 }
            Panel {
                id: panel

                y: 184
                width: room.width
                height: room.height - y - 34
                isOwn: true
                term: "Tournaments/TourneyNames/World Tour"
                head: Label {
                    id: pointsLabel; anchors.right: parent.right; height: parent.height
                    font: Look.heading; color: Look.reward
                }

                RewardTrack {
                    id: track; x: 62; y: Math.max(-4, (parent.height - height) / 2); width: parent.width - 2 * x
                    height: 336
                    isLarge: true
                }
                IconButton {
                    id: previousBtn; y: (parent.height - height) / 2; width: 60; height: 90
                    kind: "plain"; sign: "icons/back"
                }
                IconButton {
                    id: nextBtn; x: parent.width - width; y: (parent.height - height) / 2; width: 60; height: 90
                    kind: "plain"; sign: "icons/singleArrow"
                }
            }
            Row {
                x: (room.width - width) / 2
                y: room.height - 18
                spacing: 10

                Repeater {
                    model: all.pages

                    Rectangle {
                        required property int index; width: index === all.page ? 34 : 14; height: 14; radius: 7
                        color: index === all.page ? Look.white : Look.raised
                    }
                }
            }
        }
        CloseButton { id: closeBtn; x: room.width - width }
    }
}
