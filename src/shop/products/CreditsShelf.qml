import QtQuick
import Zyk.Platform
import Zyk.Shop

// A star of the club beckons; beside him lies what there is, from little to much.
ShopShelfBehaviour {
    id: shelf

    readonly property real sideWidth: Look.isWide ? 380 : 292

    product: "CreditsShopProductPrefab"

    Star { x: -Look.edge; width: shelf.sideWidth + Look.edge + 8; height: parent.height + 16; pose: "fist_high" }
    SceneItem { id: products; x: shelf.sideWidth; width: parent.width - x; height: parent.height }
}
