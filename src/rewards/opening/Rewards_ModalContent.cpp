#include "rewards/opening/Rewards_ModalContent.h"

#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/sound/SoundConfig.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Look.h"
#include "platform/scene/Templates.h"
#include "players/PlayerDeals.h"
#include "players/small/PlayerCardController2D.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ConfettiController.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"

using Kind = Reward::Kind;
using Thing = PrizeModel::Thing;

namespace {

constexpr double breath = 0.4;  // seconds before each reward
constexpr int rareEnoughToKeep = 2;
PageState currentPage() { return PageManager::Instance().CurrentPageState; }

Thing thingOf(Kind kind) {
  switch (kind) {
    case Kind::Cash:
      return Thing::Cash;
    case Kind::Credits:
      return Thing::Credits;
    case Kind::TrainingCamp:
      return Thing::TrainingCamp;
    default:
      return Thing::StaffBooster;
  }
}

QString labelOf(const Reward& reward) {
  switch (reward.kind) {
    case Kind::Cash:
      return "+" + UtilityFunctions::CashToString(double(reward.amount), true);
    case Kind::Credits:
      return "+" + UtilityFunctions::FormatNumber(double(reward.amount));
    case Kind::TrainingCamp:
      return text("Players/Training/TrainingCamp");
    default:
      return text("Staff/StaffBooster/Staff Booster Earned");
  }
}

}  // namespace

void Rewards_ModalContent::Set(const RewardsModal& granted) {
  granted_ = granted;
  rewardList_ = rewardsIn(granted.data);
  for (int i = 0; i < granted.seen && !rewardList_.empty(); ++i) takeNext(rewardList_);
  rarity_ = granted.rarity - 1;
  leadsOn_ = granted.leadsOn;
  isForTactics_ = granted.isForTactics;
  continueBtn->setLocalScale(0);
  continueBtn->ButtonClick = [this] { Continue(); };
  headerLabel->setLocalScale(0);
  cardReveal->OnCardTurned = [this](PlayerCardController2D& card) { OnCardTurned(card); };
  PlayerDeals::Instance().OnPlayerSold.add(*this, [this](qint64 player) { OnSold(player); });
  if (granted.confetti > 0) {
    auto* confetti = copyTemplate<ConfettiController>("Effects/ConfettiController", confettiHolder);
    confetti->styleController = ConfettiController::ColorStyles(granted.confetti);
    confetti->StartEmission();
  }
  const int chests = rewardList_.empty() || granted.seen > 0 ? 0 : granted.chestAmount;
  if (chests > 0) tween::scaleTo(*headerLabel, 1, 0.6).delay(0.2).ease(ease::outBack);
  tween::after(*this, Modal::fadeTime, [this, chests] { SetupRewardFlow(chests); });
}

void Rewards_ModalContent::Close() {
  if (!continueBtn->localScale().isNull()) return continueBtn->ButtonClick();
  if (giftM->isActive() && giftM->isInteractable) OpenGift(*giftM);
}

void Rewards_ModalContent::onDisable() {
  if (PageManager::IsInstantiated()) topBar().ResumeCurrencies();
}

// --- Chests ---

void Rewards_ModalContent::SetupRewardFlow(int chests) {
  if (rewardList_.empty()) return PostGiftHandler();
  shown_ = takeNext(rewardList_);
  tween::after(*this, breath, [this, chests] { chests > 0 ? SpawnGift(chests) : SpawnReward(); });
}

void Rewards_ModalContent::SpawnGift(int chests) {
  sounds().trainingExplosion.Play();
  chestLabel->setText(LocalizeHelper::GetChestName(rarity_ + 1));
  constexpr double apart = 400;
  const auto spawn = [this](RewardChest& gift, double x, double size, double delay) {
    gift.Spawn(rarity_, {x, -60}, size, delay);
    gift.OnButtonClick = [this, &gift] { OpenGift(gift); };
  };
  spawn(*giftM, 0, 1.2, 0);
  if (chests == 1) return;
  spawn(*giftL, -apart, 0.95, 0.12);
  spawn(*giftR, apart, 0.95, 0.24);
}

void Rewards_ModalContent::OpenGift(RewardChest& chosen) {
  tween::scaleTo(*headerLabel, 0, 0.2).ease(ease::outExpo);
  chestLabel->setText({});
  for (RewardChest* gift : {giftL, giftM, giftR}) {
    gift->isInteractable = false;
    if (gift != &chosen && gift->isActive()) gift->FallAway();
  }
  sounds().matchBooster.Play();
  chosen.Open([this, &chosen] {
    sounds().teamSelectShritExplode.Play();
    tween::after(*this, 0.2, [] { sounds().preMatchBlueBoxEntryAndRollOutAnimation.Play(); });
    tween::after(*this, 0.5, [] { sounds().trainingExplosion.Play(); });
    SpawnReward();
    tween::after(*this, shown_.kind == Kind::Player ? 0 : 0.9, [&chosen] { chosen.ShrinkAway(); });
  });
}

// --- The reward ---

void Rewards_ModalContent::SpawnReward() {
  if (shown_.kind == Kind::Player) {
    cardReveal->ShowCardPack(shown_.player);
    return cardReveal->ExplodeCardPack();
  }
  ShowMainObject();
  SpawnSmallRewards();
}

void Rewards_ModalContent::ShowMainObject() {
  PrizeModel& prize = *rewardMainObj;
  prize.setThing(thingOf(shown_.kind));
  prize.setGrade(int(shown_.amount));
  prize.setFacing({});
  prize.setActive(true);
  prize.moveToFront();
  prize.setLocalScale(0.3);
  prize.setLocalPosition({0, -55});
  rewardLabel->setText(labelOf(shown_));
  tween::moveYTo(prize, 130, 0.5).ease(ease::outCirc).onEnd([this, &prize] {
    sounds().clubStaffBoosterAdded.Play();
    tween::scaleTo(prize, 1, 1.2).ease(ease::outElastic);
    tween::moveYTo(prize, 40, 0.5).ease(ease::outCirc).onEnd([this, &prize] {
      rewardLabel->setActive(true);
      rewardLabel->setLocalScale(0);
      tween::scaleTo(*rewardLabel, 1, 0.4).ease(ease::outBack);
      tween::moveYTo(prize, 28, 2.8).ease(ease::inOutSine).pingPong(Look::calls());
    });
    tween::value(prize, 0, 360, 1.3,
                 [&prize](double turn) {
                   prize.setFacing({0, float(turn), 0});
                 })
        .ease(ease::outCubic)
        .onEnd([this] { ShowContinueButton(); });
  });
}

void Rewards_ModalContent::SpawnSmallRewards() {
  smallRewards->setActive(true);
  for (int i = 0; QQuickItem * child : smallRewards->childItems()) {
    auto* small = qobject_cast<PrizeModel*>(child);
    if (!small) continue;
    const double angle = (-20 + 36.7 * i++) * 3.14159 / 180;
    const QPointF goal(std::cos(angle) * 380, 10 + std::sin(angle) * 245);
    small->setThing(shown_.isMoney() ? thingOf(shown_.kind) : Thing::Star);
    small->setFacing({0, float(i * 37 % 70 - 35), float(i * 53 % 40 - 20)});
    tweens().cancel(*small);
    small->setOpacity(1);
    small->setLocalPosition({0, -20});
    small->setLocalScale(0);
    tween::scaleTo(*small, 1, 0.3).delay(0.4 + 0.02 * i).ease(ease::outBack);
    tween::moveTo(*small, goal * 0.8, 0.5).delay(0.4).ease(ease::outExpo).onEnd([small, goal] {
      tween::moveTo(*small, goal, 20);
    });
    if (shown_.isMoney()) continue;
    tween::scaleTo(*small, 0, 0.3).delay(2 + 0.1 * i).ease(ease::inOutQuart).onEnd([small] {
      ParticleSpawner::StaticSpawner(*small, nullptr, ParticleType::Plus, 0, 0, EffectType::Twinkle);
    });
  }
}

void Rewards_ModalContent::OnCardTurned(PlayerCardController2D& card) {
  if (currentPage() == PageState::Page_New_World_Tour) {
    if (isForTactics_) {
      continueBtn->SetLabel(text("Matches/NextMatch/PrepareTactics"));
      continueBtn->ButtonClick = [this] {
        AnyModalContent::Close();
        PageManager::Instance().ShowPage(PageState::Page_Tactics);
      };
    } else if (shown_.player.rarity < rareEnoughToKeep) {
      card.SetSellButton();
    }
  }
  tween::after(*this, 0.4, [this] { ShowContinueButton(); });
}

/// The next start needn't show the player again.
void Rewards_ModalContent::OnSold(qint64 player) {
  if (shown_.kind != Kind::Player || shown_.player.id != player) return;
  if (rewardList_.empty()) return Modal::Instance().MarkSeen(*this);
  RewardsModal rest = granted_;
  ++rest.seen;
  Modal::Instance().KeepRest(*this, toJson(rest));
}

void Rewards_ModalContent::ShowContinueButton() {
  sounds().generalConfirmButtonAppears.Play();
  tween::scaleTo(*continueBtn, 1, 0.4).ease(ease::outBounce);
}

// --- On to the next one ---

void Rewards_ModalContent::Continue() {
  tweens().cancel(*continueBtn);  // it may still be growing
  continueBtn->setLocalScale(0);
  rewardLabel->setActive(false);
  if (currentPage() == PageState::Page_Offers) APICallManager::Instance().Ask({"user/session-info"});
  if (shown_.kind == Kind::Player) {
    cardReveal->HidePlayerCard();
    tween::after(*this, 0.3, [this] { PostGiftHandler(); });
  } else {
    RemoveGift();
  }
}

void Rewards_ModalContent::RemoveGift() {
  tweens().cancel(*rewardMainObj);
  const auto onGone = [this] {
    rewardMainObj->setActive(false);
    smallRewards->setActive(false);
    PostGiftHandler();
  };
  if (!shown_.isMoney()) {
    tween::scaleTo(*rewardMainObj, 0, 0.3).ease(ease::outExpo).onEnd(onGone);
    return;
  }
  const bool isCash = shown_.kind == Kind::Cash;
  CurrencyCounter& counter = *(isCash ? topBar().buttonCash : topBar().buttonZarvo);
  topBar().SurfaceWhileCounting();
  for (int i = 0; QQuickItem * child : smallRewards->childItems()) {
    auto* small = qobject_cast<PrizeModel*>(child);
    if (!small) continue;
    tweens().cancel(*small);
    const double delay = 0.05 * i++;
    tween::moveToItem(*small, counter, 0.45).delay(delay).ease(ease::inOutQuart);
    tween::scaleTo(*small, 0.3, 0.45).delay(delay).ease(ease::inQuart).onEnd([small] { small->setOpacity(0); });
  }
  PrizeModel& prize = *rewardMainObj;
  tween::value(prize, 0, 720, 1, [&prize](double turn) { prize.setFacing({0, float(turn), 0}); });
  tween::moveToItem(prize, counter, 0.8).ease(ease::inOutQuart);
  tween::scaleTo(prize, 0.1, 0.8).ease(ease::inOutQuart).onEnd([this, isCash, onGone] {
    (isCash ? sounds().cashInjectionBought : sounds().shopCreditsBought).Play();
    (isCash ? topBar().delayCurrencyCount : topBar().delayZarvoCount) = false;
    topBar().UpdateCurrencies();
    rewardMainObj->setActive(false);
    tween::after(*this, 0.4, onGone);
  });
}

void Rewards_ModalContent::PostGiftHandler() {
  ++granted_.seen;
  Modal::Instance().KeepRest(*this, toJson(granted_));
  if (!rewardList_.empty()) return SetupRewardFlow(0);
  AnyModalContent::Close();
  if (leadsOn_) LeadOn();
}

/// To where the last reward is used.
void Rewards_ModalContent::LeadOn() {
  PageManager& pages = PageManager::Instance();
  if (currentPage() == PageState::Page_New_World_Tour) {
    pages.ReloadPage();  // it counts tickets, which aren't shown here
  } else if (shown_.kind == Kind::TrainingCamp) {
    pages.ShowPage(PageState::Page_Training_Camp);
  } else if (shown_.kind == Kind::StaffBooster) {
    goToOwnClub("Staff");
  }
}
