import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LadderRanks_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 560 : 470

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        PageRoom {
            id: room

            Picture {
                x: slide.sideWidth / 2 - 420; y: -140; width: 840; height: 840; opacity: 0.6; sprite: "effects/rays"
            }
            Glow {
                x: -80; y: -40; width: slide.sideWidth + 140; height: room.height; colour: Look.reward; strength: 0.55
            }
            PodiumPlace { id: second; width: slide.sideWidth / 3; height: room.height; number: 2 }
            PodiumPlace { id: third; x: 2 * width; width: slide.sideWidth / 3; height: room.height; number: 3 }
            PodiumPlace { id: first; x: width; width: slide.sideWidth / 3; height: room.height }
            Panel {
                x: slide.sideWidth + 16
                y: 66
                width: room.width - x
                height: room.height - y
                inset: 12

                TableHead { x: 20; y: seasons.height - 6; width: parent.width - 36; columns: LadderRanksColumns {} }
                Scroller {
                    id: ladderScroller; y: seasons.height + 28; width: parent.width; height: parent.height - y - 30
                }
                Picture { x: 4; y: parent.height - 24; width: 24; height: 24; sprite: "icons/clock" }
                Countdown {
                    id: labelUpdateMinutes; x: 36; y: parent.height - 26; width: parent.width - x; height: 28
                    font: Look.note; color: Look.quiet
                }
            }
        }
    }
    PageRoom {
        id: head

        Tabs {
            id: rankings

            x: slide.sideWidth + 16
            width: head.width - x

            TabButton { id: worldRank }
            TabButton { id: countryRank }
            TabButton { id: clubRank }
            TabButton { id: leagueRank }
        }
        Tabs {
            id: seasons

            x: rankings.x + 12
            y: 78
            width: rankings.width - 24
            height: visible ? 52 : 0

            TabButton { term: "Clubs/Last season" }
            TabButton { term: "Clubs/New Season" }
        }
    }
}
