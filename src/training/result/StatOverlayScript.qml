import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

StatOverlayScriptBehaviour {
    id: result

    readonly property real spread: Look.isWide ? 380 : 312
    readonly property real size: Math.min(1.34, height / 560)  // of the best card

    bonusLabel: bonus.words
    takesTaps: true

    Picture { anchors.fill: parent; sprite: "backgrounds/BG_Stadium_Lit"; fit: Picture.Fit.Cover }
    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.45 }
    SceneItem {
        id: movementHolder

        width: result.width
        height: result.height

        Glow { x: result.width / 2 - 520; y: 20; width: 1040; height: 800; colour: Look.reward; strength: 0.42 }
        GlowRotate {
            x: result.width / 2 - 520
            y: -130
            width: 1040
            height: 1040
            opacity: 0.5
            rotateTime: 60

            Picture { anchors.fill: parent; sprite: "effects/rays" }
        }
        SceneItem {
            id: totalGroup

            x: (result.width - width) / 2
            y: 12
            width: 640
            height: 140

            Label {
                width: parent.width; height: 40
                align: Label.Align.Center; font: Look.heading; isOutlined: true; term: "Players/Training/Team trained"
            }
            Label {
                id: totalLabel; y: 30; width: parent.width; height: 112
                align: Label.Align.Center; font: Look.face(true, 96); isOutlined: true
            }
        }
        Chip {
            id: bonus

            x: result.width / 2 + 236
            y: 66
            height: 56
            colour: Look.reward
            icon: "icons/ball"
            rotation: 4
            words.font: Look.heading
        }
        TrainingStar {
            id: second; x: result.width / 2 - result.spread - width / 2; y: result.height * 0.6 - height / 2
            scale: result.size * 0.84
        }
        TrainingStar { id: third; x: result.width / 2 + result.spread - width / 2; y: second.y; scale: second.scale }
        TrainingStar {
            id: best; x: (result.width - width) / 2; y: result.height * 0.575 - height / 2; scale: result.size
        }
    }
    MainButton {
        id: proceedButton

        x: result.width - width - Look.edge
        y: result.height - height - 16
        width: 204
        height: 78
        kind: "go"
        pulses: true
        term: "Misc/Buttons/Continue"
    }
}
