/*
 * Runs the youth page from loading to reload. LoadData fetches a reply, and OnData shows either
 * the coach or the choice of searches. A pull from either goes through StartYouthPull as an order;
 * its answer becomes cards, then goodwill flying to the meter, and at last a page reload or, for a
 * beginner, the welcome page. Two fields tie this together: reply_ tells throughout whether this
 * is a first pull, and unseen_ holds the order until the cards have been seen, so that leaving
 * early still brings news of the players.
 */
#include "academy/Youth_Slide.h"

#include "academy/search/YouthWishes.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "players/PlayerCard.h"
#include "players/PlayerDeals.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/Reminders.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/UntoldOrders.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

/// An offer ends, or a search is free again.
DueIn whenDue(const YouthReply& reply) {
  DueIn first = soonest({reply.offerExpiresIn, reply.timeToMidnight, reply.isSeasonUpdate ? underWay : 0});
  for (const YouthReply::Pull& pull : reply.pulls) first = soonest({first.value_or(0), pull.freeIn});
  return first;
}

/// Nothing when there is no such search any more.
std::optional<qint64> priceIn(const YouthReply& reply, int type, int wishes) {
  const auto same = std::ranges::find(reply.pulls, type, &YouthReply::Pull::type);
  return same == reply.pulls.end() ? std::nullopt : std::optional(reply.priceOf(*same, wishes));
}

/// They are marked in his squad.
const ToldLater newPlayers{.words = "Players/Youth/Coach after leaving",
                           .speaker = StaffMembers::YOUTH_ACADEMY_COACH,
                           .page = PageState::Page_Squad};

/// Whether the kind can be used is no proof: at midnight it is free again. What was paid or earned is.
const ProofFor searches{
    "player/pull-youth2", newPlayers, [](const Order& order) {
      const int type = order.field("youth_type").toInt();
      // The wishes are counted from the fields that were sent, not from the stored ones, which may
      // have changed since the order.
      const int wishes = !order.field("style").isEmpty() + !order.field("position").isEmpty();
      const auto hasSearched = [type, wishes, price = order.shownFigure](const Json& data, const Purse& purse,
                                                                         const Json& told) -> std::optional<bool> {
        const YouthReply now = youthReplyFrom({{"data", data}}), before = youthReplyFrom({{"data", told}});
        const bool isFirst = told.empty();
        // A first search has no earlier data to compare with; it is proved by the first pull no
        // longer being on offer.
        if (isFirst) return !now.isFirstPull;
        const auto rests = [type](const YouthReply::Pull& pull) { return pull.type == type && !pull.isAvailable; };
        // Resting now is a sign only if the kind did not rest before; otherwise an older search
        // would pass for this one.
        const bool restsSince = std::ranges::any_of(now.pulls, rests) && std::ranges::none_of(before.pulls, rests);
        const bool isSeen = restsSince || now.goodwill.points > before.goodwill.points;
        // A free search leaves no payment to look for, so only the signs in the reply can speak
        // for it. A paid one without such signs is looked up in the purse.
        if (price == 0 || isSeen) return passingProof(isSeen, purse);
        // The price is worked out from the data before the order; the figure shown to the user
        // steps in when that data lacks the kind.
        return purse.hasPaid(priceIn(before, type, wishes).value_or(price));
      };
      return proofFrom<Json>(youthQuestion(), hasSearched);
    }};

/// The user has left before their cards had turned.
void tellOfNewPlayers(const Order& search) {
  StaffModal news = staffNews(newPlayers.speaker, newPlayers.inWords(), "Game/Shop/Show me");
  news.pageStateLink = newPlayers.page;
  // The callback is bound to the page manager and holds its own copy of the order, because this
  // slide is just being left.
  openModal(news, {PageManager::Instance(), [search] { UntoldOrders::forget(search); }});
}

}  // namespace

void Youth_Slide::componentComplete() {
  Slide::componentComplete();
  prePullOverlay->OnPull = [this](const YouthReply::Pull& pull, qint64 price) { StartYouthPull(pull, price); };
  // The coach's button has no pull to hand over: a default one goes in, at price 0.
  coach->buttonWelcomePull->ButtonClick = [this] { StartYouthPull({}, 0); };
  youthCards->OnContinue = [this] { PostPullAnimation(); };
  youthCards->OnSeen = [this] {
    // The exchange empties unseen_ first, so onDisable has nothing left to tell and a second call
    // does nothing.
    if (unseen_) UntoldOrders::forget(*std::exchange(unseen_, {}));
  };
}

void Youth_Slide::onEnable() {
  Slide::onEnable();
  Alerts::HideYouthAcademyNotification();
}

void Youth_Slide::onDisable() {
  Slide::onDisable();
  PlayerCard::ClosePlayerCard3D();
  if (topBar().isTopBarUp) topBar().LiftTopBarDown();
  // The handler set in YouthPullSuccess points at this slide, so it must not outlast the slide's
  // time on screen.
  PageManager::Instance().interceptBack = nullptr;
  if (unseen_) tellOfNewPlayers(*unseen_);
}

void Youth_Slide::LoadData() {
  waiting->LoadWhole(youthQuestion(), [this](const Json& json) {
    const YouthReply reply = youthReplyFrom(json);
    // A refresh during the reveal would replace reply_ and the overlay under the running
    // animation. The data is dropped then, but the next due time is still returned, so refreshing
    // goes on.
    const bool isRevealing = youthCards->isActive() || gainedGoodwillAmount_ > 0;
    if (!isRevealing) OnData(reply);
    return whenDue(reply);
  });
}

void Youth_Slide::OnData(const YouthReply& reply) {
  // First means that no pulls were held so far. It has to be read from the old reply, which the
  // exchange hands back while storing the new one.
  const bool isFirst = std::exchange(reply_, reply).pulls.empty();
  // A refresh keeps the kind the user has moved to, as long as the choice is on screen.
  const std::size_t chosen = prePullOverlay->isActive() ? std::size_t(prePullOverlay->TierChosen()) : reply.shownFirst;
  RememberRests();
  if (reply.isResting()) {
    prePullOverlay->setActive(false);
    coach->show(reply);
  } else {
    coach->setActive(false);
    const bool isWelcome = isFirst && PageManager::Instance().GetPageOptions().Get<YouthPage>().isWelcome;
    prePullOverlay->Show(reply, isWelcome ? 0 : isFirst ? reply.shownFirst : chosen);
  }

  using namespace Zarvo::DeltaDNA_Engage;
  if (isFirst && !reply.pulls.empty() && FirstTransfer::isGiftOver()) Engage(DecisionPoints::YOUTH);
}

/// The device tells when a search can be used again.
void Youth_Slide::RememberRests() const {
  // The pull's index is added, so the third pull has 702 and a later call uses the same number for
  // the same pull.
  constexpr int firstReminder = 700;  // each pull has one of its own
  for (int i = 0; i < int(reply_.pulls.size()); ++i) {
    const YouthReply::Pull& pull = reply_.pulls[std::size_t(i)];
    if (pull.freeIn < 0) continue;
    const QDateTime ready = gameClock().utcNow().addSecs(pull.freeIn);
    Reminders::setYouthSearchAt(i, ready.toString(Qt::ISODate));
    // The ready time is stored even for a pull that can be used now, but only one still resting
    // gets a notification.
    if (pull.isAvailable || pull.freeIn == 0) continue;
    using enum LocalNotificationHelper::NotificationType;
    LocalNotificationHelper::Schedule(YOUTH_PULL_READY, pull.freeIn, firstReminder + i);
  }
}

void Youth_Slide::StartYouthPull(const YouthReply::Pull& pull, qint64 price) {
  APICallManager::Fields fields{{"youth_type", QString::number(pull.type)}, {"goodwill", "1"}};
  const YouthWishes wishes = YouthWishes::stored();
  // Stored wishes are left out of the first search, whose pull comes with no choice of them.
  if (!reply_.isFirstPull && wishes.playerType) fields.push_back({"style", wishes.style()});
  if (!reply_.isFirstPull && wishes.position) fields.push_back({"position", wishes.positionCode()});
  // Checks fresh data against what the user agreed to. If 200 was shown under an offer that has
  // since ended and the price is 250 again, the check fails; so it does when the added potential
  // has shrunk. A kind that is no longer listed passes.
  const auto isAsGood = [pull, price, wishes = wishes.count()](const Json& data) {
    const YouthReply now = youthReplyFrom({{"data", data}});
    const auto same = std::ranges::find(now.pulls, pull.type, &YouthReply::Pull::type);
    return same == now.pulls.end() ||
           (priceIn(now, pull.type, wishes) <= price && same->morePotential >= pull.morePotential);
  };
  // The user may choose another one before the answer comes.
  const int tier = reply_.isFirstPull ? 0 : prePullOverlay->TierChosen();
  const APICallManager::Call pullCall{"player/pull-youth2", fields};
  const auto onGranted = [this, tier, pullCall, price](const FoundPlayers& found) {
    YouthPullSuccess(found, tier);
    const Order search{.call = pullCall, .ifLost = searches, .shownFigure = price};
    // YouthPullSuccess has to run first, since it is what brings up the cards. If they are up, the
    // order is kept until OnSeen; if the answer was lost or empty, there is nothing to wait for
    // and it is forgotten at once.
    youthCards->isActive() ? void(unseen_ = search) : UntoldOrders::forget(search);
  };
  placeOrder({.call = pullCall,
              .ifLost = searches,
              .onlyIf = reply_.isFirstPull ? OrderProof() : proofFrom<Json>(youthQuestion(), isAsGood),
              .shownFigure = price,
              .blocksTaps = true,
              .isSeenLater = true,
              .onGranted = {*this, onGranted}});
}

void Youth_Slide::YouthPullSuccess(const FoundPlayers& found, int tier) {
  // No list at all and an empty list differ: the first means the answer was lost although the
  // search went through, the second that the pull failed.
  if (!found.players) return TellOfLostPull();
  if (found.players->empty()) return FailPull();
  gainedGoodwillAmount_ = found.goodwill;
  if (reply_.isFirstPull) topBar().LiftTopBarUp();
  youthCards->ShowCardPack(*found.players, tier, reply_.isFirstPull);
  // The back key works on the cards while they are up: it turns them or goes on, as GoOn decides.
  PageManager::Instance().interceptBack = [this] {
    if (youthCards->isActive()) youthCards->GoOn();
    return youthCards->isActive();
  };
}

/// A beginner isn't led away from his lesson.
void Youth_Slide::TellOfLostPull() {
  StaffNews told{staffNews(StaffMembers::YOUTH_ACADEMY_COACH, text("Players/Youth/Coach after a lost answer"))};
  if (!reply_.isFirstPull) {
    told.buttonText = text("Game/Shop/Show me");
    told.pageStateLink = PageState::Page_Squad;
  }
  openModal(told);
  LoadData();
}

void Youth_Slide::FailPull() {
  ModalConfig::PopFailure();
  LoadData();
}

void Youth_Slide::PostPullAnimation() {
  const auto goOn = [this] { reply_.isFirstPull ? AfterFirstPull() : ReloadAfterLook(); };
  // Without goodwill to show, the meter's animation is skipped and the last step follows directly.
  if (gainedGoodwillAmount_ <= 0 || reply_.pulls.empty()) return goOn();
  tween::fadeTo(*youthCards, 0, 0.2).onEnd([this] { youthCards->setActive(false); });
  if (reply_.isFirstPull) {
    coach->setActive(false);
    // The meter is part of the choice overlay, so a beginner, who came by way of the coach, needs
    // it brought up before the goodwill can fly there.
    prePullOverlay->Show(reply_, 0);
  }
  prePullOverlay->GainGoodwill(gainedGoodwillAmount_, goOn);
}

/// Not while the user claims the chest or reads something.
void Youth_Slide::ReloadAfterLook() {
  const GoodwillMeter& meter = *prePullOverlay->goodwillHolder;
  // No gain reloads without delay, an ordinary gain leaves 1 second to look, and a meter that has
  // just become full leaves 3, time enough to reach for the chest.
  const double timeToLook = gainedGoodwillAmount_ <= 0 ? 0 : meter.isClaimable() ? 3 : 1;  // seconds
  // After that time it looks every half second whether the modal is closed and the claim button
  // idle, and reloads only then.
  tween::every(*this, timeToLook, 0.5, [&meter] {
    const bool isBusy = !Modal::Instance().IsFree() || meter.goodwillClaimButton->isBusy();
    if (!isBusy) PageManager::Instance().ReloadPage();
  });
}

/// The new user learns what else there is to find: the next free search waits already.
void Youth_Slide::AfterFirstPull() {
  topBar().LiftTopBarDown();
  // OnData reads isWelcome from these options and then opens the choice at index 0 instead of the
  // reply's own suggestion.
  PageManager::Instance().ShowPage(PageState::Page_Youth, YouthPage{.isWelcome = true}, false);
  markDone(TutorialEvent::YOUTH_ARROW);
}
