import QtQuick
import Zyk.FirstSteps
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

CelebrationBehaviour {
    id: celebration

    takesTaps: true
    clubName: banner.words

    Rectangle { anchors.fill: parent; color: Look.ink; opacity: 0.45 }
    Glow {
        anchors.centerIn: parent; width: parent.width * 1.3; height: parent.height * 1.7
        colour: Look.club; strength: 0.95
    }
    GlowRotate {
        x: (parent.width - width) / 2
        y: (parent.height - height) / 2 - 30
        width: parent.width * 1.25
        height: width
        opacity: 0.6
        rotateTime: 64

        Picture { anchors.fill: parent; sprite: "effects/rays" }
    }
    Glow { anchors { centerIn: parent; verticalCenterOffset: -30 } width: 900; height: 900; strength: 0.8 }
    Item {
        id: shirts

        anchors.fill: parent

        Repeater {  // small and far, or large and near, around the middle
            model: 26

            ShirtPicture {
                required property int index
                readonly property real angle: index * 2.39996 + 0.4
                readonly property real far: 0.3 + 0.9 * ((index * 7 + 3) % 26) / 26

                width: 46 + 210 * far * far
                height: width
                turn: Qt.vector3d(0, 0, (index * 83) % 120 - 60)
                localPosition: Qt.point(Math.cos(angle) * celebration.width * 0.56 * far,
                                        Math.sin(angle) * celebration.height * 0.66 * far + 40)
            }
        }
    }
    SceneItem {
        id: effect1

        x: (parent.width - width) / 2
        y: (parent.height - height) / 2
        width: 420
        height: 420

        Picture { anchors.fill: parent; sprite: "effects/flash" }
    }
    PlayerModel {
        id: teamPlayerModelHeld; x: (parent.width - width) / 2; y: parent.height - 140 - height; width: 1100
        height: parent.height - 100
        viewMode: PhotoShootRequester.UPPER_BODY; isCaptain: true
    }
    ConfettiController { id: confetti }
    SceneItem {
        x: (parent.width - width) / 2
        y: parent.height - height - 34
        width: Look.isWide ? 1100 : 960
        height: 176

        NumberAnimation on scale {
            running: celebration.visible; from: 1.5; to: 1; duration: 420; easing.type: Easing.OutBack
        }

        Banner { id: banner; x: 8; y: 6; width: parent.width - 16; height: 112 }
        Slant { x: (parent.width - width) / 2; y: 118; width: 620; height: 58; colour: Look.ink; low: Look.ink }
        Label {
            id: welcome; x: (parent.width - width) / 2; y: 118; width: 570; height: 56
            align: Label.Align.Center; font: Look.heading
        }
    }
}
