import Zyk.Platform
import Zyk.Shop

ShopShelfBehaviour {
    product: "PlayerShopProductPrefab"
    products: players
    perRow: 5
    widest: 320

    SceneItem { id: players; anchors.fill: parent }
}
