import QtQuick
import Zyk.Platform
import Zyk.Shop
import Zyk.Ui

Shop_ModalProductBehaviour {
    id: product

    width: 190
    height: 220

    Panel { anchors.fill: parent }
    Picture { id: productImage; x: 30; y: 10; width: 130; height: 110; sprite: "shop/credits2" }
    Label {
        id: creditAmountText; y: 120; width: product.width; height: 46
        align: Label.Align.Center; font: Look.title; color: Look.reward
    }
    Label { id: priceText; y: 168; width: product.width; height: 36; align: Label.Align.Center; font: Look.label }
    ButtonClickBehaviour { id: box; anchors.fill: parent; takesTaps: true }
}
