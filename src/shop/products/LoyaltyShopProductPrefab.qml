import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// Now, and day by day, makes so much in all.
LoyaltyShopProductPrefabBehaviour {
    id: pack

    readonly property real each: Math.min(200, (width - 150) / 3)

    component Share: Item {
        id: share

        property alias icon: picture.sprite
        property alias amount: amount.text
        property alias term: words.term
        property alias note: note.text
        property real size: 120

        width: pack.each
        height: 260

        Picture {
            id: picture; x: (parent.width - width) / 2; y: 150 - height; width: Math.min(share.size, parent.width)
            height: width
        }
        Label {
            id: amount; y: 156; width: parent.width; height: 60
            align: Label.Align.Center; font: Look.face(true, 54); color: Look.reward
        }
        Label { id: words; y: 216; width: parent.width; height: 30; align: Label.Align.Center }
        Label { id: note; y: 246; width: parent.width; height: 30; align: Label.Align.Center }
    }

    Panel {
        anchors.fill: parent
        isPrize: pack.canBuy || pack.isPaying
        isSunk: !pack.canBuy && !pack.isPaying
        inset: 24

        Label { width: parent.width - 100; height: 46; font: Look.title; text: pack.name }
        Label {
            y: 46; width: parent.width - 100; height: 32
            color: Look.quiet; text: pack.isPaying ? pack.lastPayout : pack.subHeader
        }
        Chip {
            visible: pack.timesValue !== ""; x: parent.width - width - 90; y: 6
            text: pack.timesValue; colour: Look.reward
        }
        Row {
            visible: !pack.isPaying
            x: (parent.width - width) / 2
            y: Math.max(84, (parent.height - 340) / 2 + 20)
            spacing: 8

            Share { icon: "shop/credits3"; size: 140; amount: pack.instantPayout; term: "Game/Shop/Instant payout" }
            Label { width: 34; height: 300; align: Label.Align.Center; font: Look.number; color: Look.quiet; text: "+" }
            Share { icon: "shop/loyalty"; amount: pack.dailyPayout; term: "Game/Shop/Payoutday"; note: pack.days }
            Label { width: 34; height: 300; align: Label.Align.Center; font: Look.number; color: Look.quiet; text: "=" }
            Share { icon: "shop/credits5"; size: 176; amount: pack.potentialValue; term: "Game/Shop/Potential value" }
        }
        Row {
            visible: pack.isPaying
            x: (parent.width - width) / 2
            y: Math.max(84, (parent.height - 260) / 2)
            spacing: 60

            Share { icon: "shop/credits3"; size: 150; amount: pack.dailyPayout; term: "Game/Shop/Payoutday" }
            Share { icon: "shop/loyalty"; amount: pack.daysLeft; term: "Game/Active" }
        }
        Label {
            visible: pack.canBuy; y: parent.height - 76; width: parent.width - 330 - before.width; height: 76
            wraps: true; font: Look.note; color: Look.quiet; term: "Game/Shop/Paid once"
        }
        Label {
            visible: !pack.canBuy && !pack.isPaying; y: parent.height - 60; width: parent.width; height: 60
            color: Look.quiet; text: pack.whyNot
        }
        StruckText {
            id: before; x: button.x - width - 18; y: parent.height - 68; height: 60
            font: Look.heading; text: pack.priceBefore
        }
        MainButton {
            id: button; active: pack.canBuy; x: parent.width - width; y: parent.height - height; width: 300; height: 76
            kind: "go"; pulses: true
        }
    }
    Sticker { x: parent.width - width + 6; y: -14; width: 96; text: pack.percent }
}
