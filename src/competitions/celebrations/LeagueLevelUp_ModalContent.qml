import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueLevelUp_ModalContentBehaviour {
    id: modal

    confettiHolder: stage.confetti
    imagesCanvasGroup: stage.rays

    CelebrationStage {
        id: stage

        Label {
            id: leagueLevelHeaderLabel; y: 16; width: parent.width; height: 60
            align: Label.Align.Center; font: Look.face(true, 48); isOutlined: true
            term: "Tournaments/worldtour_levelup"
        }
        Item {  // larger where there is more room above
            id: scene

            x: (parent.width - width) / 2
            y: banner.y - height
            width: 1280
            height: 444
            scale: Math.min((banner.y - 76) / height, 1.4)
            transformOrigin: Item.Bottom

            Item {
                width: parent.width
                height: parent.height
                clip: true

                TeamFigures {
                    id: team; x: (parent.width - width) / 2; y: parent.height - 290; width: height; height: 430
                    isWhole: true; apart: 0.72; turn: 0
                }
            }
            SceneItem {
                id: starsCanvasGroup

                x: (parent.width - width) / 2
                width: 560
                height: 230

                Repeater {
                    model: 6

                    Picture {
                        required property int index
                        readonly property bool isRight: index > 2

                        x: isRight ? starsCanvasGroup.width - width - (index - 3) * 34 : index * 34
                        y: [150, 66, 0][index % 3]
                        width: [44, 64, 48][index % 3]
                        height: width
                        sprite: "icons/star"
                    }
                }
            }
            SceneItem {  // between the captain's hands
                id: leagueLevelObj

                x: (parent.width - width) / 2
                y: 12
                width: 216
                height: 216

                Picture { id: badge; anchors.fill: parent }
                SceneItem {  // the number falls into its place
                    id: sparks

                    active: false
                    x: 108
                    y: 178

                    SparkBurst { scale: 2.6 }
                }
                Plate {
                    x: (parent.width - width) / 2; y: 150; width: 116; height: 62
                    radius: 16; color: Look.ink; edge: Look.reward; edgeWidth: 4
                }
                Label {
                    id: leagueLevelValueLabel; x: 53; y: 152; width: 110; height: 58
                    align: Label.Align.Center; font: Look.face(true, 46); color: Look.reward
                }
            }
        }
        Slant { id: banner; x: -20; y: parent.height - 200; width: parent.width + 40; height: 76 }
        Label {
            id: congratsLabel; x: 80; y: banner.y; width: parent.width - 160; height: banner.height
            align: Label.Align.Center; font: Look.title; color: Look.clubInk
        }
        MainButton {
            id: closeBtn; x: (parent.width - width) / 2; y: parent.height - height - 24; width: 320; height: 78
            kind: "go"; pulses: true; term: "Misc/Buttons/Awesome"
        }
    }
}
