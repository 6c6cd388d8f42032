import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// A way to something: picture, what it is, and the button or the price.
SpecialShopProductPrefabBehaviour {
    id: way

    property bool hasPrice: false

    button: hasPrice ? price : whole

    Panel { anchors.fill: parent; inset: 0; isSunk: way.isOff }
    Glow { x: -20; anchors.verticalCenter: parent.verticalCenter; width: 230; height: 230; strength: 0.2 }
    Picture {
        id: image; x: 18; anchors.verticalCenter: parent.verticalCenter
        width: Math.min(Math.max(170, Math.min(200, parent.height / 2)), parent.height - 28); height: width
        sprite: way.sprite; isGrey: way.isOff; opacity: way.isOff ? 0.6 : 1
    }
    Item {
        x: image.x + image.width + 14
        width: parent.width - x - 14
        height: parent.height

        Label {
            id: title; y: way.hasPrice ? 18 : parent.height / 2 - 36; width: parent.width - (way.percent ? 66 : 0)
            height: way.hasPrice ? 66 : 36
            wraps: way.hasPrice; font: Look.heading; text: way.title
        }
        Label {
            y: title.y + title.height; width: parent.width; height: 34
            font: Look.note; color: Look.quiet; text: way.text
        }
        Chip {
            visible: way.timesValue !== ""; y: 124; text: way.timesValue; colour: way.isOff ? Look.raised : Look.reward
        }
        StruckText { id: before; y: parent.height - 72; height: 56; font: Look.label; text: way.costBefore }
    }
    MainButtonBehaviour {
        id: whole

        active: !way.hasPrice
        width: way.width
        height: way.height
        buttonGraphics: nothing
        labelText: words

        SceneItem { id: nothing; Label { id: words; visible: false } }
    }
    PriceButton {
        id: price; active: way.hasPrice; x: parent.width - width - 14; y: parent.height - height - 14
        width: Math.min(170, parent.width - image.width - 46 - (before.visible ? before.width + 12 : 0))
        kind: "plain"
    }
    Sticker { x: parent.width - width + 10; y: -10; text: way.percent }
}
