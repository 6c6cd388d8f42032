import QtQuick
import Zyk.Home
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Ui

NextMatch_SlideBehaviour {
    id: slide

    waiting: waiting
    leagueButtons: leagueButtons
    buttonSelectionLeague: buttonSelectionLeague
    buttonSelectionCup: buttonSelectionCup
    buttonSelectionCL: buttonSelectionCL
    buttonSelectionFanLeague: buttonSelectionFanLeague
    players: players
    homeShirt: home.shirt
    homeTeamName: home.club
    homeTeamManagerName: home.manager
    awayShirt: away.shirt
    awayTeamName: away.club
    awayTeamManagerName: away.manager
    stageLabel: stage.words
    stateLabel: stateLabel
    timeLeftText: timeLeftText
    cl2ndLegLabel: note
    campaignWTLabel: campaign
    mainActionButton: mainActionButton

    Stadium { anchors.fill: parent; middle: slide.width / 2 }
    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true

        Glow { x: -240; y: 60; width: slide.width * 0.66; height: slide.height; colour: slide.homeColour; strength: 0.85 }
        Glow { x: slide.width * 0.34 + 240; y: 60; width: slide.width * 0.66; height: slide.height; colour: slide.awayColour; strength: 0.8 }
        BestPlayers { id: players; x: (slide.width - width) / 2; y: slide.height - 98 - height; width: slide.width - 2 * (Look.edge - 24); height: slide.height - 280 }
        Rectangle { y: slide.height - 98; width: slide.width; height: 98; color: Look.ink }

        PageRoom {
            id: room

            Scoreboard {
                id: board

                x: (room.width - width) / 2
                y: mainActionButton.y - height - 14
                width: 292
                height: note.text ? 196 : 162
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
                    font: timeLeftText.text ? Look.note : Look.heading
                    color: timeLeftText.text ? Look.quiet : Look.white
                }
                Label { id: timeLeftText; x: 12; y: 78; width: parent.width - 24; height: 78; align: Label.Align.Center; font: Look.face(true, 70) }
                Label { id: note; x: 12; y: 156; width: parent.width - 24; height: 30; align: Label.Align.Center; font: Look.note; color: Look.reward }
            }
            Label { id: campaign; x: (room.width - width) / 2; y: board.y - 66; width: 420; height: 34; align: Label.Align.Center; font: Look.label; color: Look.reward; isOutlined: true }

            Tabs {
                id: leagueButtons

                width: room.width
                height: 78

                CompetitionTab { id: buttonSelectionLeague; icon: "icons/nextMatch" }
                CompetitionTab { id: buttonSelectionCup; icon: "icons/tournaments" }
                CompetitionTab { id: buttonSelectionCL; icon: "icons/achievements" }
                CompetitionTab { id: buttonSelectionFanLeague; icon: "icons/worldTour" }
            }

            ClubPlate { id: home; y: room.height - 76; width: (room.width - 300) / 2; outer: Look.edge; colour: slide.homeColour }
            ClubPlate { id: away; x: room.width - width; y: room.height - 76; width: home.width; outer: Look.edge; isRight: true; colour: slide.awayColour }
            MainButton {
                id: mainActionButton

                x: (room.width - width) / 2
                y: room.height - height
                width: 292
                height: 88
                kind: "go"
                icon: "icons/spinner"
                pulses: true
            }
        }
    }
}
