import QtQuick
import Zyk.Club
import Zyk.Platform
import Zyk.Ui

SponsorContractBehaviour {
    id: contract

    Halo { anchors { fill: parent; margins: -26 } }
    Plate { anchors.fill: parent; radius: 8; color: Look.letter; low: Qt.darker(Look.letter, 1.1) }
    SponsorHead { id: head; width: parent.width; term: "Clubs/Finances/Sponsor agreement" }
    Label {
        id: contractClubName; y: head.height + 22; width: parent.width; height: 34
        align: Label.Align.Center; font: Look.label; color: Look.ink
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: contractClubName.y + 26
        height: 112
        spacing: 12

        Picture { width: 96; height: 96; anchors.verticalCenter: parent.verticalCenter; sprite: "effects/cash" }
        Label {
            id: contractAmountMoneyLabel; width: Math.min(implicitWidth, contract.width - 210); height: 112
            font: Look.face(true, 96); color: Look.ink
        }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: contractClubName.y + 138
        height: 52
        spacing: 10

        Label { id: contractDailyAmountMoneyLabel; height: 52; font: Look.title; color: Look.ink }
        Picture { visible: creditsLabel.text !== ""; width: 48; height: 52; sprite: "effects/credits" }
        Label { id: creditsLabel; height: 52; font: Look.title; color: Look.ink }
    }
    Rectangle { x: 40; y: contract.height - 66; width: 270; height: 3; color: Look.ink }
    Label { x: 40; y: contract.height - 60; height: 30; font: Look.note; color: Look.ink; term: "Misc/Signature" }
    SceneItem {  // the name is written from the left
        id: signature

        x: 40
        y: contract.height - 150
        width: 0
        height: 90
        clip: true

        Picture { width: 270; height: 90; sprite: "sponsors/signature" }
    }
    Stamp { id: stamp; x: contract.width - width - 30; y: contract.height - height - 40; width: 240 }
}
