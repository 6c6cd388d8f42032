import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

Tournaments_SlideBehaviour {
    id: slide

    readonly property real sideWidth: Look.isWide ? 830 : 690
    readonly property real heroWidth: width - 2 * Look.edge - sideWidth - 20

    // Drawn once: the device makes it grow as it comes.
    component Trophy: PrizeModel {
        height: width
        facing: Qt.vector3d(0, -12, 0)

        SequentialAnimation on scale {
            PropertyAction { value: 0.5 }
            PauseAnimation { duration: 300 }  // until the page has come into sight
            NumberAnimation { to: 1; duration: 700; easing.type: Easing.OutBack }
        }
    }

    // Above the words of a high tile.
    component Winnings: Trophy {
        readonly property real room: parent.height - 74

        x: (parent.width - width) / 2
        y: 4 + (room - width) / 2
        width: Math.min(room, parent.width - 40)
    }

    PageRoom {
        id: room

        // The club's own league: its captain lifts the cup.
        Glow { x: slide.heroWidth / 2 - 380; y: -160; width: 760; height: 760; colour: Look.reward }
        Picture {
            x: slide.heroWidth / 2 - 400; y: -190; width: 800; height: 800; opacity: 0.55
            sprite: "effects/rays"; loadsLater: true
        }
        Trophy { id: cup; x: (slide.heroWidth - width) / 2; y: -10; width: 222; thing: PrizeModel.Thing.LeagueTrophy }
        Picture { id: starElement; x: cup.x + 150; y: 6; width: 70; height: 70; sprite: "icons/star" }
        TeamFigures { id: team; y: 138; width: slide.heroWidth; height: room.height - y - 146 }
        Slant {
            x: -Look.edge; y: room.height - 146; width: slide.heroWidth + Look.edge + 14; height: 74
            isLeftStraight: true
        }
        Label {
            id: clubLabel; y: room.height - 142; width: slide.heroWidth; height: 48
            align: Label.Align.Center; font: Look.title; color: Look.clubInk
        }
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

                Tile {
                    id: buttonChampions; width: frameHolder.main; height: frameHolder.high
                    light: Look.reward; term: "Tournaments/TourneyNames/Champions League"
                    noteTerm: "Tournaments/Notes/Champions League"
                    Winnings { thing: PrizeModel.Thing.ChampionsTrophy }
                }
                Tile {
                    id: buttonCup; x: frameHolder.main + Look.gap; width: frameHolder.width - x
                    height: frameHolder.high - frameHolder.low
                    light: Look.reward; term: "Tournaments/TourneyNames/Cup"; noteTerm: "Tournaments/Notes/Cup"
                    Winnings { thing: PrizeModel.Thing.CupTrophy }
                }
                Tile {
                    id: buttonLadder; x: buttonCup.x; y: buttonCup.height + Look.gap; width: buttonCup.width
                    height: frameHolder.low - Look.gap
                    icon: "icons/ranking"; term: "Tournaments/TourneyNames/Ladder Match"
                    noteTerm: "Tournaments/Notes/Ladder Match"
                }
                Tile {
                    id: buttonSuperLeague; y: frameHolder.high + Look.gap; width: frameHolder.main
                    height: frameHolder.low
                    light: Look.reward; term: "Tournaments/TourneyNames/Super League"
                    noteTerm: comingSoonObj.visible ? "Misc/Coming soon" : "Tournaments/Notes/Super League"
                    Trophy { x: -14; y: 6; width: parent.height - 12; thing: PrizeModel.Thing.SuperTrophy }
                }
                Tile {
                    id: buttonMasterLeague; y: buttonSuperLeague.y; width: frameHolder.main; height: frameHolder.low
                    icon: "icons/premierLeague"; term: "Tournaments/TourneyNames/Masters League"
                    noteTerm: "Misc/Coming soon"
                }
                Picture {
                    id: comingSoonObj; x: frameHolder.main - 60; y: buttonSuperLeague.y + 14; width: 44; height: 44
                    sprite: "icons/lock"
                }
                Tile {
                    id: buttonFixtures; x: buttonCup.x; y: buttonSuperLeague.y; width: buttonCup.width
                    height: frameHolder.low
                    icon: "icons/nextMatch"; term: "Tournaments/Fixtures"; noteTerm: "Tournaments/Notes/Fixtures"
                }
            }
        }
    }
}
