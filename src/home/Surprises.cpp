#include "home/Surprises.h"

#include "account/OfUser.h"
#include "account/OwnClub.h"
#include "account/Purse.h"
#include "app/LoginManager.h"
#include "app/UntoldMatch.h"
#include "core/util/StaffMembers.h"
#include "home/WelcomeBack_ModalContent.h"
#include "home/season/SeasonEvaluation_Modal.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/Order.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

OfUser<std::function<void()>> untoldSeason;           // claimed, but not seen yet
OfUser<std::optional<Purse>> purseAtUnansweredClaim;  // which may have been paid all the same
OfUser<bool> wasHereInSeason;                         // else his login has told of the new league

void tellSeason() {
  if (const auto tell = std::exchange(*untoldSeason, nullptr)) tell();
}

/// The server tells only once how a season went. When that answer is lost, his money shows what was paid.
void keepWhatCame(const Purse& before) {
  const Json rewards = before.gains();
  if (rewards.empty()) return;
  *untoldSeason = [rewards] {
    static const Owner client;
    openModal(staffNews(StaffMembers::SECRETARY, text("Staff/Staff_modals/Welcome to the new season, boss!")),
              {client, [rewards] { openModal(RewardsModal{.data = rewards}); }});
  };
}

/// Who has gone up or down plays in another league from now on.
void learnOwnLeague() {
  if (!std::exchange(*wasHereInSeason, false)) return;
  const auto onReply = [](const Json& reply) {
    std::vector<Zarvo::Club> clubs;
    Members{reply}("data", "clubs", clubs);
    std::ranges::for_each(clubs, takeOwnLeague);
  };
  APICallManager::Instance().Ask({"tournament/get-league-2"}, onReply);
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
  const auto unanswered = std::exchange(*purseAtUnansweredClaim, std::nullopt);
  if (unanswered && !hub.seasonEvaluationClaim) keepWhatCame(*unanswered);
  if (*untoldSeason) waiting_.push_back(tellSeason);
  if (hub.seasonEvaluationClaim)
    waiting_.push_back([this] { ClaimEvaluation(); });
  else
    *wasHereInSeason = true;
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
  learnOwnLeague();
  PageManager::Instance().topAppBar->HoldCurrencies();
  const Callback<> finish{*this, [this] {
                            isAsking_ = false;
                            if (*untoldSeason) return waiting_.push_front(tellSeason);
                            PageManager::Instance().topAppBar->ResumeCurrencies();
                          }};
  const Purse before;
  const auto onReply = [finish, before](const Json& reply) {
    if (CheckIfJTokenExists(reply, "data", "season_evaluation")) {
      const auto season = recordFrom<SeasonEvaluation>(reply["data"]["season_evaluation"]);
      *untoldSeason = [season] { openModal(SeasonEvaluationModal{season}); };
    } else {
      keepWhatCame(before);
    }
    finish();
  };
  const auto onRefused = [finish, before](const Order::Refusal& refusal) {
    if (!refusal.wasAnswered()) *purseAtUnansweredClaim = before;
    finish();  // in silence: he hasn't asked for it
  };
  placeOrder({.call = {"club/claim-season-evaluation"},
              .ifLost = Order::claimAgain,
              .onGranted = {client, onReply},
              .onRefused = {client, onRefused}});
}
