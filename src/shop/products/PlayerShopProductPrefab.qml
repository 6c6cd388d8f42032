import QtQuick
import Zyk.Platform
import Zyk.Players
import Zyk.Shop
import Zyk.Ui

// A tap on the card, or on the price, shows all that the player can.
PlayerShopProductPrefabBehaviour {
    id: offer

    readonly property real large: Math.min(1.34, (height - 130) / 274, (width - 20) / 200)

    // The price stays close to the card, however high the screen is.
    Item {
        anchors.centerIn: parent
        width: parent.width
        height: 274 * offer.large + 130

        Glow { x: (parent.width - width) / 2; y: -40; width: 420; height: 480; strength: 0.35 }
        PlayerCardController2D {
            id: playerCard; x: (parent.width - width) / 2; y: 34 + height * (offer.large - 1) / 2; scale: offer.large
        }
        Row {
            visible: !offer.canBuy
            x: (parent.width - width) / 2
            y: parent.height - 70
            height: 62
            spacing: 10

            Picture {
                anchors.verticalCenter: parent.verticalCenter; width: 40; height: 40
                sprite: "icons/tick"; tint: Look.go
            }
            Label { height: 62; font: Look.heading; isOutlined: true; term: "Game/Shop/Signed" }
        }
        StruckText { id: before; x: 8; y: parent.height - 70; height: 60; font: Look.label; text: offer.priceBefore }
        MainButton {
            id: button

            active: offer.canBuy
            x: parent.width - width - 8
            y: parent.height - height
            width: parent.width - 16 - (before.visible ? before.width + 16 : 0)
            height: 68
            kind: offer.isOffer ? "go" : "plain"
        }
        Sticker { x: parent.width - width; y: parent.height - 140; text: offer.percent }
    }
}
