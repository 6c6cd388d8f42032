import Zyk.Platform
import Zyk.Shop

ShopShelfBehaviour {
    product: "BundlesShopProductPrefab"
    perRow: 4
    widest: 420

    SceneItem { id: products; anchors.fill: parent }
}
