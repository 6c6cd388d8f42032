import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Presentation3d
import Zyk.Ui

// The player beside what there is to read about him.
LargeCardFace {
    id: person

    readonly property color colour: Look.rarities[rarity]
    readonly property real column: 316

    skillDesctiption: quality.words
    showsMonths: true

    Plate {
        width: person.column; height: person.height
        radius: 14; color: Qt.darker(person.colour, 1.12); low: Look.rarityDeeps[person.rarity]
    }
    Glow {
        x: -40; y: -40; width: person.column + 80; height: 480; colour: Look.rarityLights[person.rarity]; strength: 0.5
    }
    Item {
        width: person.column
        height: person.height - 116
        clip: true

        Picture { x: -142; y: -90; width: 600; height: 600; sprite: "effects/rays"; opacity: 0.6 }
    }
    PlayerModel {
        id: model; y: person.height - 116 - height; width: person.column; height: 500
        viewMode: PhotoShootRequester.UPPER_BODY; breathes: true
    }
    Plate { y: person.height - 116; width: person.column; height: 116; radius: 14; color: Look.ink }
    Rectangle { y: person.height - 116; width: person.column; height: 20; color: Look.ink }
    Rectangle { y: person.height - 116; width: person.column; height: 4; color: person.colour }
    SceneItem {
        id: plate

        y: person.height - 116
        width: person.column
        height: 116

        Label { id: guiPlayerFirstNameLabel; x: 14; y: 10; width: 220; height: 28; font: Look.body; color: Look.quiet }
        Label { id: guiPlayerSurnameLabel; x: 14; y: 36; width: 220; height: 44; font: Look.title }
        Label { id: rarityLabel; x: 14; y: 82; width: 170; height: 26; font: Look.tag; color: person.colour }
        Picture { id: guiPlayerFlag; x: plate.width - 66; y: 16; width: 52; height: 38 }
        Label { id: guiPlayerAgeLabel; x: plate.width - width - 14; y: 76; height: 32; font: Look.label }
    }
    Row {
        x: person.column + Look.inset
        y: 10
        height: 80
        spacing: 10

        CircleSkill { id: highCircle; width: 80; Gain { x: parent.width - 24; y: -6; value: person.gains[0] } }
        CircleSkill { id: goalCircle; width: 80; Gain { x: parent.width - 24; y: -6; value: person.gains[3] } }
        CircleSkill { id: mediumCircle; y: 7; width: 66; Gain { x: parent.width - 24; y: -6; value: person.gains[1] } }
        CircleSkill { id: lowCircle; y: 7; width: 66; Gain { x: parent.width - 24; y: -6; value: person.gains[2] } }
        Chip { id: quality; visible: text !== ""; y: 23; colour: Look.white }
    }
    SceneItem {
        id: retiredPlayerIcon

        x: 12
        y: 12
        width: retires.width
        height: 38

        Chip { id: retires; height: 38; colour: Look.white; term: "Players/Retires" }
    }
    SceneItem {
        id: timeOut

        x: 12
        y: person.height - 170
        width: 62 + timeOutCounter.width
        height: 46

        Plate { anchors.fill: parent; radius: 10; color: Look.white }
        Picture { id: timeOutSprite; x: 10; y: 7; width: 32; height: 32 }
        Label { id: timeOutCounter; x: 50; height: parent.height; font: Look.label; color: Look.ink }
    }
}
