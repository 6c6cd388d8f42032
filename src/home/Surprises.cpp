#include "home/Surprises.h"

#include "account/OfUser.h"
#include "app/LoginManager.h"
#include "app/UntoldMatch.h"
#include "home/WelcomeBack_ModalContent.h"
#include "home/season/SeasonEvaluation_Modal.h"
#include "platform/motion/Tween.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/Order.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

OfUser<std::optional<SeasonEvaluation>> seasonToTell;  // claimed, but not seen yet

void tellSeason() {
  const auto season = std::exchange(*seasonToTell, std::nullopt);
  if (season) openModal(SeasonEvaluationModal{*season});
}

}  // namespace

Surprises::Surprises() {
  constexpr double breath = 0.25;  // seconds between two of them
  tween::every(*this, breath, breath, [this] { OpenNext(); });
}

void Surprises::Await(const HubReply& hub, GiftPanel& giftPanel) {
  waiting_.clear();
  if (LoginManager::Instance().hasReturnReward) waiting_.push_back([] { openModal(WelcomeBackModal{}); });
  if (UntoldMatch::isWaiting()) waiting_.push_back([this] { AskForMatch(); });
  if (*seasonToTell) waiting_.push_back(tellSeason);
  if (hub.seasonEvaluationClaim) waiting_.push_back([this] { ClaimEvaluation(); });
  const auto awaitGift = [this, &giftPanel] {
    waiting_.push_back([&giftPanel] {
      if (giftPanel.gift().takeNews()) giftPanel.Open();
    });
  };
  giftPanel.OnReady = awaitGift;
  giftPanel.Show(hub.gift ? LoginGift(*hub.gift) : LoginGift());
  if (hub.gift) awaitGift();
}

void Surprises::OpenNext() {
  const PageManager& pages = PageManager::Instance();
  if (waiting_.empty() || isAsking_ || pages.IsCovered() || !pages.modal->IsFree()) return;
  const auto open = std::move(waiting_.front());
  waiting_.pop_front();
  open();
}

void Surprises::AskForMatch() {
  isAsking_ = true;
  UntoldMatch::ask({*this, [this](const std::optional<PostMatchModal>& result) {
                      isAsking_ = false;
                      if (!result) return;
                      waiting_.push_front([result] {
                        UntoldMatch::end();
                        openModal(*result);
                      });
                    }});
}

/// The server tells it once. When the user has left the page by then, it waits for his next visit.
void Surprises::ClaimEvaluation() {
  static const Owner client;
  isAsking_ = true;
  PageManager::Instance().topAppBar->HoldCurrencies();
  const Callback<> finish{*this, [this] {
                            isAsking_ = false;
                            if (*seasonToTell) return waiting_.push_front(tellSeason);
                            PageManager::Instance().topAppBar->ResumeCurrencies();
                          }};
  const auto onReply = [finish](const Json& reply) {
    if (CheckIfJTokenExists(reply, "data", "season_evaluation")) {
      *seasonToTell = recordFrom<SeasonEvaluation>(reply["data"]["season_evaluation"]);
    }
    finish();
  };
  placeOrder({.call = {"club/claim-season-evaluation"},
              .ifLost = Order::claimAgain,
              .onGranted = {client, onReply},
              .onRefused = {client, [finish](const Order::Refusal&) { finish(); }}});  // he hasn't asked for it
}
