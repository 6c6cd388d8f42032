import QtQuick
import Zyk.Platform
import Zyk.Rewards

RarityYouthBehaviour {
    width: 208
    height: 426

    SceneItem {
        id: cells

        anchors.fill: parent

        Repeater {
            model: 7

            YouthRarityCell { required property int index; y: index * 62; rarity: 6 - index }
        }
    }
}
