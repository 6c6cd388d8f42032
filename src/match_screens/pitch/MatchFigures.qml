import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

MatchFiguresBehaviour {
    id: figures

    readonly property real horizon: height * 0.58  // where the grass begins

    component Shadow: Glow {
        required property Item of
        required property int place  // among the figures
        readonly property bool shines: figures.shines[place].valid

        visible: of.visible
        x: of.x + of.width / 2 - width / 2
        y: of.y + of.height * 0.94 - height / 2
        width: of.height * (shines ? 1.1 : 0.5)
        height: of.height * (shines ? 0.34 : 0.12)
        colour: shines ? figures.shines[place] : Look.ink
        strength: shines ? 1 : 0.9
    }
    component Figure: PlayerModel { active: false; width: height; viewMode: PhotoShootRequester.FULL }

    MatchGoal {
        visible: attacker.visible; x: (figures.width - width) / 2; y: figures.horizon - height + 30; width: 500
        height: 170
    }
    Shadow { of: keeper; place: 3 }
    Figure { id: keeper; x: (figures.width - width) / 2 - 60; y: figures.horizon + 36 - height; height: 150 }
    Shadow { of: mate; place: 1 }
    Figure { id: mate; x: figures.width * 0.27 - width / 2; y: figures.horizon + 86 - height; height: 230; facing: -30 }
    Shadow { of: defender; place: 2 }
    Figure {
        id: defender; x: figures.width * 0.75 - width / 2; y: figures.horizon + 110 - height; height: 260; facing: 30
    }
    Shadow { of: attacker; place: 0 }
    Figure {
        id: attacker; x: figures.width * 0.53 - width / 2; y: figures.horizon + 176 - height; height: 370; facing: 15
    }
}
