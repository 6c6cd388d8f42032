import Zyk.Platform
import Zyk.Shop

ShopShelfBehaviour {
    product: "FirstShopProductPrefab"

    SceneItem { id: products; anchors.fill: parent }
}
