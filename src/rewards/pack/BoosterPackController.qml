import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Rewards
import Zyk.Ui

BoosterPackControllerBehaviour {
    id: pack

    flashEffect_01: flash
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

                Picture { anchors.fill: parent; sprite: "effects/rays"; tint: Qt.alpha(Look.rarityLights[Math.min(index, 6)], 0.5) }
            }
        }
    }
    Glow { id: glow; anchors.centerIn: parent; width: 520; height: 520; colour: Look.reward; strength: 0.9 }
    PrizeModel { id: cardPackItems; anchors.centerIn: parent; width: 620; height: 620; thing: PrizeModel.Thing.CardPack }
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
    Picture { id: flash; anchors.centerIn: parent; width: 200; height: 200; scale: 0; sprite: "effects/flash" }
}
