import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Ui

LeagueLevelUp_ModalContentBehaviour {
    id: modal

    leagueLevelObj: level
    leagueLevelHeaderLabel: header
    leagueLevelValueLabel: value
    congratsLabel: congrats
    imagesCanvasGroup: stage.rays
    starsCanvasGroup: stars
    closeBtn: closeButton

    CelebrationStage {
        id: stage

        Label { id: header; y: 76; width: parent.width; height: 68; align: Label.Align.Center; font: Look.face(true, 52); isOutlined: true; term: "Tournaments/worldtour_levelup" }
        SceneItem {
            id: stars

            anchors.centerIn: parent
            width: 760
            height: 400

            Repeater {
                model: 6

                Picture {
                    required property int index
                    readonly property bool isRight: index > 2

                    x: isRight ? stars.width - width - (index - 3) * 26 : index * 26
                    y: [250, 120, 10][index % 3]
                    width: [64, 88, 64][index % 3]
                    height: width
                    sprite: "icons/star"
                }
            }
        }
        SceneItem {
            id: level

            anchors.centerIn: parent
            width: 360
            height: 360

            Picture { id: badge; anchors.fill: parent }
            SceneItem {  // the number falls into its place
                id: sparks

                active: false
                x: 180
                y: 298

                SparkBurst { scale: 2.6 }
            }
            Plate { x: (parent.width - width) / 2; y: 246; width: 190; height: 104; radius: 24; color: Look.ink; edge: Look.reward; edgeWidth: 5 }
            Label { id: value; x: 95; y: 250; width: 170; height: 96; align: Label.Align.Center; font: Look.face(true, 72); color: Look.reward }
        }
        Label { id: congrats; x: 80; y: parent.height - 164; width: parent.width - 160; height: 48; align: Label.Align.Center; font: Look.title; isOutlined: true }
        MainButton { id: closeButton; x: (parent.width - width) / 2; y: parent.height - height - 24; width: 320; height: 78; kind: "go"; pulses: true; term: "Misc/Buttons/Awesome" }
    }
}
