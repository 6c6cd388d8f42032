#include "rewards/bonus/BonusPacks_ModalContent.h"

#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "players/PlayerDeals.h"
#include "players/wonPlayer.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/lessons/FirstDay.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr double flightTime = 0.5;  // seconds

}  // namespace

void BonusPacks_ModalContent::Set(const BonusPacksModal& won) {
  proceedButton->setLocalScale(0);
  proceedButton->ButtonClick = [this] { Proceed(); };
  buttonSellPlayer->setActive(false);
  buttonSellPlayer->ButtonClick = [this] { SellPlayer(); };
  PlayerDeals::Instance().OnPlayerSold.add(*this, [this](qint64 player) {
    if (rewardedPlayer_ && rewardedPlayer_->id == player) AnyModalContent::Close();  // here, or on another device
  });
  cardReveal->OnCardTurned = [this](PlayerCardController2D&) { ShowSellButton(); };
  const std::vector<Reward> rewards = rewardsIn(won.rewards);
  double seen = 0;
  for (const Reward& reward : rewards) seen = std::max(seen, Add(reward));
  if (hasTraining_ && rewards.size() == 1) sounds().tacticsTabPlayerTabPlayerDeselected.Play();
  MindFirstDay();
  if (rewards.empty()) return AnyModalContent::Close();  // nothing that this client knows
  if (rewardedPlayer_) {
    cardReveal->ShowCardPack(*rewardedPlayer_);
    cardReveal->setActive(seen == 0);
    tween::after(*this, seen + 0.25, [this] { ExplodeCardPack(); });
  } else {
    tween::after(*this, seen, [this] { ShowProceedButton(); });
  }
}

void BonusPacks_ModalContent::Close() {
  if (!proceedButton->localScale().isNull()) proceedButton->ButtonClick();
}

void BonusPacks_ModalContent::onDisable() {
  if (PageManager::IsInstantiated()) topBar().ResumeCurrencies();
}

double BonusPacks_ModalContent::Add(const Reward& reward) {
  switch (reward.kind) {
    case Reward::Kind::Cash:
      return AddMoney(*cashObj, reward);
    case Reward::Kind::Credits:
      return AddMoney(*creditsObj, reward);
    case Reward::Kind::TrainingCamp:
      hasTraining_ = true;
      trainingObj->Pop(text("Players/Training/TrainingCamp"), int(reward.amount));
      return 1.6;
    case Reward::Kind::Player:
      rewardedPlayer_ = reward.player;
      return 0;
    default:
      return 0;
  }
}

double BonusPacks_ModalContent::AddMoney(BonusPack& pack, const Reward& reward) {
  const bool isCash = reward.kind == Reward::Kind::Cash;
  pack.Pop("+" + (isCash ? UtilityFunctions::CashToString(double(reward.amount), true)
                         : UtilityFunctions::FormatNumber(double(reward.amount))));
  sounds().inboxClaimCredits.Play();
  constexpr double popped = 0.9;
  tween::after(*this, popped, [&pack, isCash] {
    topBar().SurfaceWhileCounting();
    ParticleSpawner::StaticSpawner(*pack.model, isCash ? topBar().buttonCash : topBar().buttonZarvo,
                                   isCash ? ParticleType::Cash : ParticleType::Zarvo, isCash ? 20 : 10, flightTime);
  });
  tween::after(*this, popped + flightTime, [isCash] {
    (isCash ? sounds().cashInjectionBought : sounds().shopCreditsBought).Play();
    (isCash ? topBar().delayCurrencyCount : topBar().delayZarvoCount) = false;
    topBar().UpdateCurrencies();
  });
  return popped + flightTime + 0.2;
}

void BonusPacks_ModalContent::ExplodeCardPack() {
  tween::fadeTo(*packs, 0, 0.3);
  cardReveal->setActive(true);
  cardReveal->ExplodeCardPack();
}

void BonusPacks_ModalContent::ShowSellButton() {
  buttonSellPlayer->setActive(true);
  buttonSellPlayer->SetLabelCash(rewardedPlayer_->sellPrice);
  buttonSellPlayer->setLocalScale(0);
  tween::scaleTo(*buttonSellPlayer, 1, 0.2);
  tween::after(*this, 0.4, [this] { ShowProceedButton(); });
}

/// When the sale is refused, the user is told why and the card stays.
void BonusPacks_ModalContent::SellPlayer() {
  buttonSellPlayer->SetBusy(true);
  Modal::Instance().MarkSeen(*this);  // he has seen the player whom he sells
  const auto onAnswer = [this](const PlayerDeals::Answer& answer) {
    buttonSellPlayer->SetBusy(false);
    if (answer.isDone || !answer.player) return;
    rewardedPlayer_ = answer.player;  // his value has fallen: the button shows the new one, which the next tap accepts
    buttonSellPlayer->SetLabelCash(rewardedPlayer_->sellPrice);
  };
  PlayerDeals::Instance().SellPlayer(*rewardedPlayer_, {*this, onAnswer});
}

void BonusPacks_ModalContent::ShowProceedButton() {
  tween::scaleTo(*proceedButton, 1, 0.5).ease(ease::outElastic);
  sounds().trainingExplosion.Play();
}

void BonusPacks_ModalContent::Proceed() {
  PageManager& pages = PageManager::Instance();
  const PageState page = pages.CurrentPageState;
  AnyModalContent::Close();
  if (page == PageState::Page_New_World_Tour || page == PageState::Page_Ladder_Ranks) return;
  if (rewardedPlayer_) {
    pages.ShowPage(PageState::Page_Tactics);
  } else if (hasTraining_) {
    pages.ShowPage(PageState::Page_Training_Camp);
  }
}

/// On the first day the tactics page opens next and shows where to put the new player.
void BonusPacks_ModalContent::MindFirstDay() const {
  if (!FirstDay::isOn()) return;
  if (rewardedPlayer_) *wonPlayer = *rewardedPlayer_;
  if (!*wonPlayer) FirstDay::end();
}
