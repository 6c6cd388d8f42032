import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

ClubHistory_SlideBehaviour {
    id: slide

    readonly property real below: parent?.below ?? 0  // what the page's tabs take
    readonly property real rest: room.width - 3 * Look.gap - 210

    statsGDLabel: goals.figure
    statsGoalDiffLabel: difference.figure
    statsPointsLabel: points.figure

    component Arrow: IconButton {
        y: -4; anchors.right: parent.right; plateWidth: 52; plateHeight: 44; sign: "icons/singleArrow"
    }
    component Figure: Column {
        id: one

        property string term
        readonly property alias figure: figure

        width: shares.width / 3

        Label { id: figure; width: parent.width; height: 34; align: Label.Align.Center; font: Look.heading }
        Label {
            width: parent.width; height: 26
            align: Label.Align.Center; font: Look.note; color: Look.quiet; term: one.term
        }
    }

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/tournaments"

        PageRoom {
            id: room

            SceneItem {  // what the club has won stands in its cabinet
                y: slide.below
                width: room.width
                height: low.y - y - Look.gap

                Plate { anchors.fill: parent; radius: Look.round; color: Look.ink }
                Plate {
                    anchors { fill: parent; margins: 5 } radius: 12; color: Qt.darker(Look.panel, 1.2); low: Look.night
                }
                Rectangle { x: 5; y: parent.height - 57; width: parent.width - 10; height: 52; color: PageClub.colour }
                Rectangle { x: 5; y: parent.height - 60; width: parent.width - 10; height: 5; color: PageClub.second }
                TrophyCount {
                    id: league; x: 20; width: parent.width * 0.36; height: parent.height
                    hasThird: true; sprite: "trophies/league"; term: "Tournaments/TourneyNames/League"
                }
                TrophyCount {
                    id: cup; x: parent.width * 0.39; width: parent.width * 0.28; height: parent.height
                    sprite: "trophies/cup"; term: "Tournaments/TourneyNames/Cup"
                }
                TrophyCount {
                    id: championsLeague; x: parent.width * 0.69; width: parent.width * 0.3; height: parent.height
                    sprite: "trophies/champions"; term: "Tournaments/TourneyNames/Champions League"
                }
                Label {
                    id: statsFoundedLabel; x: 24; y: 8; width: parent.width * 0.6; height: 30
                    font: Look.note; color: Look.quiet
                }
                Label {
                    id: statsLastLoginLabel; x: parent.width - width - 24; y: 8; width: parent.width * 0.34; height: 30
                    align: Label.Align.Right; font: Look.note; color: Look.quiet
                }
            }
            Row {
                id: low

                y: room.height - height
                height: 226
                spacing: Look.gap

                Panel {
                    width: slide.rest * 0.37
                    height: parent.height

                    Label { id: statsMatchesLabel; y: -6; width: parent.width - 60; height: 40; font: Look.heading }
                    Arrow { id: buttonStats }
                    MatchShares { id: shares; y: 44; width: parent.width }
                    Row {
                        y: parent.height - height + 6

                        Figure { id: goals; term: "Tournaments/goals.abbr" }
                        Figure { id: difference; term: "Tournaments/difference.abbr" }
                        Figure { id: points; term: "Tournaments/League points" }
                    }
                }
                Panel {
                    width: slide.rest * 0.31
                    height: parent.height

                    Label {
                        y: -6; width: parent.width - 60; height: 40
                        font: Look.heading; term: "Clubs/Records/BiggestWin"
                    }
                    Arrow { id: buttonRecords }
                    Label {
                        id: recordsScoreLabel; y: 42; width: parent.width; height: 76
                        align: Label.Align.Center; font: Look.face(true, 68); color: Look.go
                    }
                    Label {
                        id: recordsOpponentLabel; y: recordsScoreLabel.text ? parent.height - 64 : 40
                        width: parent.width; height: recordsScoreLabel.text ? 34 : parent.height - 60
                        align: Label.Align.Center; wraps: !recordsScoreLabel.text
                        font: recordsScoreLabel.text ? Look.label : Look.body
                        color: recordsScoreLabel.text ? Look.white : Look.quiet
                    }
                    Label {
                        id: recordsDateLabel; y: parent.height - 28; width: parent.width; height: 28
                        align: Label.Align.Center; font: Look.note; color: Look.quiet
                    }
                }
                Panel {
                    width: slide.rest * 0.32
                    height: parent.height

                    Label { y: -6; width: parent.width - 60; height: 40; font: Look.heading; term: "Clubs/Last sale" }
                    SceneItem {
                        id: transfersObj

                        y: 38
                        width: parent.width
                        height: parent.height - y

                        Item {  // his card, without its words
                            x: -6
                            width: 112
                            height: 154

                            Picture { anchors.fill: parent; sprite: "cards/card" + slide.rarity }
                            PlayerPicture { id: playerPicture; x: 6; y: 2; width: 100; height: 146; side: 208 }
                            ButtonClickBehaviour { id: playerCard; anchors.fill: parent; takesTaps: true }
                        }
                        Label { id: playerName; x: 114; y: 8; width: parent.width - x; height: 32; font: Look.label }
                        Label {
                            id: transferPrice; x: 114; y: 38; width: parent.width - x; height: 62
                            font: Look.number; color: Look.reward
                        }
                        Label {
                            id: transferDate; x: 114; y: 98; width: parent.width - x; height: 28
                            font: Look.note; color: Look.quiet
                        }
                    }
                    Label {
                        id: noTransfersLabel; y: 40; width: parent.width; height: parent.height - 60
                        align: Label.Align.Center; wraps: true; font: Look.body; color: Look.quiet
                        term: "Clubs/Nobody sold yet"
                    }
                    Arrow { id: buttonTransfers }
                }
                Tile {
                    id: buttonAchievements

                    width: 210
                    height: parent.height
                    icon: achObj.visible ? "" : "icons/achievements"
                    term: achObj.visible ? "" : "Clubs/Achievements"

                    SceneItem {
                        id: achObj

                        width: parent.width
                        height: parent.height

                        AchievementMedal { id: achIcon; x: (parent.width - width) / 2; y: 10; width: 132 }
                        Picture {
                            visible: !achIcon.visible; x: (parent.width - width) / 2; y: 26; width: 84; height: 84
                            isGrey: true; opacity: 0.6; sprite: "icons/achievements"
                        }
                        Label {
                            id: achievementName; x: 10; y: parent.height - (achIcon.visible ? 78 : 106)
                            width: parent.width - 20; height: achIcon.visible ? 36 : 96
                            align: Label.Align.Center; wraps: !achIcon.visible
                            font: achIcon.visible ? Look.label : Look.body
                            color: achIcon.visible ? Look.white : Look.quiet
                        }
                        Label {
                            id: achProgress; x: 10; y: parent.height - 42; width: parent.width - 20; height: 28
                            align: Label.Align.Center; font: Look.note; color: Look.quiet
                        }
                    }
                }
            }
        }
    }
}
