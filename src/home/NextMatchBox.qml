import QtQuick
import Zyk.Home
import Zyk.Platform
import Zyk.Ui

NextMatchBoxBehaviour {
    id: hero

    // The clubs stand on both sides of the button. Without a rival one's own takes the room beside it.
    readonly property real half: match.visible ? (width - btnKickoff.width) / 2 : width - btnKickoff.width - Look.gap
    readonly property real people: Math.min((height - 42) * 1.14, half * 2.1)

    ownShirt: ownPlate.shirt
    ownClub: ownPlate.club
    ownManager: ownPlate.manager
    nextMatchShirt: rivalPlate.shirt
    matchOpponent: rivalPlate.club
    matchOpponentUser: rivalPlate.manager
    matchTypeLabel: competition.words

    // Each club's light, and the floodlights' between them
    Glow {
        x: -Look.edge - 120; y: -120; width: hero.width * 0.62; height: hero.height + 220
        colour: Look.club; strength: 0.75
    }
    Glow {
        visible: match.visible; x: hero.width * 0.5 + 40; y: -120; width: hero.width * 0.62; height: hero.height + 220
        colour: hero.rival; strength: 0.75
    }
    Glow { x: hero.width / 2 - 260; y: -60; width: 520; height: hero.height; strength: 0.55 }

    TeamFigures {
        id: ownTeam; x: hero.half / 2 - width / 2; y: hero.height - 42 - height; width: height; height: hero.people
    }
    TeamFigures {
        id: rivals; active: match.visible
        isRight: true; x: hero.width - hero.half / 2 - width / 2; y: hero.height - 42 - height; width: height
        height: hero.people
    }
    Rectangle { x: -Look.edge; y: hero.height - 77; width: hero.width + Look.edge + 16; height: 70; color: Look.ink }
    ClubPlate { id: ownPlate; y: hero.height - 77; width: hero.half - 4; outer: Look.edge }

    SceneItem {
        id: match

        width: hero.width
        height: hero.height

        ClubPlate {
            id: rivalPlate; x: hero.width - width; y: hero.height - 77; width: hero.half - 4
            outer: 16; isRight: true; colour: hero.rival
        }
        Scoreboard {
            x: (hero.width - width) / 2
            y: btnKickoff.y - height - 14
            rope: hero.height

            Chip { id: competition; anchors.horizontalCenter: parent.horizontalCenter; y: -14; colour: Look.white }
            Label {
                id: countdownWords

                x: 12
                y: 24
                width: parent.width - 24
                height: matchCountdown.text ? 30 : parent.height - 34
                align: Label.Align.Center
                wraps: !matchCountdown.text
                font: matchCountdown.text ? Look.note : Look.label
                color: Look.quiet
            }
            Label {
                id: matchCountdown; x: 12; y: 52; width: parent.width - 24; height: 92
                align: Label.Align.Center; font: Look.face(true, 76)
            }
        }
    }
    Scoreboard {
        visible: !match.visible
        x: btnKickoff.x
        y: btnKickoff.y - height - 14
        width: btnKickoff.width
        rope: hero.height

        Label { id: noMatch; anchors { fill: parent; margins: 20 } align: Label.Align.Center; wraps: true }
    }
    MainButton {
        id: btnKickoff

        x: hero.half
        y: hero.height - height
        width: match.visible ? (Look.isWide ? 290 : 226) : 330
        height: 80
        kind: "go"
        icon: Look.isWide ? "icons/spinner" : ""
        pulses: true
    }
}
