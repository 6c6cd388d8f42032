import Zyk.Platform
import Zyk.Shop

ShopShelfBehaviour {
    product: "FirstShopProductPrefab"
    products: packs

    SceneItem { id: packs; anchors.fill: parent }
}
