#pragma once

#include "platform/scene/SceneItem.h"
#include "shop/products/ShopProduct.h"

/// The products of a section, in rows that fill the shelf.
class ShopShelf : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ShopShelfBehaviour)
  WIDGET(SceneItem, products)
  Q_PROPERTY(QString product MEMBER product_ REQUIRED)  // the template of each
  Q_PROPERTY(int perRow MEMBER perRow_)
  Q_PROPERTY(double widest MEMBER widest_)

 public:
  void showProducts(const std::vector<ShopProduct>& products);

 protected:
  void componentComplete() override;

 private:
  void arrange();

  QString product_;
  int perRow_ = 3;
  double widest_ = 10'000;
};
