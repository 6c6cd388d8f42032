import QtQuick
import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

// Fills the modal; the card stands in its middle, the strip of rarities at its side.
CardRevealBehaviour {
    id: reveal

    readonly property color light: rarity < 0 ? Look.reward : Look.rarityLights[rarity]

    anchors.fill: parent

    SceneItem {
        id: cardGlows

        active: false
        anchors.centerIn: cardHolder
        width: 900
        height: 900

        component Rays: GlowRotate {
            property alias tint: rays.tint

            anchors.fill: parent
            rotateTime: 64

            Picture { id: rays; anchors.fill: parent; sprite: "effects/rays" }
        }

        Rays { rotateTo: -720; tint: Qt.alpha(reveal.light, 0.7) }
        Rays { rotateTo: 720; tint: Qt.alpha(Look.white, 0.3) }
        Glow { anchors.centerIn: parent; width: 700; height: 700; colour: reveal.light }
    }
    SceneItem {
        id: cardHolder; x: (reveal.width - width) / 2; y: (reveal.height - height) / 2 - 14; width: 330; height: 452
    }
    ButtonClickBehaviour {
        id: cardBackside

        active: false
        anchors.centerIn: cardHolder
        width: 330
        height: 457
        takesTaps: true

        Picture { anchors.fill: parent; sprite: "cards/back" }
    }
    SceneItem {  // the moment in which it shows its face
        id: turned

        active: false
        anchors.centerIn: cardHolder
        width: 480
        height: 660

        SparkBurst { anchors.centerIn: parent; scale: 3.4 }
        FlashEffect { anchors.fill: parent; Glow { anchors.fill: parent; colour: Look.white } }
    }
    BoosterPackController { id: boosterPackObj; anchors.centerIn: cardHolder }
    RarityYouth { id: rarityHolder; y: (reveal.height - height) / 2 + 20; opacity: 0 }
}
