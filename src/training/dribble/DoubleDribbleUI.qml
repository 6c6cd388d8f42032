import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

DoubleDribbleUIBehaviour {
    id: game

    winner: endOverlay.winner
    resultText: endOverlay.resultText
    bonusText: endOverlay.bonusText
    retryBtn: endOverlay.retryBtn
    proceedBtn: endOverlay.proceedBtn
    takesTaps: true

    Rectangle { anchors.fill: parent; color: Look.night }
    DribblePitch { id: pitch; x: -20; y: -20; width: game.width + 40; height: game.height + 40; fit: Picture.Fit.Cover }
    ParticleSystem {
        id: grass

        sprites: ["effects/shrapnel1", "effects/shrapnel2", "effects/shrapnel4"]
        startColor: Qt.darker(Look.grass, 2.2)
        burst: 30
        duration: 0.1
        lifeTime: 0.9
        spread: 150
        speed: 900
        gravity: 1500
        pieceSize: 34
    }
    SceneItem {
        id: impactFlash; width: game.width; height: game.height
        Rectangle { anchors.fill: parent; color: Look.danger }
    }
    SceneItem {
        id: gameMenu

        width: game.width
        height: game.height

        Rectangle {
            width: parent.width
            height: 130
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.alpha(Look.ink, 0.9) }
                GradientStop { position: 1; color: Qt.alpha(Look.ink, 0) }
            }
        }
        DribbleWay {
            x: (parent.width - width) / 2; y: 30; width: Look.isWide ? 720 : 520
            way: game.way; defenders: game.defendersAt
        }
        PulseMeter { x: Look.edge; y: 126; height: parent.height - 330; pulse: game.pulse }
        Plate { x: Look.edge; y: 26; width: 150; height: 88; radius: 18; color: Look.ink }
        Label {
            id: scoreCountText; x: Look.edge; y: 26; width: 150; height: 88
            align: Label.Align.Center; font: Look.number; color: game.pulse > 0.5 ? Look.reward : Look.white
        }
        PriceButton {
            id: payToWinBtn; x: parent.width - width - Look.edge; y: 18; width: 210; height: 62
            kind: "quiet"; term: "Players/Training/MiniGame/Skip"
        }
        DodgeSign { side: -1; isWanted: game.dodgeTo < 0; x: Look.edge + 10; y: parent.height - height - 16 }
        DodgeSign {
            side: 1; isWanted: game.dodgeTo > 0; x: parent.width - width - Look.edge - 10
            y: parent.height - height - 16
        }
        SceneItem {
            id: lesson

            x: (parent.width - width) / 2
            y: parent.height - height - 12
            width: 560
            height: 112

            Panel { anchors.fill: parent }
            Picture {
                x: 16
                y: 8
                width: 96
                height: 96
                sprite: "icons/handPointer"

                SequentialAnimation on scale {
                    running: lesson.visible
                    loops: Animation.Infinite

                    NumberAnimation { to: 0.82; duration: 130 }
                    NumberAnimation { to: 1; duration: 130 }
                }
            }
            Label {
                id: lessonText; x: 130; y: 6; width: parent.width - 150; height: 100; wraps: true; font: Look.heading
            }
        }
        SceneItem {
            id: praise

            x: (parent.width - width) / 2
            y: parent.height - height - 26  // behind him: in front of him come the next ones
            width: 520
            height: 90
            rotation: -3

            Slant { anchors.fill: parent; colour: Look.reward; low: Qt.darker(Look.reward, 1.15) }
            Label {
                id: praiseText; anchors { fill: parent; leftMargin: 40; rightMargin: 40 }
                align: Label.Align.Center; font: Look.face(true, 50); color: Look.ink
            }
        }
    }
    DribbleEnd { id: endOverlay; isPrize: game.hasBonus; width: game.width; height: game.height }
}
