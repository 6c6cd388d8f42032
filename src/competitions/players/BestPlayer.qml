import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

BestPlayerBehaviour {
    id: best

    property bool isFirst: false
    readonly property real head: isFirst ? 0 : 34

    skillDesctiption: quality.words
    rarityLabel: rarityChip.words

    Glow { x: -60; y: -40; width: parent.width + 120; height: parent.height * 0.9; colour: best.colour; strength: 0.8 }
    StandingRoom {
        x: -30
        y: best.head
        width: parent.width + 60
        height: parent.height - (noDataLabel.visible ? 150 : 200) - y
        shown: noDataLabel.visible ? 0.6 : 0.94
        span: noDataLabel.visible ? 0.9 : 0.54

        PlayerModel {
            id: model; anchors.centerIn: parent; width: height * 1.1; height: parent.height
            viewMode: PhotoShootRequester.UPPER_BODY
        }
        UnknownPlayer {
            visible: noDataLabel.visible; anchors.horizontalCenter: parent.horizontalCenter; width: parent.width * 0.7
            sprite: "market/unknown3"
        }
    }
    ButtonClickBehaviour { id: clickBehaviour; width: parent.width; height: parent.height - 142; takesTaps: true }
    Plate { x: 12; y: parent.height - 156; width: parent.width - 24; height: 94; radius: 14; color: Look.ink }
    Label {
        id: whatLabel; x: 32; y: parent.height - (noDataLabel.visible ? 150 : 142)
        width: parent.width - (noDataLabel.visible ? 64 : 190); height: noDataLabel.visible ? 46 : 76
        font: Look.label; color: Look.quiet
    }
    Label {
        id: amountLabel; x: parent.width - width - 32; y: parent.height - 146; height: 80
        font: Look.number; color: best.isFirst ? Look.reward : Look.white
    }
    Label {
        id: noDataLabel; x: 32; y: parent.height - 108; width: parent.width - 64; height: 36
        font: Look.note; color: Look.quiet; term: "Game/Error/NoDataAvailable"
    }
    SceneItem {
        id: figures

        width: parent.width
        height: parent.height

        CircleSkill { id: highCircle; x: 10; y: best.head + 22; width: 64 }
        CircleSkill { id: goalCircle; x: 10; y: best.head + 22; width: 64 }
        CircleSkill { id: mediumCircle; x: 16; y: best.head + 88; width: 52 }
        CircleSkill { id: lowCircle; x: 16; y: best.head + 142; width: 52 }
        Chip { id: quality; visible: text !== ""; x: 10; y: best.head + 200; colour: Look.white }
        Column {
            x: figures.width - width - 8
            y: best.head + 30
            spacing: 4

            SceneItem {
                anchors.right: parent.right
                width: 52
                height: 36

                Plate { anchors.fill: parent; radius: 6; color: Look.ink }
                Picture { id: guiPlayerFlag; anchors { fill: parent; margins: 3 } }
            }
            Label {
                id: guiPlayerAgeLabel; anchors.right: parent.right; height: 36; font: Look.heading; isOutlined: true
            }
        }
        Column {  // long words would cover his face further up
            x: figures.width - width - 8
            y: parent.height - 214 - height
            spacing: 4

            Chip { id: retiredPlayerIcon; anchors.right: parent.right; colour: Look.white; term: "Players/Retires" }
            Chip { id: rarityChip; anchors.right: parent.right; colour: Look.rarities[best.rarity] }
        }
        Slant { y: parent.height - 208; width: parent.width; height: 66; colour: best.colour }
        ShirtPicture { id: shirt; x: 20; y: parent.height - 206; width: 62; height: 62 }
        Label { id: guiPlayerFirstNameLabel; visible: false }
        Label {
            id: guiPlayerSurnameLabel; x: 88; y: parent.height - 206; width: parent.width - 120; height: 36
            font: Look.heading; color: Look.inkOn(best.colour)
        }
        Label {
            id: clubLabel; x: 88; y: parent.height - 174; width: parent.width - 120; height: 28
            font: Look.note; color: Look.inkOn(best.colour)
        }
    }
    MainButton {
        id: buttonShowMore; x: 12; y: parent.height - height; width: parent.width - 24; height: 62
        term: "Misc/Buttons/Show More"
    }
}
