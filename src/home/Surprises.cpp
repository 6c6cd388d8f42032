#include "home/Surprises.h"

#include "account/DataManager.h"
#include "core/net/APICallManager.h"
#include "home/WelcomeBack_ModalContent.h"
#include "home/season/SeasonEvaluation_Modal.h"
#include "platform/motion/Tween.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/navigation/PageManager.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

Surprises::Surprises() {
  constexpr double breath = 0.25;  // seconds between two of them
  tween::every(*this, breath, breath, [this] { OpenNext(); });
}

void Surprises::Await(const HubReply& hub, GiftPanel& giftPanel) {
  waiting_.clear();
  if (DataManager::Instance().HasReturnReward()) waiting_.push_back([] { openModal(WelcomeBackModal{}); });
  if (hub.seasonEvaluationClaim) waiting_.push_back([this] { ClaimEvaluation(); });
  const auto awaitGift = [this, &giftPanel](const LoginGift& gift) {
    waiting_.push_back([&giftPanel, gift] {
      if (gift.takeNews()) giftPanel.Open();
    });
  };
  giftPanel.OnReady = awaitGift;
  giftPanel.Show(hub.gift ? LoginGift(*hub.gift) : LoginGift());
  if (hub.gift) awaitGift(LoginGift(*hub.gift));
}

void Surprises::OpenNext() {
  const PageManager& pages = PageManager::Instance();
  if (waiting_.empty() || isAsking_ || pages.IsCovered() || !pages.modal->IsFree()) return;
  const auto open = std::move(waiting_.front());
  waiting_.pop_front();
  open();
}

/// Only when it can be shown: it is told once.
void Surprises::ClaimEvaluation() {
  isAsking_ = true;
  TopAppBar& bar = *PageManager::Instance().topAppBar;
  bar.HoldCurrencies();
  const auto onReply = [this, &bar](const Json& reply) {
    isAsking_ = false;
    if (!CheckIfJTokenExists(reply, "data", "season_evaluation")) return bar.ResumeCurrencies();
    openModal(SeasonEvaluationModal{recordFrom<SeasonEvaluation>(reply["data"]["season_evaluation"])});
  };
  const auto onFail = [this, &bar](const QString&) {
    isAsking_ = false;
    bar.ResumeCurrencies();
  };
  APICallManager::Instance().PostNoRepost({}, "club/claim-season-evaluation", {*this, onReply}, {*this, onFail},
                                          {*this, [](const QString&) {}});  // nobody waits for it
}
