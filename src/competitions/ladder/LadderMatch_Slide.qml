import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LadderMatch_SlideBehaviour {
    id: ladder

    readonly property real sideWidth: Look.isWide ? 350 : 316
    readonly property real each: (room.width - sideWidth) / 3 - 14

    ladderGainsLabel: ladderGains.words
    worldRankValue: world.figure
    countryRankValue: country.figure
    franchiseRankValue: fans.figure
    leagueLevelRankValue: league.figure

    component Rank: ListRow {
        id: rank

        property string icon
        property string term
        readonly property alias figure: figure

        width: parent.width
        height: 68

        Picture { x: -6; anchors.verticalCenter: parent.verticalCenter; width: 42; height: 42; sprite: rank.icon }
        Label { x: 46; width: parent.width - 130; height: parent.height; term: rank.term }
        Label {
            id: figure; x: parent.width - width; width: 82; height: parent.height
            align: Label.Align.Right; font: Look.heading
        }
    }
    component Rival: LadderRivalCard {
        property int place

        x: room.width - (3 - place) * (ladder.each + 14) + 14
        width: ladder.each
        height: room.height
    }

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/ranking"

        PageRoom {
            id: room

            Panel {
                width: ladder.sideWidth
                height: room.height
                isOwn: true
                term: "Tournaments/Ladder points"

                Label { id: ladderHeader; y: -8; height: 88; font: Look.face(true, 84) }
                Chip {
                    id: ladderGains; x: ladderHeader.width + 12; y: 20; height: 44
                    colour: ladder.hasLost ? Look.danger : Look.go; words.font: Look.heading
                }
                Picture { y: 84; width: 28; height: 28; sprite: "icons/clock" }
                Countdown {
                    id: timerText; x: 36; y: 84; width: parent.width - x; height: 28
                    font: Look.note; color: Look.reward
                }
                Column {
                    y: 126
                    width: parent.width

                    Rank { id: world; icon: "icons/worldTour"; term: "Clubs/World" }
                    Rank { id: country; icon: "icons/home"; term: "Clubs/Country" }
                    Rank { id: fans; icon: "icons/fans"; term: "Clubs/FanSection/Fan Section" }
                    Rank { id: league; icon: "icons/tournaments"; term: "Tournaments/TourneyNames/League" }
                }
                MainButton {
                    id: showMoreButton; y: parent.height - height; width: parent.width; height: 72
                    icon: "icons/ranking"; term: "Tournaments/Table"
                }
            }
            Rival { id: firstRival; place: 0 }
            Rival { id: secondRival; place: 1 }
            Rival { id: thirdRival; place: 2 }
            Panel {  // of the last season, before the next one is played for
                id: claimHolder

                x: ladder.sideWidth + 14
                width: room.width - x
                height: room.height
                isPrize: true

                Picture {
                    x: (parent.width - width) / 2; y: parent.height / 2 - 210; width: 190; height: 190
                    sprite: "chests/chestEpic"
                }
                Label {
                    y: parent.height / 2 - 10; width: parent.width; height: 60
                    align: Label.Align.Center; font: Look.title; term: "Game/Season reward"
                }
                MainButton {
                    id: claimRewardsBtn; x: (parent.width - width) / 2; y: parent.height / 2 + 70; width: 300
                    height: 80
                    kind: "reward"; term: "Misc/Buttons/Claim"; pulses: true
                }
            }
            Panel {
                id: challengeBlockHolder

                x: ladder.sideWidth + 14
                width: room.width - x
                height: room.height
                isSunk: true

                Picture {
                    x: (parent.width - width) / 2; y: parent.height / 2 - 170; width: 140; height: 140
                    sprite: "icons/clock"
                }
                Label {
                    id: challengeBlockLabel; x: 60; y: parent.height / 2; width: parent.width - 120; height: 120
                    align: Label.Align.Center; wraps: true; font: Look.heading
                }
            }
        }
    }
}
