import QtQuick
import Zyk.Platform
import Zyk.Training
import Zyk.Ui

TrainingCamp_SlideBehaviour {
    id: slide

    component Camp: TrainingCamp {
        readonly property bool isWon: slide.wonCamp === number
        readonly property real each: (frame.width - 2 * Look.gap) / 3

        visible: isWon || slide.wonCamp === 0
        x: isWon ? (frame.width - width) / 2 : (number - 1) * (each + Look.gap)
        y: timerHolder.visible ? 58 : 0
        width: isWon ? 560 : each
        height: frame.height - y
    }

    Waiting {
        id: waiting

        anchors.fill: parent
        hasPlate: true
        picture: "icons/training"

        PageRoom {
            id: room

            SceneItem {
                id: frame

                width: room.width
                height: room.height

                SceneItem {
                    id: timerHolder

                    x: -Look.edge
                    width: 520 + Look.edge
                    height: 46

                    Slant {
                        anchors.fill: parent
                        isLeftStraight: true; colour: Look.reward; low: Qt.darker(Look.reward, 1.15)
                    }
                    Picture { x: Look.edge + 2; y: 4; width: 38; height: 38; sprite: "icons/clock" }
                    Countdown {
                        id: timerCountdowner; x: Look.edge + 50; width: 440; height: 46
                        font: Look.label; color: Look.ink
                    }
                }
                Camp { id: campLeft; number: 1 }
                Camp { id: campMiddle; number: 2 }
                Camp { id: campRight; number: 3 }
            }
        }
    }
}
