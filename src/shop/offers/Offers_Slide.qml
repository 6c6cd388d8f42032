import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// The big screen plays a film, tasks wait beside it.
Offers_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 520 : 440

    PageRoom {
        id: room

        Item {
            id: cinema

            readonly property real screenWidth: Math.min(width - 40, (height - 210) * 1.72)

            width: parent.width - slide.sideWidth - 24
            height: parent.height

            Glow {
                anchors.centerIn: stadiumScreen; width: stadiumScreen.width * 1.5; height: stadiumScreen.height * 1.7
                strength: slide.hasVideo ? 0.4 : 0.1
            }
            Rectangle {
                x: parent.width / 2 - cinema.screenWidth * 0.32; y: -30; width: 12; height: 90; color: Look.ink
            }
            Rectangle {
                x: parent.width / 2 + cinema.screenWidth * 0.32 - width; y: -30; width: 12; height: 90; color: Look.ink
            }
            Plate {
                id: stadiumScreen

                x: (parent.width - width) / 2
                y: 14
                width: cinema.screenWidth
                height: width / 1.72
                radius: 20
                color: Look.ink
                edge: Look.rim
                edgeWidth: 3

                Picture {
                    anchors { fill: parent; margins: 16 }
                    sprite: "backgrounds/BG_Goalie_Jump"; fit: Picture.Fit.Cover; opacity: slide.hasVideo ? 1 : 0.25
                }
                Picture {
                    visible: !slide.hasVideo; anchors.centerIn: parent; width: 130; height: 130; sprite: "icons/clock"
                }
                Plate {
                    visible: slide.hasVideo; anchors.centerIn: parent; width: 150; height: 150
                    radius: 75; color: Look.white; edge: Look.ink; edgeWidth: 8
                }
                Picture {
                    visible: slide.hasVideo; anchors { centerIn: parent; horizontalCenterOffset: 6 } width: 76
                    height: 76
                    sprite: "icons/play"; tint: Look.ink
                }
            }
            Label {
                y: stadiumScreen.y + stadiumScreen.height + 8; width: parent.width; height: 46
                align: Label.Align.Center; font: Look.title; isOutlined: true; term: "Game/Offers/Rewarded videos"
            }
            Label {
                y: stadiumScreen.y + stadiumScreen.height + 54; width: parent.width; height: 32
                align: Label.Align.Center; isOutlined: true
                term: slide.hasVideo ? "Game/Offers/watchandearn" : "Game/Offers/The next one comes later"
            }
            MainButton {
                id: videoButton; x: (parent.width - width) / 2; y: parent.height - height; width: 340; height: 84
                kind: "go"; pulses: slide.hasVideo; term: "Game/Offers/Watch"
            }
        }
        Panel {
            x: parent.width - width
            width: slide.sideWidth
            height: parent.height
            inset: 24

            Glow { x: (parent.width - width) / 2; y: -20; width: 420; height: 420; strength: 0.3 }
            Picture { x: (parent.width - width) / 2; y: 20; width: 250; height: 250; sprite: "shop/tasks" }
            Picture { x: parent.width / 2 + 30; y: 170; width: 150; height: 125; sprite: "shop/credits2" }
            Label {
                y: 306; width: parent.width; height: 46
                align: Label.Align.Center; font: Look.title; term: "Game/Offers/Offerwall"
            }
            Label {
                y: 356; width: parent.width; height: 96
                align: Label.Align.Center; across: Label.Across.Top; wraps: true; color: Look.quiet
                term: "Game/Offers/Our partners set the tasks"
            }
            MainButton {
                id: tasksButton; y: parent.height - height; width: parent.width; height: 76
                term: "Game/Offers/Complete tasks"
            }
        }
    }
}
