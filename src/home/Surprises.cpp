#include "home/Surprises.h"

#include "account/OfUser.h"
#include "app/LoginManager.h"
#include "app/UntoldMatch.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "home/WelcomeBack_ModalContent.h"
#include "home/season/SeasonEvaluation_Modal.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/MatchModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/UntoldOrders.h"
#include "ui/widgets/ownLeague.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

const APICallManager::Call seasonClaim{"club/claim-season-evaluation"};
OfUser<bool> isSeasonUnclear;  // claimed, but nobody has answered: the server may have paid
OfUser<bool> wasHereInSeason;  // otherwise the login has already brought the new league

/// The server sends the evaluation only once, so the device keeps it until it has been seen. A user who was away
/// for a season is told of the last one, and gets what both have brought.
void keepSeason(Json evaluation) {
  const std::optional<Json> earlier = News::take(SeasonEvaluationModal::news);
  if (earlier && CheckIfJTokenExists(*earlier, "rewards")) {
    Json& rewards = evaluation["rewards"];
    for (const Json& reward : earlier->at("rewards")) rewards.push_back(reward);
  }
  News::keep(SeasonEvaluationModal::news, evaluation);
}

/// The server has paid, but what the board says is lost.
const ToldLater lostReport{.words = "Game/Orders/Season unheard", .page = PageState::Page_Club_HistoryStats};

void keepLostReport() {
  StaffNews told{staffNews(lostReport.speaker, lostReport.inWords(), "Game/Shop/Show me")};
  told.pageStateLink = lostReport.page;
  News::keep(told);
}

}  // namespace

Surprises::Surprises() {
  constexpr double breath = 0.25;  // seconds between two of them
  tween::every(*this, breath, breath, [this] { openNext(); });
}

void Surprises::await(const HubReply& hub, GiftPanel& giftPanel) {
  waiting_.clear();
  // These rewards are still waiting at the server, so they were not claimed at an earlier start: nothing to find out.
  if (hub.seasonEvaluationClaim) UntoldOrders::forget(seasonClaim);
  if (LoginManager::Instance().hasReturnReward) UntoldOrders::forget(WelcomeBack_ModalContent::claim);
  const LoginGift offered = hub.gift ? LoginGift(*hub.gift) : LoginGift();
  if (offered.isReady()) UntoldOrders::forget(offered.claimCall());
  UntoldOrders::findOut();
  if (LoginManager::Instance().hasReturnReward) {
    waiting_.push_back([this] {
      const bool isThere = LoginManager::Instance().hasReturnReward;  // it may have been on its way till now
      if (isThere && isFirst("welcome")) openModal(WelcomeBackModal{});
    });
  }
  const bool isLive = hub.nextMatch && hub.nextMatch->isLive;
  if (std::exchange(isLive_, isLive) != isLive) asked_.clear();
  for (const qint64 match : UntoldMatch::all()) waiting_.push_back([this, match] { askForMatch(match); });
  if (std::exchange(*isSeasonUnclear, false) && !hub.seasonEvaluationClaim) {
    UntoldOrders::forget(seasonClaim);
    keepLostReport();
  }
  claimsSeason_ = hub.seasonEvaluationClaim;
  if (claimsSeason_) {
    waiting_.push_back([this] { claimEvaluation(); });
    if (std::exchange(*wasHereInSeason, false)) learnOwnLeague();
  } else {
    *wasHereInSeason = true;
  }
  const auto awaitGift = [this, &giftPanel] {
    waiting_.push_back([this, &giftPanel] {
      const LoginGift& gift = giftPanel.gift();
      if (gift.takeNews() && (!gift.isReady() || isFirst(gift.type()))) giftPanel.open();
    });
  };
  giftPanel.OnReady = awaitGift;
  giftPanel.show(offered);
  if (hub.gift) awaitGift();
}

bool Surprises::areWaiting() const {
  return isAsking_ || !waiting_.empty() || News::areWaiting() || UntoldOrders::areBeingFoundOut();
}

bool Surprises::isFirst(const QString& surprise) { return opened_.insert(surprise).second; }

void Surprises::openNext() {
  const PageManager& pages = PageManager::Instance();
  if (isAsking_ || pages.IsCovered() || !pages.modal->IsFree()) return;
  if (!claimsSeason_ && News::areWaiting()) return News::openNext();
  if (waiting_.empty() || isRewardUnderWay()) return;  // which may be the gift that waits here
  const auto open = std::move(waiting_.front());
  waiting_.pop_front();
  open();
}

void Surprises::askForMatch(qint64 match) {
  constexpr qint64 pause = 60;  // seconds; home itself loads again more often while a match is played
  const qint64 now = gameClock().unixTime();
  if (!UntoldMatch::isWaiting(match)) return;  // the user has just read how it ended
  if (asked_.contains(match) && now - asked_[match] < pause) return;
  asked_[match] = now;
  isAsking_ = true;
  const auto onResult = [this](const std::optional<PostMatchModal>& result) {
    isAsking_ = false;
    if (result) waiting_.push_front([result] { openModal(*result); });
  };
  UntoldMatch::ask(match, {*this, onResult});
}

/// The server sends the evaluation only once. If the user has left the page by then, it is shown at his next visit.
void Surprises::claimEvaluation() {
  static const Owner client;
  isAsking_ = true;
  claimsSeason_ = false;
  topBar().HoldCurrencies();
  const Callback<> finish{*this, [this] {
                            isAsking_ = false;
                            if (!News::areWaiting()) topBar().ResumeCurrencies();
                          }};
  const auto onReply = [finish](const Json& reply) {
    if (CheckIfJTokenExists(reply, "data", "season_evaluation")) keepSeason(reply["data"]["season_evaluation"]);
    finish();
    if (!CheckIfJTokenExists(reply, "error")) return;
    topBar().ResumeCurrencies();
    keepLostReport();
  };
  const auto onRefused = [finish](const Order::Refusal& refusal) {
    finish();  // no message: the client claims it by itself
    *isSeasonUnclear = !refusal.wasAnswered();
  };
  placeOrder({.call = seasonClaim,
              .ifLost = Order::claimAgain(lostReport),
              .onGranted = {client, onReply},
              .onRefused = {client, onRefused}});
}
