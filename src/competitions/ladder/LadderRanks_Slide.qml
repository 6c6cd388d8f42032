import QtQuick
import Zyk.Competitions
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

LadderRanks_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 500 : 372

    waiting: waiting
    rankings: rankings
    worldRank: world
    countryRank: country
    clubRank: fans
    leagueRank: league
    seasons: seasons
    labelUpdateMinutes: update
    ladderScroller: list
    leader: leader
    leaderName: leaderName
    leaderPoints: leaderPoints

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        PageRoom {
            id: room

            Picture { x: slide.sideWidth / 2 - 420; y: -140; width: 840; height: 840; opacity: 0.6; sprite: "effects/rays" }
            Glow { x: -80; y: -40; width: slide.sideWidth + 140; height: room.height; colour: Look.reward; strength: 0.55 }
            Item {  // cut by the plate with the name
                x: -Look.edge
                y: 80
                width: slide.sideWidth + Look.edge + 10
                height: room.height - y - 60
                clip: true

                TeamFigures { id: leader; hasMates: false; x: Look.edge + (slide.sideWidth - width) / 2; width: height; height: parent.height * 1.08 }
            }
            Label { y: -20; height: 120; font: Look.face(true, 110); color: Look.reward; isOutlined: true; text: "1" }
            Slant { x: -Look.edge; y: room.height - height; width: slide.sideWidth + Look.edge; height: 72; isLeftStraight: true; colour: slide.colour }
            Label { id: leaderName; y: room.height - 66; width: slide.sideWidth - leaderPoints.width - 44; height: 60; font: Look.title; color: Look.inkOn(slide.colour) }
            Label { id: leaderPoints; x: slide.sideWidth - width - 26; y: room.height - 66; height: 60; font: Look.title; color: Look.inkOn(slide.colour) }
            Panel {
                x: slide.sideWidth + 16
                y: 66
                width: room.width - x
                height: room.height - y
                inset: 12

                Tabs {
                    id: seasons

                    width: parent.width
                    height: visible ? 52 : 0

                    TabButton { term: "Clubs/Last season" }
                    TabButton { term: "Clubs/New Season" }
                }
                TableHead { x: 20; y: seasons.height - 6; width: parent.width - 36; columns: LadderRanksColumns {} }
                Scroller { id: list; y: seasons.height + 28; width: parent.width; height: parent.height - y - 30 }
                Picture { x: 4; y: parent.height - 24; width: 24; height: 24; sprite: "icons/clock" }
                Countdown { id: update; x: 36; y: parent.height - 26; width: parent.width - x; height: 28; font: Look.note; color: Look.quiet }
            }
        }
    }
    PageRoom {
        id: head

        Tabs {
            id: rankings

            x: slide.sideWidth + 16
            width: head.width - x

            TabButton { id: world }
            TabButton { id: country }
            TabButton { id: fans }
            TabButton { id: league }
        }
    }
}
