import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Training
import Zyk.Ui

ChosenPlayerBehaviour {
    id: hero

    readonly property int bar: buttonFocus.visible ? 37 : 46  // his face stays in sight
    readonly property bool isAsked: buttonUpgrade.asksAgain || upgradeHomeGrown.asksAgain

    Glow { x: -Look.edge - 80; y: -60; width: parent.width + 240; height: 560; colour: Look.club; strength: 0.8 }
    Rectangle {  // else a training dummy looks out above his name on tablets
        x: -Look.edge
        y: plate.y - 110
        width: hero.parent.width + 2 * Look.edge
        height: hero.height - y + 2 * Look.edge
        gradient: Gradient {
            GradientStop { position: 0; color: "transparent" }
            GradientStop { position: 0.12; color: Look.ink }
        }
    }
    Glow {
        x: hero.width * 0.66 - width / 2; y: plate.y * 0.64 - height / 2; width: 800
        height: Math.max(520, plate.y * 1.8)
        colour: Look.danger; strength: 1; opacity: 1 - skills.opacity
    }
    Item {  // he stands behind his name
        x: -Look.edge
        y: -Look.gap
        width: hero.width + Look.edge
        height: plate.y - y + 10
        clip: true

        PlayerModel {
            id: model; x: hero.width * 0.66 + Look.edge - width / 2; y: 4; width: height
            height: Math.max(360, parent.height * 1.3)
            viewMode: PhotoShootRequester.UPPER_BODY
        }
    }
    ParticleSystem {
        id: burst

        x: hero.width * 0.66
        y: plate.y - 120
        sprites: ["effects/spark", "effects/trainingTi"]
        burst: 26
        duration: 0.1
        lifeTime: 1.2
        spread: 360
        speed: 760
        gravity: 420
        pieceSize: 44
        tumbles: false
    }
    Slant {
        id: plate; x: -Look.edge; y: panel.y - 70; width: hero.width + Look.edge - 4; height: 84
        isLeftStraight: true; lean: 22
    }
    Label {
        id: playerNameText; x: 2; y: plate.y; width: qualities.x - 8; height: 46; font: Look.title; color: Look.clubInk
    }
    Label {
        id: playerType; x: 2; y: plate.y + 42; width: qualities.x - x; height: 26; font: Look.note; color: Look.clubInk
    }
    TrainedQualities { id: qualities; x: hero.width - width - 20; y: plate.y + 4; between: 62 }
    Panel {
        id: panel

        y: buttonUpgrade.y - height - Look.gap
        width: hero.width
        height: 5 * hero.bar + 22 + (buttonFocus.visible ? buttonFocus.height + 8 : 0)
        inset: 12

        Grid {
            id: skills

            columns: 2
            rows: 5
            flow: Grid.TopToBottom
            columnSpacing: 8
            rowSpacing: 4
            opacity: hero.isAsked ? 0 : 1

            Behavior on opacity { NumberAnimation { duration: Look.calm } }

            Repeater {
                model: 10

                SkillLine { width: (hero.width - 32) / 2; height: hero.bar - 4 }
            }
        }
        Column {
            anchors.centerIn: skills
            spacing: 8
            opacity: 1 - skills.opacity

            Picture { anchors.horizontalCenter: parent.horizontalCenter; width: 96; height: 96; sprite: "icons/training" }
            Label {
                width: skills.width; height: 46
                align: Label.Align.Center; font: Look.title; term: "Players/Training/PersonalTraining"
            }
        }
        MainButton { id: buttonFocus; y: 5 * hero.bar + 4; width: parent.width; height: 50; kind: "quiet" }
    }
    PriceButton {
        id: buttonUpgrade; y: hero.height - height
        width: upgradeHomeGrown.visible ? hero.width - upgradeHomeGrown.width - Look.gap : hero.width; height: 80
        isStacked: upgradeHomeGrown.visible
    }
    PriceButton {
        id: upgradeHomeGrown; x: hero.width - width; y: buttonUpgrade.y; width: 230; height: 80
        kind: "reward"; isStacked: true
    }
    Label {
        id: oldPriceLabel

        x: buttonUpgrade.x + 8
        y: buttonUpgrade.y
        width: 76
        height: buttonUpgrade.height - 6
        align: Label.Align.Center
        font: Look.label
        color: Look.ink
        opacity: 0.75

        Plate {
            x: 6; y: parent.height / 2 - 1; width: parent.width - 12; height: 3
            radius: 1; color: Look.danger; rotation: -14
        }
    }
}
