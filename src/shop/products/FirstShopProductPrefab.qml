import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// One pack, once: everything in it lies on the pitch, its list and its price stand beside it. Beside others there is
// only room for the list.
ShopProductPrefabBehaviour {
    id: pack

    readonly property var lines: contents
    readonly property bool isAlone: width > 900
    readonly property real listWidth: isAlone ? (Look.isWide ? 540 : 470) : width

    SceneItem {
        visible: pack.isAlone
        width: parent.width - pack.listWidth - 30
        height: parent.height

        Glow { anchors.centerIn: parent; width: 780; height: 640; colour: Look.reward; strength: 0.75 }
        Picture { x: parent.width / 2 - 366; y: parent.height - 290; width: 330; height: 276; sprite: "shop/cash5" }
        Picture { x: parent.width / 2 + 14; y: parent.height - 306; width: 360; height: 300; sprite: "shop/credits5" }
        Picture {  // a young star; nobody knows yet who
            visible: pack.lines.some(line => line.icon === "icons/youth")
            x: (parent.width - width) / 2
            width: 296
            height: 410
            rotation: -4
            sprite: "cards/back"

            SequentialAnimation on y {
                loops: Look.calls

                NumberAnimation { from: 34; to: 22; duration: 1500; easing.type: Easing.InOutSine }
                NumberAnimation { from: 22; to: 34; duration: 1500; easing.type: Easing.InOutSine }
            }
        }
    }
    Panel {
        x: parent.width - width
        width: pack.listWidth
        height: parent.height
        isPrize: pack.canBuy
        isSunk: !pack.canBuy
        inset: 24

        Label { width: parent.width - 90; height: 46; font: Look.title; text: pack.name }
        Label {
            y: 46; width: parent.width - 90; height: 30
            font: Look.body; color: pack.isOffer ? Look.own : Look.go; text: pack.subHeader
        }
        Chip {
            visible: pack.timesValue !== ""; y: pack.subHeader ? 84 : 52; text: pack.timesValue; colour: Look.reward
        }
        PackContents {
            y: 132; width: parent.width
            isLarge: pack.contents.length < 4; lines: pack.contents; colour: pack.canBuy ? Look.reward : Look.quiet
        }
        StruckText { id: before; y: parent.height - 68; height: 60; font: Look.heading; text: pack.priceBefore }
        Label {
            visible: !pack.canBuy; y: parent.height - 70; width: parent.width; height: 70
            wraps: true; font: Look.body; color: Look.quiet; text: pack.whyNot
        }
        MainButton {
            id: button

            active: pack.canBuy
            x: parent.width - width
            y: parent.height - height
            width: parent.width - (before.visible ? before.width + 24 : 0)
            height: 76
            kind: "go"
            pulses: pack.isAlone
        }
    }
    Sticker { x: parent.width - width + 6; y: -14; width: 104; text: pack.percent }
}
