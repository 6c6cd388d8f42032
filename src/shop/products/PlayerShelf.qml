import Zyk.Platform
import Zyk.Shop

ShopShelfBehaviour {
    product: "PlayerShopProductPrefab"
    perRow: 5
    widest: 320

    SceneItem { id: products; anchors.fill: parent }
}
