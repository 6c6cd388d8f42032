import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

KnockOutTieViewBehaviour {
    id: tie

    readonly property real gap: 44  // between two rounds
    readonly property color line: isOwnWay ? Look.reward : Look.rim
    readonly property real thick: isOwnWay ? 8 : 5

    z: isOwnWay ? 1 : 0

    component Line: Rectangle { visible: !tie.isFinal; color: tie.line; radius: tie.thick / 2 }

    Line {
        x: panel.width - 4; y: (tie.height - tie.thick) / 2; width: tie.gap / 2 + 4 + tie.thick / 2; height: tie.thick
    }
    Line {
        x: panel.width + (tie.gap - tie.thick) / 2; y: tie.height / 2 + Math.min(0, tie.reach) - tie.thick / 2
        width: tie.thick; height: Math.abs(tie.reach) + tie.thick
    }
    Line {
        x: panel.width + (tie.gap - tie.thick) / 2; y: (tie.height - tie.thick) / 2 + tie.reach
        width: (tie.gap + tie.thick) / 2; height: tie.thick
    }

    Glow { visible: tie.isFinal; y: -210; width: panel.width; height: 320; colour: Look.reward; strength: 0.7 }
    PrizeModel {
        id: trophy; x: (panel.width - width) / 2; y: 16 - height; width: 230; height: 230
        facing: Qt.vector3d(0, -12, 0)
    }
    Glow { visible: tie.isNext; anchors { fill: panel; margins: -70 } colour: Look.reward; strength: 0.7 }
    Panel {
        id: panel

        y: 5
        width: tie.width - tie.gap
        height: tie.height - 10
        inset: 5
        isPrize: tie.isNext

        KnockOutSide { id: home; width: parent.width; height: (parent.height - 2) / 2 }
        KnockOutSide { id: away; y: height + 2; width: parent.width; height: home.height }
    }
}
