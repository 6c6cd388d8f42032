import QtQuick
import Zyk.Platform
import Zyk.Ui

// A rarity, as an empty card.
ChoiceButtonBehaviour {
    id: choice

    property int rarity: 0
    property alias text: labelText.text

    width: 149
    height: 236

    SceneItem {
        id: buttonGraphics

        width: choice.width
        height: choice.height

        Glow { visible: choice.isChosen; anchors { fill: parent; margins: -46 } strength: 0.9 }
        Picture { x: 3; width: parent.width - 6; height: 202; sprite: "cards/card" + choice.rarity }
        Picture { x: (parent.width - width) / 2; y: 50; width: 92; height: 92; sprite: "icons/squad" }
        Plate {
            y: 188; width: parent.width; height: 44
            radius: 12; color: choice.isChosen ? Look.white : Look.rarities[choice.rarity]
        }
        Label {
            id: labelText; x: 6; y: 188; width: parent.width - 12; height: 44
            align: Label.Align.Center; font: Look.label; color: Look.ink
        }
    }
}
