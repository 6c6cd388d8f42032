import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

LeagueTopPlayers_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 500 : 372

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        PageRoom {
            id: room

            Glow {
                x: -80; y: -40; width: slide.sideWidth + 140; height: room.height; colour: Look.reward; strength: 0.55
            }
            StandingRoom {
                x: -Look.edge
                y: 60
                width: slide.sideWidth + Look.edge + 16
                height: room.height - y - 82
                shown: 0.94

                PlayerModel {
                    id: first; anchors.centerIn: parent; width: height * 1.1; height: parent.height
                    viewMode: PhotoShootRequester.UPPER_BODY
                }
            }
            Label {
                id: firstAmount; y: 4; height: 130; font: Look.face(true, 120); color: Look.reward; isOutlined: true
            }
            Label { y: -8; height: 40; font: Look.heading; isOutlined: true; text: pageAmountLabel.text }
            Slant {
                x: -Look.edge; y: room.height - height; width: slide.sideWidth + Look.edge; height: 84
                isLeftStraight: true; colour: slide.colour
            }
            Label {
                id: firstName; x: 2; y: room.height - 80; width: slide.sideWidth - 36; height: 46
                font: Look.title; color: Look.inkOn(slide.colour)
            }
            Label {
                id: firstClub; x: 2; y: room.height - 36; width: slide.sideWidth - 36; height: 28
                font: Look.note; color: Look.inkOn(slide.colour)
            }

            Panel {
                x: slide.sideWidth + 16
                width: room.width - x
                height: room.height
                inset: 12

                Label { id: pageHeaderLabel; y: -6; height: 42; font: Look.heading }
                Label {
                    id: pageAmountLabel; x: parent.width - 160; y: -6; width: 150; height: 42
                    align: Label.Align.Right; font: Look.label; color: Look.quiet
                }
                Scroller { id: scroller; anchors { fill: parent; topMargin: 42 } }
            }
        }
    }
}
