import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Ui

ContractSideBehaviour {
    id: side

    development: development.words
    experience: experience.words
    value: value.amount
    wage: wage.amount

    component Sum: SceneItem {
        property alias term: what.term
        property alias sprite: coin.sprite
        property alias font: amount.font
        readonly property alias amount: amount

        height: 180

        Plate { anchors.fill: parent; radius: 14; color: Look.night }
        Label { id: what; x: 20; y: 16; width: parent.width - 40; height: 28; font: Look.note; color: Look.quiet }
        Picture { id: coin; x: 16; y: 78; width: 64; height: 64 }
        Label { id: amount; x: 90; y: 76; width: parent.width - 106; height: 66; font: Look.title }
    }

    Label { id: title; width: side.width - development.width - Look.gap; height: 56; font: Look.title }
    Chip { id: development; x: side.width - width; y: 7; height: 42; colour: Look.white }
    Label { y: 66; height: 30; font: Look.note; color: Look.quiet; term: "Players/Info/Development" }
    Progress { id: experience; y: 98; width: side.width; height: 48; share: side.experienceShare; colour: Look.plain }
    Sum {
        id: value; y: 166; width: side.width * 0.56
        term: "Players/Order/Value"; sprite: "text/04"; font: Look.face(true, 52)
    }
    Sum {
        id: wage; x: value.width + Look.gap; y: 166; width: side.width - x
        term: "Clubs/Finances/Wage per day"; sprite: "text/03"
    }
    Label { id: playerId; x: side.width - width; y: 66; height: 30; font: Look.note; color: Look.quiet }
    DealCorner { id: deal; x: side.width - width; y: side.height - height }
}
