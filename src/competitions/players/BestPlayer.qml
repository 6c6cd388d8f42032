import QtQuick
import Zyk.Competitions
import Zyk.Platform
import Zyk.Presentation3d
import Zyk.Ui

BestPlayerBehaviour {
    id: best

    property bool isFirst: false
    readonly property real head: isFirst ? 0 : 34

    guiPlayerFirstNameLabel: firstName
    guiPlayerSurnameLabel: surname
    guiPlayerAgeLabel: age
    guiPlayerFlag: flag
    highCircle: high
    mediumCircle: medium
    lowCircle: low
    goalCircle: goal
    retiredPlayerIcon: retired
    skillDesctiption: quality.words
    rarityLabel: rarityChip.words
    clubLabel: club
    whatLabel: what
    amountLabel: amount
    noDataLabel: noData

    Glow { x: -60; y: -40; width: parent.width + 120; height: parent.height * 0.9; colour: best.colour; strength: 0.8 }
    StandingRoom {
        x: -30
        y: best.head
        width: parent.width + 60
        height: parent.height - (noData.visible ? 150 : 200) - y
        shown: noData.visible ? 0.6 : 0.94
        span: noData.visible ? 0.9 : 0.54

        PlayerModel { id: model; anchors.centerIn: parent; width: height * 1.1; height: parent.height; viewMode: PhotoShootRequester.UPPER_BODY }
        UnknownPlayer { visible: noData.visible; anchors.horizontalCenter: parent.horizontalCenter; width: parent.width * 0.7; sprite: "market/unknown3" }
    }
    ButtonClickBehaviour { id: clickBehaviour; width: parent.width; height: parent.height - 142; takesTaps: true }
    Plate { x: 12; y: parent.height - 156; width: parent.width - 24; height: 94; radius: 14; color: Look.ink }
    Label { id: what; x: 32; y: parent.height - (noData.visible ? 150 : 142); width: parent.width - (noData.visible ? 64 : 190); height: noData.visible ? 46 : 76; font: Look.label; color: Look.quiet }
    Label { id: amount; x: parent.width - width - 32; y: parent.height - 146; height: 80; font: Look.number; color: best.isFirst ? Look.reward : Look.white }
    Label { id: noData; x: 32; y: parent.height - 108; width: parent.width - 64; height: 36; font: Look.note; color: Look.quiet; term: "Game/Error/NoDataAvailable" }
    SceneItem {
        id: figures

        width: parent.width
        height: parent.height

        CircleSkill { id: high; x: 10; y: best.head + 22; width: 64 }
        CircleSkill { id: goal; x: 10; y: best.head + 22; width: 64 }
        CircleSkill { id: medium; x: 16; y: best.head + 88; width: 52 }
        CircleSkill { id: low; x: 16; y: best.head + 142; width: 52 }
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
                Picture { id: flag; anchors { fill: parent; margins: 3 } }
            }
            Label { id: age; anchors.right: parent.right; height: 36; font: Look.heading; isOutlined: true }
        }
        Column {  // long words would cover his face further up
            x: figures.width - width - 8
            y: parent.height - 214 - height
            spacing: 4

            Chip { id: retired; anchors.right: parent.right; colour: Look.white; term: "Players/Retires" }
            Chip { id: rarityChip; anchors.right: parent.right; colour: Look.rarities[best.rarity] }
        }
        Slant { y: parent.height - 208; width: parent.width; height: 66; colour: best.colour }
        ShirtPicture { id: shirt; x: 20; y: parent.height - 206; width: 62; height: 62 }
        Label { id: firstName; visible: false }
        Label { id: surname; x: 88; y: parent.height - 206; width: parent.width - 120; height: 36; font: Look.heading; color: Look.inkOn(best.colour) }
        Label { id: club; x: 88; y: parent.height - 174; width: parent.width - 120; height: 28; font: Look.note; color: Look.inkOn(best.colour) }
    }
    MainButton { id: buttonShowMore; x: 12; y: parent.height - height; width: parent.width - 24; height: 62; term: "Misc/Buttons/Show More" }
}
