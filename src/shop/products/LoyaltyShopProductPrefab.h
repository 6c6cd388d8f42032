#pragma once

#include "shop/products/ShopProductPrefab.h"

/// Credits that come day after day. The sum is written out, so that nobody has to guess; while it pays, it tells how
/// long it still does.
class LoyaltyShopProductPrefab : public ShopProductPrefab {
  Q_OBJECT
  QML_NAMED_ELEMENT(LoyaltyShopProductPrefabBehaviour)
  Q_PROPERTY(QString instantPayout MEMBER instantPayout_ NOTIFY changed)
  Q_PROPERTY(QString dailyPayout MEMBER dailyPayout_ NOTIFY changed)
  Q_PROPERTY(QString days MEMBER days_ NOTIFY changed)
  Q_PROPERTY(QString potentialValue MEMBER potentialValue_ NOTIFY changed)
  Q_PROPERTY(bool isPaying MEMBER isPaying_ NOTIFY changed)
  Q_PROPERTY(QString daysLeft MEMBER daysLeft_ NOTIFY changed)
  Q_PROPERTY(QString lastPayout MEMBER lastPayout_ NOTIFY changed)

 public:
  void SetProduct(const ShopProduct& product, int place) override;

 private:
  void ShowLastPayout(qint64 paidAt);

  QString instantPayout_, dailyPayout_, days_, potentialValue_, daysLeft_, lastPayout_;
  bool isPaying_ = false;
};
