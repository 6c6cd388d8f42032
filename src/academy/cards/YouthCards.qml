import QtQuick
import Zyk.Academy
import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

YouthCardsBehaviour {
    id: brought

    readonly property real stripWidth: 208
    readonly property real step: Look.isWide ? 390 : 326

    active: false
    anchors.fill: parent
    takesTaps: true

    RewardStage { anchors.fill: parent }
    RarityYouth { id: rarityHolder; y: (parent.height - height) / 2 + 40 }
    Item {
        id: playerCardsHolder

        x: brought.stripWidth + (brought.width - brought.stripWidth) / 2
        y: (brought.height - 370) / 2 - 26

        Repeater {
            model: 3

            YouthCard {
                required property int index; x: (index - 1) * brought.step - width / 2
                light: index === 2 ? Look.reward : Look.white
            }
        }
    }
    BoosterPackController {
        id: boosterPackEffect; x: playerCardsHolder.x - width / 2; y: playerCardsHolder.y + 185 - height / 2
    }
    MainButton {
        id: buttonContinue; x: playerCardsHolder.x - width / 2; y: parent.height - height - 20; width: 320; height: 80
        kind: "go"; pulses: true
    }
    SceneItem { id: confettiHolder; anchors.fill: parent; blocksTaps: false }
}
