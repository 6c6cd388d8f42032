import QtQuick
import Zyk.Platform
import Zyk.Rewards
import Zyk.Ui

YouthRarityCellBehaviour {
    id: cell

    property int rarity: 0
    readonly property color colour: Look.rarities[rarity]

    width: 208
    height: 54

    Slant { anchors.fill: parent; isLeftStraight: true; lean: 14; colour: Look.night; low: Look.night }
    SceneItem {
        id: buttonGraphics

        anchors.fill: parent
        opacity: 0

        Glow {
            x: -60; y: -50; width: cell.width + 120; height: cell.height + 100
            colour: Look.rarityLights[cell.rarity]; strength: 0.9
        }
        Slant {
            anchors.fill: parent; isLeftStraight: true; lean: 14; colour: cell.colour; low: Qt.darker(cell.colour, 1.25)
        }
    }
    Label {
        x: 14
        width: 136
        height: cell.height
        font: Look.tag
        color: cell.isLit ? Look.ink : Look.quiet
        term: "Players/Rarity/" +
            ["Common", "Uncommon", "Rare", "SuperRare", "Epic", "Legendary", "Mythical"][cell.rarity]
    }
    Rectangle {
        visible: cell.isLit
        anchors { right: parent.right; rightMargin: 22; verticalCenter: parent.verticalCenter }
        width: 38
        height: 38
        radius: 19
        color: Look.ink

        Label { id: count; anchors.fill: parent; align: Label.Align.Center; font: Look.label; color: cell.colour }
    }
    SwooshConfirmation {
        id: theSwoosh

        active: false
        width: 120
        height: cell.height

        Picture { anchors.fill: parent; sprite: "effects/glow"; fit: Picture.Fit.Stretch }
    }
}
