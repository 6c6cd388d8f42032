import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

MatchFinalePreparationBehaviour {
    id: finale

    active: false

    component Shirt: MatchPreAnimation_ShirtRotate {
        y: finale.height * 0.4 - height / 2
        width: Math.min(400, finale.width * 0.3)
        height: width
        viewMode: PhotoShootRequester.SHIRT
    }

    DarkGround { anchors.fill: parent }
    Glow { x: -120; width: parent.width * 0.6; height: parent.height; colour: club1.colour; strength: 0.9 }
    Glow {
        x: parent.width * 0.4 + 120; width: parent.width * 0.6; height: parent.height
        colour: club2.colour; strength: 0.9
    }
    Shirt { id: club1tShirtModel; x: finale.width * 0.22 - width / 2; facing: -10 }
    Shirt { id: club2tShirtModel; x: finale.width * 0.78 - width / 2; facing: 10 }
    Scoreboard {
        x: (finale.width - width) / 2
        y: finale.height * 0.4 - height / 2
        width: 360
        height: 190
        rope: finale.height

        Label {
            y: 24; width: parent.width; height: 40
            align: Label.Align.Center; color: Look.quiet; term: "Matches/NextMatch/Kicks off in"
        }
        Countdown {
            id: timerLabel; y: 68; width: parent.width; height: 100
            align: Label.Align.Center; font: Look.face(true, 84)
        }
    }
    OpeningClub { id: club1; x: finale.width / 4 - width / 2 + 10; y: finale.height - 190 }
    OpeningClub { id: club2; x: finale.width * 3 / 4 - width / 2 - 10; y: finale.height - 190; isRight: true }
}
