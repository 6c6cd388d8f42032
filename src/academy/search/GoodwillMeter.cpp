/*
 * Shows goodwill points against their maximum and lets the user claim the chest. Server data and
 * the count after a search both pass through UpdateGoodwillStats, so label, chest and bar stay in
 * step. A claim is placed as an order and ends in a page reload, which fetches the meter anew.
 */
#include "academy/search/GoodwillMeter.h"

#include "core/config/ConfigManager.h"
#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "ui/effects/ConfettiController.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

namespace {

// Orders hand over the inner part of a reply; youthReplyFrom expects it under data, so it is
// wrapped again.
YouthReply::Goodwill goodwillIn(const Json& data) { return youthReplyFrom({{"data", data}}).goodwill; }

/// A full meter can be claimed again when more than enough was left, so that a second claim would take that, too.
const ProofFor claims{"player/claim-youth-goodwill", isInClub, [](const Order&) {
                        const auto isEmptied = [](const Json& now, const Purse&, const Json& before) {
                          // A drop in points is the sign of a claim. Going from 250 to 150 with a
                          // maximum of 100 proves it, though the chest can still be claimed.
                          return goodwillIn(now).points < goodwillIn(before).points;
                        };
                        return proofFrom<Json>(youthQuestion(), isEmptied);
                      }};

}  // namespace

void GoodwillMeter::componentComplete() {
  SceneItem::componentComplete();
  goodwillClaimButton->ButtonClick = [this] { Claim(); };
}

void GoodwillMeter::UpdateGoodwillStats(const YouthReply::Goodwill& goodwill) {
  goodwill_ = goodwill;
  goodwillChestImg->setSprite(ConfigManager::Instance().rarityConfig.GetChest(goodwill.rewardRarity));
  goodwillLabel->setText(QStringLiteral("%1 / %2").arg(goodwill.points).arg(goodwill.pointsMax));
  Q_EMIT changed();
}

void GoodwillMeter::Gain(int points, std::function<void()> onEnd) {
  constexpr double countTime = 1;  // seconds
  const int before = goodwill_.points;
  tween::value(*this, before, before + points, countTime, [this](double now) {
    YouthReply::Goodwill goodwill = goodwill_;
    // The display stops at the maximum: 90 of 100 with 20 more stands at 100 from halfway through
    // the count.
    goodwill.points = std::min(qRound(now), goodwill.pointsMax);
    UpdateGoodwillStats(goodwill);
  }).onEnd([this, onEnd = std::move(onEnd)] {
    // Celebrate comes before onEnd, because Youth_Slide then asks isClaimable to choose how long
    // to wait.
    if (goodwill_.points >= goodwill_.pointsMax) Celebrate();
    onEnd();
  });
}

void GoodwillMeter::Celebrate() {
  // Set here ahead of the server, so that the button can appear at once; Claim checks fresh data
  // before the order.
  goodwill_.isClaimable = true;
  Q_EMIT changed();
  sounds().youthCardsAwesome.Play();
  ParticleSpawner::StaticSpawner(*goodwillChestImg, nullptr, ParticleType::Plus, 12, 0.5, EffectType::Flash, true);
  copyTemplate<ConfettiController>("Effects/ConfettiController", goodwillConfettiHolder)->StartEmission();
}

void GoodwillMeter::Claim() {
  // The reload waits until the rewards have been seen.
  const Callback<> onSeen{*this, [] { PageManager::Instance().ReloadPage(); }};
  placeOrder({.call = {"player/claim-youth-goodwill"},
              .ifLost = claims,
              .onlyIf = proofFrom<Json>(youthQuestion(), [](const Json& now) { return goodwillIn(now).isClaimable; }),
              .button = goodwillClaimButton,
              .brings = [onSeen](const Json& reply) { openModal(RewardsModal{.data = reply}, onSeen); }});
}
