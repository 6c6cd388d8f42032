import QtQuick
import Zyk.Competitions
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

Tournaments_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 830 : 690
    readonly property real heroWidth: width - 2 * Look.edge - sideWidth - 20

    team: team
    clubLabel: clubLabel
    starElement: starElement
    fadeParent: fadeParent
    frameHolder: frameHolder
    buttonLeague: buttonLeague
    buttonCup: buttonCup
    buttonChampions: buttonChampions
    buttonLadder: buttonLadder
    buttonFixtures: buttonFixtures
    buttonSuperLeague: buttonSuperLeague
    buttonMasterLeague: buttonMasterLeague
    comingSoonObj: comingSoonObj

    PageRoom {
        id: room

        // The club's own league: its captain lifts the cup.
        Glow { x: slide.heroWidth / 2 - 380; y: -160; width: 760; height: 760; colour: Look.reward }
        Picture { id: cup; x: (slide.heroWidth - width) / 2; width: 200; height: 200; sprite: "icons/tournaments" }
        Picture { id: starElement; x: cup.x + 130; y: 6; width: 70; height: 70; sprite: "icons/star" }
        TeamFigures { id: team; y: 130; width: slide.heroWidth; height: room.height - y - 146 }
        Slant { x: -Look.edge; y: room.height - 146; width: slide.heroWidth + Look.edge + 14; height: 74; isLeftStraight: true }
        Label { id: clubLabel; y: room.height - 142; width: slide.heroWidth; height: 48; align: Label.Align.Center; font: Look.title; color: Look.clubInk }
        MainButton { id: buttonLeague; x: 40; y: room.height - 86; width: slide.heroWidth - 90; height: 86; kind: "go" }

        SceneItem {
            id: fadeParent

            x: room.width - width
            width: slide.sideWidth
            height: room.height

            SceneItem {
                id: frameHolder

                readonly property real main: (width - Look.gap) * 0.58
                readonly property real low: 190
                readonly property real high: height - low - Look.gap

                width: parent.width
                height: parent.height

                Tile { id: buttonChampions; width: frameHolder.main; height: frameHolder.high; icon: "icons/achievements"; light: Look.reward; term: "Tournaments/TourneyNames/Champions League" }
                Tile { id: buttonCup; x: frameHolder.main + Look.gap; width: frameHolder.width - x; height: frameHolder.high - frameHolder.low; icon: "icons/tournaments"; light: Look.reward; term: "Tournaments/TourneyNames/Cup" }
                Tile { id: buttonLadder; x: buttonCup.x; y: buttonCup.height + Look.gap; width: buttonCup.width; height: frameHolder.low - Look.gap; icon: "icons/ranking"; term: "Tournaments/TourneyNames/Ladder Match" }
                Tile { id: buttonSuperLeague; y: frameHolder.high + Look.gap; width: frameHolder.main; height: frameHolder.low; icon: "icons/superLeagueSilver"; term: "Tournaments/TourneyNames/Super League" }
                Tile { id: buttonMasterLeague; y: buttonSuperLeague.y; width: frameHolder.main; height: frameHolder.low; icon: "icons/premierLeague"; term: "Tournaments/TourneyNames/Masters League" }
                Picture { id: comingSoonObj; x: frameHolder.main - 60; y: buttonSuperLeague.y + 14; width: 44; height: 44; sprite: "icons/lock" }
                Tile { id: buttonFixtures; x: buttonCup.x; y: buttonSuperLeague.y; width: buttonCup.width; height: frameHolder.low; icon: "icons/nextMatch"; term: "Tournaments/Fixtures" }
            }
        }
    }
}
