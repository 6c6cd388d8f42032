import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

// The gift is the hero; chests, films, tasks and the sister games stand beside it.
SpecialShelfBehaviour {
    id: shelf

    readonly property real sideWidth: gift.visible ? (Look.isWide ? 420 : 350) : 0
    readonly property real each: (width - sideWidth - 20 - Look.gap) / 2
    readonly property real low: 124
    readonly property real high: height - low - codes.height - 2 * Look.gap

    buttonConfirmClose: question.close

    SpecialShopProductPrefabBehaviour {
        id: gift

        key: "gift1"
        button: claim
        width: shelf.sideWidth
        height: parent.height

        Glow {
            anchors.centerIn: parent; width: 600; height: 600; colour: Look.reward; strength: gift.isOff ? 0.2 : 0.7
        }
        Label {
            y: 4; width: parent.width; height: 48
            align: Label.Align.Center; font: Look.title; isOutlined: true; term: "Game/Shop/Biweekly gift"
        }
        Picture {
            x: (parent.width - width) / 2
            y: 80 + (parent.height - 190 - height) / 2
            width: Math.min(310, parent.height - 190)
            height: width
            sprite: "shop/gift"
            isGrey: gift.isOff

            SequentialAnimation on scale {
                running: gift.visible && !gift.isOff
                loops: Look.calls

                PauseAnimation { duration: 4500 }
                NumberAnimation { to: 1.1; duration: 350; easing.type: Easing.InOutBack }
                NumberAnimation { to: 1; duration: 150; easing.type: Easing.InSine }
            }
        }
        Picture {
            visible: gift.isOff; x: parent.width / 2 + 40; y: parent.height - 250; width: 110; height: 110
            sprite: "icons/tick"; tint: Look.go
        }
        MainButton {
            id: claim; x: (parent.width - width) / 2; y: parent.height - height - 16; width: 290; height: 80
            kind: "reward"; glows: !gift.isOff
        }
    }
    Grid {
        x: parent.width - width
        columns: 2
        spacing: Look.gap

        SpecialShopProductPrefab { key: "chest1"; width: shelf.each; height: shelf.high; hasPrice: true }
        SpecialShopProductPrefab { key: "chest2"; width: shelf.each; height: shelf.high; hasPrice: true }
        SpecialShopProductPrefab { key: "videos"; width: shelf.each; height: shelf.low; sprite: "shop/film" }
        SpecialShopProductPrefab { key: "offerwall"; width: shelf.each; height: shelf.low; sprite: "shop/tasks" }
    }
    SpecialShopProductPrefabBehaviour {
        id: codes

        key: "crosspromo"
        button: more
        x: parent.width - width
        y: parent.height - height
        width: shelf.each * 2 + Look.gap
        height: Math.min(130, parent.height - 250 - shelf.low - 2 * Look.gap)

        Panel {
            anchors.fill: parent
            inset: 14

            Row {
                id: games

                anchors.verticalCenter: parent.verticalCenter
                spacing: 8

                Repeater {
                    model: ["Zarvo", "Kavelund", "Meridane"]

                    Picture {
                        required property string modelData; width: 64; height: 64; sprite: "shop/game" + modelData
                    }
                }
            }
            Label {
                x: games.width + 16; width: parent.width - x - 190; height: 34
                font: Look.heading; term: "Game/Shop/playother"
            }
            Progress {
                x: games.width + 16; y: parent.height - height; width: parent.width - x - 190
                share: codes.share; text: codes.text + " <sprite=5>"
            }
            MainButton {
                id: more; x: parent.width - width; anchors.verticalCenter: parent.verticalCenter; width: 172
                term: "Misc/Buttons/Show More"
            }
        }
    }
    SceneItem {
        id: confirmView

        active: false
        anchors.fill: parent
        takesTaps: true

        ModalShade {}
        ModalPanel {
            id: question

            anchors.centerIn: parent
            width: 820
            height: 470
            titleTerm: "Game/Shop/Please confirm your purchase"
            buttons: [
                MainButton { id: buttonConfirmCancel; width: 240; kind: "quiet"; term: "Misc/Buttons/Cancel" },
                PriceButton { id: buttonConfirmAccept; width: 280; kind: "go"; term: "Game/Shop/Buy" }
            ]

            Picture { id: imageConfirmChest; x: 6; width: 250; height: 250 }
            Label { id: labelConfirmHeader; x: 290; width: parent.width - x; height: 46; font: Look.title }
            Label {
                x: 290; y: 56; width: parent.width - x; height: 120
                wraps: true; across: Label.Across.Top; term: "Game/Shop/chestbuytxt2"
            }
            Row {
                x: 290
                y: 186
                spacing: 10

                Label { height: 44; color: Look.quiet; term: "Game/Shop/You have" }
                Picture { anchors.verticalCenter: parent.verticalCenter; width: 36; height: 36; sprite: "text/12" }
                Label { id: creditsNow; height: 44; font: Look.heading }
                Label { height: 44; color: Look.quiet; term: "Game/Shop/and keep" }
                Label { id: creditsThen; height: 44; font: Look.heading }
            }
        }
    }
}
