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

        visible: of.visible
        x: of.x + of.width / 2 - width / 2
        y: of.y + of.height * 0.94 - height / 2
        width: of.height * 0.5
        height: of.height * 0.12
        colour: Look.ink
        strength: 0.9
    }
    component Figure: PlayerModel { active: false; width: height; viewMode: PhotoShootRequester.FULL }

    MatchGoal { visible: attacker.visible; x: (figures.width - width) / 2; y: figures.horizon - height + 30; width: 500; height: 170 }
    Shadow { of: keeper }
    Figure { id: keeper; x: (figures.width - width) / 2 - 60; y: figures.horizon + 36 - height; height: 150 }
    Shadow { of: mate }
    Figure { id: mate; x: figures.width * 0.27 - width / 2; y: figures.horizon + 86 - height; height: 230; facing: -30 }
    Shadow { of: defender }
    Figure { id: defender; x: figures.width * 0.75 - width / 2; y: figures.horizon + 110 - height; height: 260; facing: 30 }
    Shadow { of: attacker }
    Figure { id: attacker; x: figures.width * 0.53 - width / 2; y: figures.horizon + 176 - height; height: 370; facing: 15 }
}
