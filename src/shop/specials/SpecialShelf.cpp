#include "shop/specials/SpecialShelf.h"

#include "account/DataManager.h"
#include "core/util/Numbers.h"
#include "platform/motion/ItemTween.h"

void SpecialShelf::ShowOffers(const std::vector<SpecialOffer>& offers, const Callback<>& onClaimed) {
  confirmView->setActive(false);
  for (auto* tile : findChildren<SpecialShopProductPrefab*>()) tile->setActive(false);
  for (const SpecialOffer& one : offers) {
    SpecialShopProductPrefab* tile = TileOf(one.key);
    if (!tile) continue;
    tile->setActive(true);
    tile->ShowConfirm = [=, this](const SpecialOffer& chest, auto claim) { ShowConfirm(*tile, chest, claim); };
    tile->OnClaimed = onClaimed;
    tile->SetOffer(one);
  }
}

SpecialShopProductPrefab* SpecialShelf::TileOf(const QString& key) const {
  for (auto* tile : findChildren<SpecialShopProductPrefab*>()) {
    if (tile->key == key) return tile;
  }
  return nullptr;
}

/// Called every second, as credits may be spent elsewhere while the question is open.
void SpecialShelf::ShowCredits(qint64 cost) {
  const auto number = [](qint64 credits) { return UtilityFunctions::FormatNumber(double(credits)); };
  const qint64 owned = DataManager::Instance().ZARVO;
  creditsNow->setText(number(owned));
  creditsThen->setText(number(qMax<qint64>(0, owned - cost)));
}

void SpecialShelf::ShowConfirm(const SpecialShopProductPrefab& chest, const SpecialOffer& offer,
                               std::function<void(MainButton&)> claim) {
  imageConfirmChest->setSprite(chest.property("sprite").toString());
  labelConfirmHeader->setText(chest.property("title").toString());
  tweens().cancelCalls(*creditsNow);
  tween::every(*creditsNow, 0, 1, [this, cost = offer.cost] { ShowCredits(cost); });
  buttonConfirmAccept->SetLabelZarvo(offer.cost);
  buttonConfirmAccept->ButtonClick = [=, this] { claim(*buttonConfirmAccept); };
  buttonConfirmCancel->ButtonClick = buttonConfirmClose->ButtonClick = [this] { confirmView->setActive(false); };
  confirmView->setActive(true);
  confirmView->setOpacity(0);
  tween::fadeTo(*confirmView, 1, 0.2);
}
