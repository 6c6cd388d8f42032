import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubManagerRanking_SlideBehaviour {
    id: slide

    readonly property real heroWidth: Look.isWide ? 540 : 430

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        PageRoom {
            id: room

            SceneItem {
                id: podium

                readonly property real each: slide.heroWidth / 3

                width: slide.heroWidth
                height: room.height

                Picture {
                    x: (parent.width - 900) / 2; y: -180; width: 900; height: 900; opacity: 0.6; sprite: "effects/rays"
                }
                Glow {
                    x: (parent.width - 640) / 2; y: -40; width: 640; height: 560; colour: Look.reward; strength: 0.6
                }
                PodiumPlace { id: second; width: podium.each; height: podium.height; number: 2 }
                PodiumPlace { id: third; x: 2 * podium.each; width: podium.each; height: podium.height; number: 3 }
                PodiumPlace { id: first; x: podium.each; width: podium.each; height: podium.height }
            }
            Panel {
                x: slide.heroWidth + 14
                y: 68
                width: room.width - x
                height: room.height - y
                inset: 10

                TableHead {
                    x: 20; width: parent.width - 36
                    columns: RankingColumns { areManagers: slide.areManagers }
                }
                Scroller {
                    id: scroller; y: 34; width: parent.width; height: parent.height - y - (ownPlace.visible ? 86 : -4)
                }
                Rectangle {
                    visible: ownPlace.visible; y: ownPlace.y - 8; width: parent.width; height: 3; color: Look.rim
                }
                Scroller { id: ownPlace; y: parent.height - 74; width: parent.width; height: 75; canScroll: false }
            }
        }
    }
    PageRoom {
        id: head

        FlagButton { id: countryButton; x: slide.heroWidth + 14; width: 250; height: 56 }
        Tabs {
            id: lists

            x: countryButton.x + countryButton.width + Look.gap
            width: head.width - x

            TabButton { term: "Clubs/Club Strength" }
            TabButton { term: "Clubs/Manager Reputation" }
        }
    }
}
