#pragma once

#include "platform/items/Picture.h"
#include "shop/specials/SpecialShopProductPrefab.h"

/// What costs no real money. A chest asks first: what it costs, and what is left then.
class SpecialShelf : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SpecialShelfBehaviour)
  WIDGET(SceneItem, confirmView)
  WIDGET(Picture, imageConfirmChest)
  WIDGET(Label, labelConfirmHeader)
  WIDGET(Label, creditsNow)
  WIDGET(Label, creditsThen)
  WIDGET(MainButton, buttonConfirmAccept)
  WIDGET(MainButton, buttonConfirmCancel)
  WIDGET(MainButton, buttonConfirmClose)

 public:
  /// What is claimed changes them.
  void ShowOffers(const std::vector<SpecialOffer>& offers, const Callback<>& onClaimed);
  SpecialShopProductPrefab* TileOf(const QString& key) const;

 private:
  void ShowCredits(qint64 cost);
  void ShowConfirm(const SpecialShopProductPrefab& chest, const SpecialOffer& offer,
                   std::function<void(MainButton&)> claim);
};
