#include "home/BonusPacks_ModalContent.h"

#include "core/config/ConfigManager.h"
#include "core/util/SpriteHelper.h"
#include "core/util/UtilityFunctions.h"
#include "platform/Tween.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/navigation/PageManager.h"

void read(const Json& json, BonusPacksModal::Pack& pack) {
  const Members member(json);
  member("type", pack.kind);
  for (const char* key : {"amount", "credits", "cash"}) member(key, pack.amount);
}

void BonusPacks_ModalContent::Set(const BonusPacksModal& won) {
  QStringList lines;
  for (const auto& [kind, amount] : won.packs) {
    const QString sign = kind == "credits" ? SpriteHelper::CREDIT_COIN : SpriteHelper::CASH_COIN;
    FlyToCounter(kind == "credits" ? ParticleType::Zarvo : ParticleType::Cash);
    lines.append(sign + " " + UtilityFunctions::CashToString(double(amount), true));
  }
  rewards->setText(lines.join('\n'));
  closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
}

void BonusPacks_ModalContent::FlyToCounter(ParticleType type) {
  const TopAppBar& bar = *PageManager::Instance().topAppBar;
  const SoundConfig& sounds = ConfigManager::Instance().soundConfig;
  const bool isCash = type == ParticleType::Cash;
  sounds.inboxClaimCredits.Play();
  ParticleSpawner::StaticSpawner(*rewards, isCash ? bar.buttonCash : bar.buttonZarvo, type, isCash ? 20 : 10, 0.5);
  tween::after(*this, 0.9,
               [&sounds, isCash] { isCash ? sounds.cashInjectionBought.Play() : sounds.shopCreditsBought.Play(); });
}
