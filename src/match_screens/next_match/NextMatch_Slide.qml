import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

NextMatch_SlideBehaviour {
    id: slide

    homeShirt: home.shirt
    homeTeamName: home.club
    homeTeamManagerName: home.manager
    awayShirt: away.shirt
    awayTeamName: away.club
    awayTeamManagerName: away.manager
    stageLabel: stage.words

    // The lower bar comes up when there is something to show.
    property real below

    SequentialAnimation on below {
        running: waiting.hasAnswer

        PropertyAction { value: 240 }
        PauseAnimation { duration: 100 }
        NumberAnimation { to: 0; duration: 300; easing.type: Easing.OutQuart }
    }

    component Form: TeamForm { y: parent.height - 46 + slide.below; scale: 0.8 }

    Stadium { anchors.fill: parent; middle: slide.width / 2 }
    Flare { x: slide.width * 0.1; y: 150; after: 0.3; turns: 500 }
    Flare { x: slide.width * 0.32; y: 130; after: 0.1 }
    Flare { x: slide.width * 0.68 - width; y: 130; after: 0.2; turns: 450 }
    Flare { x: slide.width * 0.9 - width; y: 150; after: 0.5; turns: 540 }
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true

        Glow {
            x: -240; y: 60; width: slide.width * 0.66; height: slide.height; colour: slide.homeColour; strength: 0.85
        }
        Glow {
            x: slide.width * 0.34 + 240; y: 60; width: slide.width * 0.66; height: slide.height
            colour: slide.awayColour; strength: 0.8
        }
        Picture {
            id: prize; x: slide.width / 2 + 146 + (slide.width / 2 - 146 - width) / 2; y: slide.height - 128 - height
            width: Math.min(330, slide.height * 0.45); height: width
        }
        BestPlayers {
            id: players; x: (slide.width - width) / 2; y: slide.height - 98 - height
            width: slide.width - 2 * (Look.edge - 24); height: Math.min(slide.height - 280, slide.width * 0.42)
        }
        Rectangle { y: slide.height - 98 + slide.below; width: slide.width; height: 98; color: Look.ink }

        PageRoom {
            id: room

            Scoreboard {
                id: board

                x: (room.width - width) / 2
                y: room.height - mainActionButton.height - height - 14
                width: 292
                height: (cl2ndLegLabel.text ? 196 : 162) + (openTournament.visible ? 70 : 0) +
                    (openMatch.visible ? 66 : 0)
                rope: room.height

                Chip { id: stage; anchors.horizontalCenter: parent.horizontalCenter; y: -16; colour: Look.white }
                Label {
                    id: stateLabel

                    x: 14
                    y: 20
                    width: parent.width - 28
                    height: timeLeftText.text ? 58 : 128
                    align: Label.Align.Center
                    wraps: true
                    font: timeLeftText.text ? Look.note : Look.title
                    color: timeLeftText.text ? Look.quiet : Look.white
                }
                Label {
                    id: timeLeftText; x: 12; y: 78; width: parent.width - 24; height: 78
                    align: Label.Align.Center; font: Look.face(true, 70)
                }
                Label {
                    id: cl2ndLegLabel; x: 12; y: 156; width: parent.width - 24; height: 30
                    align: Label.Align.Center; font: Look.note; color: Look.reward
                }
                MainButton {
                    id: openMatch; x: 14; y: parent.height - 2 * height - 24; width: parent.width - 28
                    height: Look.touch
                    kind: "quiet"; term: "Matches/NextMatch/GoToMatch"
                }
                MainButton {
                    id: openTournament; x: 14; y: parent.height - height - 14; width: parent.width - 28
                    height: Look.touch
                    kind: "quiet"; term: "Matches/NextMatch/GoToTournament"
                }
            }
            Label {
                id: campaignWTLabel; x: (room.width - width) / 2; y: board.y - 66; width: 420; height: 34
                align: Label.Align.Center; font: Look.label; color: Look.reward; isOutlined: true
            }

            Tabs {
                id: leagueButtons

                width: room.width
                height: 78

                NumberAnimation on scale {
                    running: waiting.hasAnswer; from: 0.6; to: 1; duration: 200; easing.type: Easing.OutBack
                }

                CompetitionTab { id: buttonSelectionLeague; icon: "icons/nextMatch" }
                CompetitionTab { id: buttonSelectionCup; icon: "icons/tournaments" }
                CompetitionTab { id: buttonSelectionCL; icon: "trophies/champions" }
                CompetitionTab { id: buttonSelectionFanLeague; icon: "icons/worldTour" }
            }
            SceneItem {
                id: tutArrow

                x: room.width * 7 / 8 - width / 2
                width: 60
                height: 60
                blocksTaps: false

                SequentialAnimation on y {
                    running: tutArrow.visible
                    loops: Look.calls

                    NumberAnimation { from: 98; to: 78; duration: 500; easing.type: Easing.InOutSine }
                    NumberAnimation { from: 78; to: 98; duration: 500; easing.type: Easing.InOutSine }
                }
                Glow { anchors { fill: parent; margins: -24 } colour: Look.ink; strength: 1 }
                Picture { anchors.fill: parent; rotation: 180; sprite: "market/arrow" }
            }

            ClubPlate {
                id: home; y: room.height - 76 + slide.below; width: (room.width - 300) / 2
                outer: Look.edge; colour: slide.homeColour; besideManager: homeForm.width + 16
            }
            ClubPlate {
                id: away; x: room.width - width; y: home.y; width: home.width
                outer: Look.edge; isRight: true; colour: slide.awayColour; besideManager: awayForm.width + 16
            }
            Form { id: homeForm; x: home.width - width - 26; transformOrigin: Item.BottomRight }
            Form { id: awayForm; x: away.x + 26; transformOrigin: Item.BottomLeft }
            MainButton {
                id: buttonRelegated; x: away.x + 30; y: away.y + 7; width: 220; height: 56
                kind: "quiet"; term: "Clubs/FanSection/Change club"
            }
            MainButton {
                id: mainActionButton

                x: (room.width - width) / 2
                y: room.height - height + slide.below
                width: 292
                height: 88
                kind: "go"
                icon: slide.wayIcon
                pulses: true
            }
        }
    }
}
