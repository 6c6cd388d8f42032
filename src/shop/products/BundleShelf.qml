import Zyk.Platform
import Zyk.Shop

ShopShelfBehaviour {
    product: "BundlesShopProductPrefab"
    products: bundles
    perRow: 4
    widest: 420

    SceneItem { id: bundles; anchors.fill: parent }
}
