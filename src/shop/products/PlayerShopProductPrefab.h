#pragma once

#include "players/small/PlayerCardController2D.h"
#include "shop/products/ShopProductPrefab.h"

/// A player who joins for a price. A tap opens his whole card, which has the button that buys him.
class PlayerShopProductPrefab : public ShopProductPrefab {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerShopProductPrefabBehaviour)
  WIDGET(PlayerCardController2D, playerCard)

 public:
  void SetProduct(const ShopProduct& product, int place) override;

 protected:
  void Buy() override;
};
