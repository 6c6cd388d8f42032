import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ClubTransfer_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 560 : 420

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/transfer"

        PageRoom {
            id: room

            Item {
                id: hero

                width: slide.heroWidth
                height: room.height

                Glow {
                    x: -120; y: -60; width: parent.width + 240; height: parent.height + 60
                    colour: PageClub.colour; strength: 0.8
                }
                Item {
                    x: -Look.edge
                    width: parent.width + Look.edge
                    height: plate.y
                    clip: true

                    PlayerModel {
                        id: latest; x: (parent.width - width) / 2; width: parent.width * 1.2
                        height: parent.height * 1.04
                        viewMode: PhotoShootRequester.UPPER_BODY
                    }
                }
                ButtonClickBehaviour { id: latestCard; width: parent.width; height: parent.height; takesTaps: true }
                Slant {
                    id: plate; x: -Look.edge; y: parent.height - 150; width: parent.width + Look.edge - 6; height: 84
                    colour: PageClub.colour; isLeftStraight: true
                }
                CalendarIcon { id: latestDay; x: 2; y: plate.y + 10; width: 60; height: 64 }
                Label {
                    x: 78; y: plate.y + 8; width: parent.width - x - 40; height: 28
                    font: Look.note; color: PageClub.ink; term: "Clubs/Goodbye"
                }
                Label {
                    id: latestName; x: 78; y: plate.y + 34; width: parent.width - x - 40; height: 46
                    font: Look.title; color: PageClub.ink
                }
                Rectangle {
                    x: -Look.edge; y: parent.height - 66; width: parent.width + Look.edge - 24; height: 82
                    color: Look.ink
                }
                Picture { x: -4; y: parent.height - 62; width: 66; height: 66; sprite: "effects/cash" }
                Label {
                    id: latestPrice; x: 78; y: parent.height - 64; width: parent.width - x - 40; height: 68
                    font: Look.face(true, 54); color: Look.reward
                }
            }
            Panel {
                x: hero.width + Look.gap
                width: room.width - x
                height: room.height
                inset: 12
                isOwn: true
                term: "Clubs/Sold before"

                Scroller { id: scroller; anchors { fill: parent; bottomMargin: -6 } }
                NothingYet {
                    id: nobodyBefore
                    sprite: "icons/transfer"; y: parent.height / 2; width: parent.width
                    term: "Game/Error/NoDataAvailable"
                }
            }
        }
    }
}
