import QtQuick
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Rewards
import Zyk.Ui

RewardChestBehaviour {
    id: chest

    active: false
    width: 300
    height: 300
    takesTaps: true

    Glow { x: -70; y: 170; width: 440; height: 150; colour: Look.reward; strength: 0.8 }
    PrizeModel {
        id: model; x: -50; y: -50; width: 400; height: 400; thing: PrizeModel.Thing.Chest; facing: Qt.vector3d(0, 18, 0)
    }
}
