import QtQuick
import Zyk.MatchScreens
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

MatchEffectAnimatedPlayerCardBehaviour {
    id: card

    width: 260
    height: 350

    Halo { anchors { fill: parent; margins: -26 } }
    Rectangle { anchors.fill: parent; radius: 22; color: Look.rarities[card.rarity] }
    Rectangle {
        anchors { fill: parent; margins: 7 }
        radius: 17
        gradient: Gradient {
            GradientStop { position: 0; color: Look.rarityLights[card.rarity] }
            GradientStop { position: 1; color: Look.rarityDeeps[card.rarity] }
        }
    }
    PlayerModel {
        id: playerModel

        x: (card.width - width) / 2
        y: 10
        width: 340
        height: 282
        viewMode: PhotoShootRequester.UPPER_BODY
    }
    Rectangle { x: 7; y: 290; width: parent.width - 14; height: 53; radius: 17; color: Look.rarityDeeps[card.rarity] }
    Label { id: guiPlayerSurnameLabel; x: 18; y: 292; width: parent.width - 36; height: 48; align: Label.Align.Center; font: Look.heading }
    Picture { id: subArrow; x: card.width - 62; y: -30; width: 92; height: 92 }
}
