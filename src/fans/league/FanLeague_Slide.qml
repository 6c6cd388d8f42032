import QtQuick
import Zyk.Fans
import Zyk.Platform
import Zyk.Ui

FanLeague_SlideBehaviour {
    id: league

    readonly property real sideWidth: Look.isWide ? 540 : 430

    personalGoalYouScore: mine.figure
    personalGoalAvgScore: average.figure

    // As high as what has been done.
    component Pillar: Item {
        id: pillar

        property real share
        property string term
        property color colour
        readonly property alias figure: figure
        default property alias who: top.data

        width: 104
        height: pillars.height

        Label {
            id: figure; y: column.y - 46; width: parent.width; height: 46; align: Label.Align.Center; font: Look.title
        }
        Plate {
            id: column

            y: parent.height - height
            width: parent.width
            height: 118 + (parent.height - 164) * pillar.share
            radius: 12
            color: pillar.colour
            low: Qt.darker(pillar.colour, 1.7)

            Behavior on height { NumberAnimation { duration: Look.count; easing.type: Easing.OutCubic } }

            Item { id: top; x: (parent.width - 66) / 2; y: parent.height - 106; width: 66; height: 66 }
            Label {
                y: parent.height - 36; width: parent.width; height: 32
                align: Label.Align.Center; font: Look.tag; color: Look.inkOn(pillar.colour); term: pillar.term
            }
        }
    }

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/fans"

        PageRoom {
            id: room

            Panel {
                width: room.width - league.sideWidth - Look.gap
                height: room.height
                inset: 12

                TableHead { x: 20; y: -4; width: parent.width - 36; columns: FranchiseColumns {} }
                Scroller { id: scroller; y: 30; width: parent.width; height: parent.height - y }
                NothingYet {
                    id: noClubs; active: false
                    sprite: "icons/fans"; y: parent.height / 2; width: parent.width; term: "Game/Error/NoDataAvailable"
                }
                Plate {
                    parent: scroller; visible: ownPlace.visible; y: ownPlace.y - 10; width: parent.width
                    height: parent.height - y
                    color: Look.panel
                }
                Scroller {
                    id: ownPlace; z: 1; parent: scroller; y: parent.height - height; width: parent.width; height: 75
                    canScroll: false
                }
            }
            Panel {
                id: goal

                x: room.width - width
                width: league.sideWidth
                height: room.height - 214
                isPrize: league.isReached
                term: league.isReached ? "Matches/Postmatch/Victory" : ""
                inset: 16

                Label { id: personalGoalDescription; width: parent.width; height: 56; wraps: true; font: Look.label }
                Item {
                    id: pillars

                    y: 64
                    width: parent.width
                    height: parent.height - y - (personalClaimButton.visible ? 84 : 0)

                    Pillar {
                        id: mine

                        visible: !league.isReached
                        share: league.ownShare
                        colour: Look.go
                        term: "Clubs/FanSection/you"

                        RoundFrame {
                            width: 66; frame: Look.club
                            ProfilePicture { id: ownFace; anchors.fill: parent; isRound: true }
                        }
                    }
                    Pillar {
                        id: average

                        visible: mine.visible
                        x: 114
                        share: league.averageShare
                        colour: Look.raised
                        term: "Clubs/FanSection/Average"

                        Picture { anchors.fill: parent; sprite: "icons/fans" }
                    }
                    Glow {
                        x: personalChest.x - 75; y: parent.height / 2 - 150; width: 300; height: 300
                        colour: Look.reward; strength: league.isReached ? 0.9 : 0.4
                    }
                    Picture {
                        id: personalChest; x: mine.visible ? parent.width - width - 6 : (parent.width - width) / 2
                        y: (parent.height - height) / 2; width: 150; height: 150
                    }
                }
                MainButton {
                    id: personalClaimButton; y: parent.height - height; width: parent.width; height: 72
                    kind: "reward"; pulses: true; term: "Misc/Buttons/Claim"
                }
            }
            Panel {
                x: goal.x
                y: room.height - height
                width: league.sideWidth
                height: 202
                isPrize: seasonClaimButton.visible
                inset: 14

                ShirtPicture { id: ownClubShirt; width: 92; height: 92 }
                Picture { id: seasonChest; width: 92; height: 92 }
                Label { id: headerSeasonGoalLabel; x: 104; width: parent.width - x; height: 46; font: Look.title }
                Countdown {
                    id: timerText; visible: !seasonClaimButton.visible; x: 104; y: 48; width: parent.width - x
                    height: 32
                    color: Look.quiet
                }
                Label {
                    visible: seasonClaimButton.visible; x: 104; y: 48; width: parent.width - x; height: 32
                    color: Look.reward; term: "Matches/Postmatch/Victory"
                }
                MainButton {
                    id: friendsInviteButton; y: parent.height - height; width: parent.width; height: 72
                    kind: "go"; icon: "icons/friends"; term: "Users/Invite friends"
                }
                MainButton {
                    id: seasonClaimButton; y: friendsInviteButton.y; width: parent.width; height: 72
                    kind: "reward"; pulses: true; term: "Misc/Buttons/Claim"
                }
            }
        }
    }
}
