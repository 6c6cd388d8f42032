import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

ClubMain_SlideBehaviour {
    id: slide

    property real below: 0  // what the page's tabs take
    readonly property real sideWidth: Look.isWide ? 610 : 580
    readonly property real heroWidth: width - 2 * Look.edge - sideWidth - Look.gap
    readonly property real besidePlate: renewSponsorButton.visible || buttonChallenge.visible ? 262 : 20

    managerRepBarLabel: bar.words
    worldRank: buttonWorldRank.place
    countryRank: buttonCountryRank.place
    clubRank: buttonClubRank.place

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/club"

        PageRoom {
            id: room

            // The team on the club's colours
            Glow {
                x: -Look.edge - 80; y: -60; width: slide.heroWidth + 160; height: room.height
                colour: slide.colour; strength: 0.85
            }
            Item {
                x: -Look.edge
                y: -Look.gap
                width: slide.heroWidth + Look.edge + 8
                height: plate.y + Look.gap
                clip: true

                ClubTeam {
                    id: team; width: slide.heroWidth + Look.edge; height: Math.min(width * 0.62, parent.height)
                    y: parent.height - height
                }
            }
            Rectangle {
                x: -Look.edge; y: room.height - 190; width: slide.heroWidth + Look.edge; height: 206; color: Look.ink
            }
            Slant {
                id: plate; x: -Look.edge; y: room.height - 196; width: slide.heroWidth + Look.edge - 4; height: 84
                colour: slide.colour; isLeftStraight: true
            }
            Picture { id: clubLevelBadge; y: plate.y + 10; width: 62; height: 62 }
            Label {
                id: clubName; x: 76; y: plate.y + 6
                width: Math.min(implicitWidth, slide.heroWidth - 76 - 60 - slide.besidePlate); height: 46
                font: Look.title; color: Look.inkOn(slide.colour)
            }
            Picture { id: clubFlag; x: clubName.x + clubName.width + 10; y: plate.y + 17; width: 34; height: 24 }
            Label {
                id: clubIDLabel; x: 76; y: plate.y + 48; width: slide.heroWidth - 76 - slide.besidePlate - Look.gap
                height: 28
                font: Look.note; color: Look.inkOn(slide.colour)
            }
            MainButton {
                id: renewSponsorButton; active: false; x: slide.heroWidth - 262; y: plate.y + 2; width: 248; height: 84
                kind: "go"; pulses: true; icon: "icons/sponsors"; term: "Clubs/Find a sponsor"
            }
            MainButton {
                id: buttonChallenge; active: false; x: slide.heroWidth - 262; y: plate.y + 2; width: 248; height: 84
                kind: "go"; pulses: true; icon: "icons/ball"; term: "Clubs/Challenge"; isFinal: true
            }
            Row {
                y: room.height - 96
                spacing: 24

                CircleSkill { id: goalKeeperSkill; width: 72 }
                CircleSkill { id: defenseSkill; width: 72 }
                CircleSkill { id: midfieldSkill; width: 72 }
                CircleSkill { id: attackSkill; width: 72 }
            }
            Label {
                x: slide.heroWidth - width - 22; y: room.height - 104; width: 160; height: 28
                align: Label.Align.Right; font: Look.note; color: Look.quiet; term: "Clubs/Strength"
            }
            Label {
                id: strength; x: slide.heroWidth - width - 22; y: room.height - 80; width: 160; height: 56
                align: Label.Align.Right; font: Look.face(true, 52)
            }

            // All about it
            SceneItem {
                id: side

                readonly property real each: (width - 2 * Look.gap) / 3

                x: room.width - width
                width: slide.sideWidth
                height: room.height

                Panel {
                    id: manager

                    readonly property real inside: height - 2 * inset
                    readonly property bool isTall: inside > 380  // on tablets the manager stands above his name
                    readonly property real besideFace: isTall ? 0 : frame.width + 20

                    y: slide.below
                    width: parent.width
                    height: ranks.y - y - Look.gap
                    isPrize: buttonLevelUp.visible

                    RoundFrame {
                        id: frame

                        x: manager.isTall ? (parent.width - width) / 2 : 0
                        y: manager.isTall ? 0 : (parent.height - height) / 2
                        width: manager.isTall ? parent.height - 204 : Math.min(236, parent.height)
                        frame: slide.colour

                        ProfilePicture { id: managerProfilePicture; anchors.fill: parent; isRound: true }
                    }
                    Label {
                        id: managerName; x: manager.besideFace; y: manager.isTall ? frame.height + 6 : 0
                        width: parent.width - x; height: 46
                        align: manager.isTall ? Label.Align.Center : Label.Align.Left; font: Look.title
                    }
                    ReputationButton {
                        id: reputationButton; x: manager.isTall ? (parent.width - width) / 2 : manager.besideFace
                        y: managerName.y + 56
                    }
                    SceneItem {
                        id: experience

                        active: false
                        x: managerName.x
                        y: parent.height - height
                        width: parent.width - x
                        height: 66

                        Label {
                            id: labelManagerLevel; width: parent.width; height: 28; font: Look.note; color: Look.quiet
                        }
                        Progress { id: bar; y: 30; width: parent.width; share: slide.levelShare; colour: Look.plain }
                    }
                    MainButton {
                        id: buttonLevelUp; active: false; x: managerName.x; y: parent.height - 72
                        width: parent.width - x; height: 72
                        kind: "reward"; glows: true; icon: "icons/star"; term: "Clubs/New level"
                    }
                    Row {
                        x: managerName.x
                        y: parent.height - 60
                        spacing: 10

                        MainButton {
                            id: buttonBlockPlayer; active: false; width: (manager.width - 36 - managerName.x - 10) / 2
                            kind: "quiet"; term: "Users/Block"
                        }
                        MainButton {
                            id: buttonReport; active: false; width: buttonBlockPlayer.width
                            kind: "quiet"; term: "Users/Report"
                        }
                    }
                }
                Row {
                    id: ranks

                    y: low.y - height - Look.gap
                    height: 118
                    spacing: Look.gap

                    RankTile {
                        id: buttonWorldRank; width: side.each; height: 118; icon: "icons/worldTour"; term: "Clubs/World"
                    }
                    RankTile {
                        id: buttonCountryRank; width: side.each; height: 118
                        icon: clubFlag.sprite; term: "Clubs/Country"
                    }
                    RankTile {
                        id: buttonClubRank; width: side.each; height: 118; icon: "icons/fans"; term: "Clubs/Fans"
                    }
                }
                SceneItem {
                    id: low

                    y: parent.height - height
                    width: parent.width
                    height: 130

                    Tile {
                        id: financesButton

                        active: false
                        width: 2 * side.each + Look.gap
                        height: parent.height
                        icon: "icons/finances"
                        term: "Clubs/Finances/Finances"
                        taken: 170

                        Label {
                            id: financeLabel; x: parent.width - width - 54; width: 116; height: parent.height
                            align: Label.Align.Right; font: Look.face(true, 48)
                        }
                        Picture {
                            x: parent.width - 46; y: (parent.height - height) / 2; width: 26; height: 26
                            sprite: "icons/singleArrow"
                        }
                    }
                    Tile {
                        id: buttonAddFriend; active: false; width: side.each; height: parent.height
                        icon: "icons/friends"; term: "Users/FriendsCenter/Add friend"; isFinal: true
                    }
                    Tile {
                        id: buttonSendMessage; active: false; x: side.each + Look.gap; width: side.each
                        height: parent.height
                        icon: "icons/inbox"; term: "Users/Send Message"
                    }
                    Tile {
                        id: buttonSearch; x: parent.width - width; width: side.each; height: parent.height
                        icon: "icons/search"; term: "Clubs/search_club_header"
                    }
                }
            }
        }
    }
}
