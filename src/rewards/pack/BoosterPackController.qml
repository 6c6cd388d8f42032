import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Rewards
import Zyk.Ui

BoosterPackControllerBehaviour {
    id: pack

    active: false
    width: 660
    height: 660

    SceneItem {
        id: effectsObj

        anchors.fill: parent

        Repeater {
            model: Math.max(0, pack.intensity + 1)

            GlowRotate {
                required property int index

                anchors.centerIn: parent
                width: 620 + index * 90
                height: width
                rotateTime: 14 + index * 3
                rotateTo: index % 2 ? 360 : -360

                Picture {
                    anchors.fill: parent
                    sprite: "effects/rays"; tint: Qt.alpha(Look.rarityLights[Math.min(index, 6)], 0.5)
                }
            }
        }
    }
    Glow { id: glow; anchors.centerIn: parent; width: 520; height: 520; colour: Look.reward; strength: 0.9 }
    SceneItem {
        id: cardPackItems

        anchors.centerIn: parent
        width: 620
        height: 620

        component Half: PrizeModel {
            width: cardPackItems.width; height: cardPackItems.height; thing: PrizeModel.Thing.CardPack
        }

        Half { id: lowerHalf }
        Half { id: upperHalf }
    }
    SceneItem {
        id: sparkles

        anchors.centerIn: parent
        width: 300
        height: 420
        opacity: 0

        Picture { x: -50; y: 30; width: 130; height: 130; sprite: "effects/spark" }
        Picture { x: 230; y: -20; width: 170; height: 170; sprite: "effects/spark" }
        Picture { x: -20; y: 270; width: 150; height: 150; sprite: "effects/spark" }
        Picture { x: 210; y: 250; width: 120; height: 120; sprite: "effects/spark" }
    }
    component Pieces: ParticleSystem {
        anchors.centerIn: parent
        width: 260
        height: 360
        lifeTime: 1.4
        spread: 360
        speed: 1700
        drag: 2
        gravity: 900
    }

    Pieces {
        id: foil
        sprites: ["effects/shrapnel1", "effects/shrapnel3", "effects/shrapnel4", "effects/shrapnel6"]; burst: 40
        pieceSize: 60
    }
    Pieces { id: gold; sprites: ["effects/shrapnel2", "effects/shrapnel5"]; burst: 20; pieceSize: 50 }
    Picture { id: flashEffect_01; anchors.centerIn: parent; width: 200; height: 200; sprite: "effects/flash" }
}
