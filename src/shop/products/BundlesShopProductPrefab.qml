import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// A bundle: what lies in it, and its price. One that can't be had yet says what opens it, or when.
ShopProductPrefabBehaviour {
    id: bundle

    SceneItem {
        y: bundle.canBuy ? 26 : 70
        width: parent.width
        height: parent.height - y

        Panel { anchors.fill: parent; inset: 0; isPrize: bundle.canBuy }
        Glow {
            width: parent.width; height: parent.height * 0.55; colour: Look.reward; strength: bundle.canBuy ? 0.6 : 0.25
        }
        Picture {
            id: picture

            x: 15
            y: bundle.canBuy ? -16 : 8
            width: parent.width - 30
            height: parent.height * 0.34
            sprite: "shop/credits" + Math.min(6, bundle.place + 3)
            isGrey: !bundle.canBuy
        }
        Label {
            id: head; x: 12; y: parent.height * 0.36; width: parent.width - 24; height: 46
            align: Label.Align.Center; font: bundle.canBuy ? Look.title : Look.heading; text: bundle.name
        }
        Chip {
            x: (parent.width - width) / 2; y: head.y - 30; visible: bundle.timesValue !== ""
            text: bundle.timesValue; colour: Look.reward
        }
        PackContents {
            x: 48; y: head.y + 54; width: parent.width - 60
            lines: bundle.contents; colour: bundle.canBuy ? Look.reward : Look.white
        }
        Plate {
            visible: !bundle.canBuy; x: 14; y: parent.height - 98; width: parent.width - 28; height: 84
            radius: 12; color: Look.night
        }
        Picture { visible: !bundle.canBuy; x: 26; y: parent.height - 83; width: 54; height: 54; sprite: "shop/padlock" }
        Label {
            visible: !bundle.canBuy; x: 90; y: parent.height - 98; width: parent.width - x - 24; height: 84
            wraps: true; font: Look.note; text: bundle.whyNot
        }
        Countdown {
            id: wait; x: 90; y: parent.height - 98; width: parent.width - x - 24; height: 84; font: Look.heading
        }
        StruckText { id: before; x: 22; y: parent.height - 74; height: 50; font: Look.label; text: bundle.priceBefore }
        MainButton {
            id: button

            active: bundle.canBuy
            x: parent.width - width - 16
            y: parent.height - height - 16
            width: parent.width - 32 - (before.visible ? before.width + 18 : 0)
            height: 70
            kind: "go"
        }
    }
    Sticker { x: parent.width - width + 12; y: 12; width: 96; text: bundle.percent }
}
