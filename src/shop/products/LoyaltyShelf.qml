import Zyk.Platform
import Zyk.Shop

ShopShelfBehaviour {
    id: shelf

    readonly property real sideWidth: Look.isWide ? 420 : 356

    product: "LoyaltyShopProductPrefab"

    Star { x: -Look.edge; width: shelf.sideWidth + Look.edge + 8; height: parent.height + 16; pose: "welcomes" }
    SceneItem { id: products; x: shelf.sideWidth; width: parent.width - x; height: parent.height }
}
