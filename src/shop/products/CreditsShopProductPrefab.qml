import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// Credits or cash: how much, and what it costs. An offer has a golden edge.
ShopProductPrefabBehaviour {
    id: pack

    readonly property var amount: contents.length ? contents[0] : ({icon: "text/12", text: "", before: ""})

    tellsBonusFirst: true

    Panel { anchors.fill: parent; inset: 0; isPrize: pack.isOffer; isSunk: !pack.canBuy }
    Glow {
        x: parent.width * 0.03; y: -6; width: parent.width * 0.94; height: parent.height * 0.8
        colour: Look.reward; strength: pack.isOffer ? 0.5 : 0.22
    }
    Picture {
        id: picture

        x: 20
        y: 10
        width: parent.width - 40
        height: parent.height - 136
        sprite: (pack.amount.icon === "text/12" ? "shop/credits" : "shop/cash") + Math.min(6, pack.place)
        isGrey: !pack.canBuy
    }
    Row {
        x: (parent.width - width) / 2
        y: parent.height - 126
        scale: Math.min(1, (parent.width - 24) / width)
        spacing: 8

        StruckText { height: 50; font: Look.label; text: pack.amount.before }
        Label {
            height: 50
            font: Look.face(true, 42); color: pack.canBuy ? Look.reward : Look.quiet; isOutlined: true
            text: pack.amount.text
        }
        Picture { anchors.verticalCenter: parent.verticalCenter; width: 36; height: 36; sprite: pack.amount.icon }
    }
    StruckText { id: before; x: 18; y: parent.height - 70; height: 50; font: Look.label; text: pack.priceBefore }
    Label {
        visible: !pack.canBuy; x: 12; y: parent.height - 72; width: parent.width - 24; height: 60
        align: Label.Align.Center; wraps: true; font: Look.note; color: Look.quiet; text: pack.whyNot
    }
    MainButton {
        id: button

        active: pack.canBuy
        x: parent.width - width - 12
        y: parent.height - height - 12
        width: parent.width - 24 - (before.visible ? before.width + 20 : 0)
        kind: pack.isOffer ? "go" : "plain"
    }
    Sticker { x: parent.width - width + 10; y: -10; text: pack.percent }
}
