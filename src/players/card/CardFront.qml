import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Presentation3d
import Zyk.Ui

// The front: the player steps out of his card. All is measured in units of a card that is 200 wide.
LargeCardFace {
    id: front

    property double tilt: 0
    readonly property real unit: width / 200

    skillDesctiption: quality.words
    rarityLabel: rarityPlate.label
    width: 400
    height: 274 * unit

    Picture {
        x: -10 * front.unit; y: -22 * front.unit; width: 220 * front.unit; height: 310 * front.unit
        sprite: "cards/card" + front.rarity
    }
    CardFoil {
        x: -10 * front.unit; y: -22 * front.unit; width: 220 * front.unit; height: 310 * front.unit
        rarity: front.rarity; tilt: front.tilt
    }
    PlayerModel {
        id: model

        x: (front.width - width) / 2 - front.tilt * 0.8  // he stands before the card
        y: -34 * front.unit
        width: 330 * front.unit  // his arms reach beyond it, too
        height: 221 * front.unit
        viewMode: PhotoShootRequester.UPPER_BODY
        breathes: true
        facing: front.tilt
    }
    Rectangle {
        x: 10 * front.unit
        y: 186 * front.unit
        width: 180 * front.unit
        height: 66 * front.unit
        color: Look.rarityDeeps[front.rarity]

        Rectangle { width: parent.width; height: 4; color: Look.rarities[front.rarity] }
        Label {
            id: guiPlayerFirstNameLabel; x: 8; y: 6 * front.unit; width: parent.width - 16; height: 20 * front.unit
            align: Label.Align.Center; font: Look.heading; color: Look.quiet
        }
        Label {
            id: guiPlayerSurnameLabel; x: 8; y: 24 * front.unit; width: parent.width - 16; height: 32 * front.unit
            align: Label.Align.Center; font: Look.number
        }
    }
    RarityPlate {
        id: rarityPlate; x: (front.width - width) / 2; y: 246 * front.unit; height: 50
        font: Look.heading; rarity: front.rarity
    }

    CircleSkill { id: lowCircle; x: 0; y: 118 * front.unit; width: 46 * front.unit }
    CircleSkill { id: mediumCircle; x: 0; y: 70 * front.unit; width: 46 * front.unit }
    CircleSkill { id: highCircle; x: -8 * front.unit; y: 4 * front.unit; width: 64 * front.unit }
    CircleSkill { id: goalCircle; x: -8 * front.unit; y: 4 * front.unit; width: 64 * front.unit }
    Chip { id: quality; visible: text !== ""; x: 24 * front.unit - width / 2; y: 60 * front.unit; colour: Look.white }

    Plate {
        x: 150 * front.unit; y: 16 * front.unit; width: 40 * front.unit; height: 28 * front.unit
        radius: 6; color: Look.ink
    }
    Picture {
        id: guiPlayerFlag; x: 151.5 * front.unit; y: 17.5 * front.unit; width: 37 * front.unit; height: 25 * front.unit
    }
    Label {
        id: guiPlayerAgeLabel; x: 150 * front.unit; y: 44 * front.unit; width: 40 * front.unit; height: 30 * front.unit
        align: Label.Align.Center; font: Look.title; isOutlined: true
    }
    SceneItem {
        id: retiredPlayerIcon

        x: 196 * front.unit - width
        y: 134 * front.unit
        width: retires.width
        height: 44

        Chip { id: retires; height: 44; colour: Look.white; term: "Players/Retires" }
    }
    SceneItem {
        id: timeOut

        x: 200 * front.unit - width
        y: 160 * front.unit
        width: 62 + timeOutCounter.width
        height: 46

        Plate { anchors.fill: parent; radius: 10; color: Look.white }
        Picture { id: timeOutSprite; x: 10; y: 7; width: 32; height: 32 }
        Label { id: timeOutCounter; x: 50; height: parent.height; font: Look.label; color: Look.ink }
    }
}
