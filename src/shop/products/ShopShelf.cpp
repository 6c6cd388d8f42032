#include "shop/products/ShopShelf.h"

#include "platform/scene/Look.h"
#include "platform/scene/Templates.h"
#include "shop/products/ShopProductPrefab.h"

void ShopShelf::showProducts(const std::vector<ShopProduct>& sold) {
  for (int place = 1; const ShopProduct& product : sold) {
    if (auto* shown = copyTemplate<ShopProductPrefab>("Shop/" + product_, products))
      shown->SetProduct(product, place++);
  }
  arrange();
}

void ShopShelf::componentComplete() {
  SceneItem::componentComplete();
  connect(products, &QQuickItem::widthChanged, this, &ShopShelf::arrange);
  connect(products, &QQuickItem::heightChanged, this, &ShopShelf::arrange);
}

void ShopShelf::arrange() {
  const auto shown = products->childItems();
  if (shown.isEmpty()) return;
  const int rows = (int(shown.size()) + perRow_ - 1) / perRow_;
  const int columns = (int(shown.size()) + rows - 1) / rows;
  const double wide = qMin(widest_, (products->width() - Look::gap() * (columns - 1)) / columns);
  const double high = (products->height() - Look::gap() * (rows - 1)) / rows;
  const double start = (products->width() - columns * (wide + Look::gap()) + Look::gap()) / 2;
  for (int i = 0; i < shown.size(); ++i) {
    shown[i]->setPosition({start + i % columns * (wide + Look::gap()), i / columns * (high + Look::gap())});
    shown[i]->setSize({wide, high});
  }
}
