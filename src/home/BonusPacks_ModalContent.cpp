/*
 * Shows won packs while their coins fly to the counters in the top bar. Set keeps the packs,
 * starts one flight for each and runs a tween from 0 to 1 that has Write redraw the amounts, so
 * the numbers count up to the full win.
 */
#include "home/BonusPacks_ModalContent.h"

#include <cmath>

#include "core/config/ConfigManager.h"
#include "core/util/SpriteHelper.h"
#include "core/util/UtilityFunctions.h"
#include "platform/motion/ItemTween.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/navigation/PageManager.h"

namespace {
constexpr double popTime = 0.35;   // seconds
constexpr double countTime = 0.6;  // seconds
}  // namespace

void read(const Json& json, BonusPacksModal::Pack& pack) {
  const Members member(json);
  member("type", pack.kind);
  // The amount is looked up under three names, all read into the same field.
  for (const char* key : {"amount", "credits", "cash"}) member(key, pack.amount);
}

void BonusPacks_ModalContent::Set(const BonusPacksModal& won) {
  packs_ = won.packs;
  for (const auto& pack : packs_) {
    const bool isCredits = pack.kind == "credits";
    // With several packs the last one decides the picture.
    picture->setSprite(isCredits ? "effects/credits" : "effects/cash");
    FlyToCounter(isCredits ? ParticleType::Zarvo : ParticleType::Cash, won.from);
  }
  picture->setLocalScale(0.5);
  tween::scaleTo(*picture, 1, popTime).ease(ease::outBack);
  tween::value(*this, 0, 1, countTime, [this](double share) { Write(share); }).ease(ease::outCubic);
  closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
}

void BonusPacks_ModalContent::Write(double share) {
  QStringList lines;
  for (const auto& [kind, amount] : packs_) {
    const QString sign = kind == "credits" ? SpriteHelper::CREDIT_COIN : SpriteHelper::CASH_COIN;
    // A pack of 1000 at share 0.25 gives 250; rounding keeps fractions out while counting.
    const QString number = "+" + UtilityFunctions::CashToString(std::round(double(amount) * share), true);
    // The coin sign tells several lines apart; a single pack is already told by the picture.
    lines.append(packs_.size() > 1 ? sign + " " + number : number);
  }
  rewards->setText(lines.join('\n'));
}

void BonusPacks_ModalContent::FlyToCounter(ParticleType type, QPointF from) {
  const TopAppBar& bar = *PageManager::Instance().topAppBar;
  const SoundConfig& sounds = ConfigManager::Instance().soundConfig;
  const bool isCash = type == ParticleType::Cash;
  sounds.inboxClaimCredits.Play();
  ParticleSpawner::StaticSpawner(from, isCash ? bar.buttonCash : bar.buttonZarvo, type, isCash ? 20 : 10, 0.5);
  tween::after(*this, 0.9,
               [&sounds, isCash] { isCash ? sounds.cashInjectionBought.Play() : sounds.shopCreditsBought.Play(); });
}
