/*
 * Runs the page of the earlier world tour. Load asks the server, and ShowTour keeps the answer in
 * reply_, hides the optional parts and shows one state: between tours, a country, or the grand
 * prize. ShowCountry then leads to a flight, a waiting prize or the next rival, while ClaimGift
 * orders the prize and AfterClaim travels on. Two values stored for the club outlast the page: the
 * match whose points are still to be shown, and the country in which it has arrived. reply_ must
 * be set first, as the other steps take the current country from it.
 */
#include "competitions/tour/earlier/WorldTour_Slide.h"

#include "account/OwnClub.h"
#include "account/PlayerPrefsHelper.h"
#include "account/StoredOf.h"
#include "competitions/tour/earlier/FlagBehavior.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Replies.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Templates.h"
#include "platform/scene/TransformExtension.h"
#include "platform/scene/childrenOf.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/ArrangedMatch.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

StoredOfClub<QString> matchLeftFor{"ShowPointsOnReturn"};  // its id, until its points have been shown
StoredOfClub<QString> lastCountry{"world_tour_country"};   // in which the club has arrived
constexpr qint64 usualPause = 43'200;                      // seconds between two tours

LifetimeReward chestOf(int rarity) {
  LifetimeReward chest;
  chest.image = "chest";
  // Callers count rarities from 0, a chest counts from 1, as in the chests read from the reply.
  chest.rarity = rarity + 1;
  chest.term = "Game/Shop/raritychest";
  return chest;
}

const TourCalls& calls() {
  static const TourCalls calls{
      "tournament/create-world-tour-match", {EarlierTourReply::call}, [](const Json& data) -> WorldTour {
        const auto tour = recordFrom<EarlierTourReply>(data);
        const std::size_t current = tour.current();
        // Once all countries are over, current() equals their number, so an empty tour is returned
        // instead of reading past the end.
        return current < tour.countries.size() ? tour.countries[current] : WorldTourData();
      }};
  return calls;
}
const ProofFor matches{calls().arrange, matchWaits,
                       [](const Order& order) { return calls().hasMatch(order.shownFigure); }};

/// The call doesn't name the prize: if it were sent twice, it would open the next one, too.
const ProofFor prizes{"tournament/claim-world-tour-reward", isInClub, [](const Order& order) {
                        // shownFigure is the place of the prize when it was ordered. A claim in
                        // the third country stores 2; once the tour stands at 3, or no longer
                        // runs, that prize has been opened.
                        const auto isOpened = [finished = order.shownFigure](const EarlierTourReply& now) {
                          return !now.isRunning || qint64(now.current()) != finished;
                        };
                        return proofFrom<EarlierTourReply>(isOpened);
                      }};

void countToNextTour(Countdown& countdown, qint64 seconds) {
  countdown.setActive(seconds > 0);
  countdown.SetTextAround(text("Tournaments/Next world tour begins in")).ResetSeconds(double(seconds)).Play();
}

}  // namespace

void WorldTour_Slide::OnShow() {
  travellers->showOwn(ownKit());
  startButton->ButtonClick = [this] {
    // Forgotten, so that a new tour can begin with a flight even in the country where the club
    // arrived last.
    lastCountry = QString();
    Load(true);
  };
  claimButton->ButtonClick = [this] { ClaimGift(); };
  connect(flags, &QQuickItem::widthChanged, this, &WorldTour_Slide::ShareRow);
  rival->calls = &calls();
  rival->OnGoToMatch = [](qint64 match) { matchLeftFor = QString::number(match); };
  Load(false);
}

void WorldTour_Slide::Load(bool startsTour) {
  const auto refresh = dataTo<EarlierTourReply>([this](const EarlierTourReply& reply) {
    // A flight on the screen isn't disturbed by a refresh, but the time of the next refresh is
    // still taken from the reply.
    if (!travel->isActive()) ShowTour(reply);
    return soonest({reply.nextTourIn});
  });
  APICallManager::Fields fields;
  // Sent only from the start button; the refresh asks without this field.
  if (startsTour) fields = {{"start", "1"}};
  waiting->LoadOnce<EarlierTourReply>({EarlierTourReply::call, fields}, [this, refresh](const EarlierTourReply& reply) {
    refreshWhenDue(*waiting, {EarlierTourReply::call}, refresh, soonest({reply.nextTourIn}));
    ShowTour(reply);
    sayOnce(PlayerPrefsEvent::AFTER_TUT_FIRST_VISIT_WORLD_TOUR, StaffMembers::ASSISTANT_MANAGER,
            text("Staff/Staff_modals/earlier world tour"));
  });
}

void WorldTour_Slide::ShowTour(const EarlierTourReply& reply) {
  reply_ = reply;
  SetFlagsInTour();
  for (SceneItem* part :
       std::initializer_list<SceneItem*>{startButton, nextTourCountdown, nextTourNote, prize, journey, rival}) {
    part->setActive(false);
  }
  const std::size_t current = reply_.current();
  const int points = reply_.isRunning && current < reply_.countries.size() ? reply_.countries[current].points : 0;
  isGrandPrize_ = reply_.isRunning && current >= reply_.countries.size();
  countryPoints->setActive(!isGrandPrize_);
  track->show(reply_.chests, points, nextPrize(reply_.chests, points));
  pointsLabel->setText(QString::number(points));
  // This has to follow the loop above, which hides both countdowns.
  countToNextTour(reply_.isRunning ? *nextTourNote : *nextTourCountdown, reply_.nextTourIn);
  // The button and the countdown exclude each other: one needs a remaining time of 0 or less, the
  // other more than 0.
  if (!reply_.isRunning) return startButton->setActive(reply_.nextTourIn <= 0);
  if (isGrandPrize_) return ShowPrize(reply_.grandPrizeRarity, true);
  ShowCountry(reply_.countries[current]);
}

void WorldTour_Slide::SetFlagsInTour() {
  TransformExtension::Clear(flags);
  grandPrize->setSprite(chestOf(reply_.grandPrizeRarity).sprite());
  const std::size_t current = reply_.current();
  for (std::size_t i = 0; i < reply_.countries.size(); ++i) {
    auto* flag = copyTemplate<FlagBehavior>("Tour/FlagBehavior", flags);
    if (!flag) return;
    flag->Show(reply_.countries[i].country);
    if (!reply_.isRunning) continue;
    if (i < current) flag->CompletedCountry(reply_.countries[i].points);
    if (i == current) flag->ExpandCountry();
  }
  ShareRow();
}

void WorldTour_Slide::ShareRow() {
  constexpr double nameAndFlag = 400, between = 6;
  const std::vector<FlagBehavior*> all = childrenOf<FlagBehavior>(*flags);
  // At least two flags are assumed, so the divisor is never 0. With a width of 1000 and 7 flags
  // the slot is (1000 - 400) / 6 - 6 = 94.
  const double others = double(std::max<std::size_t>(2, all.size())) - 1;
  for (FlagBehavior* flag : all) flag->SetSlot((flags->width() - nameAndFlag) / others - between);
}

void WorldTour_Slide::ShowCountry(const WorldTourData& country) {
  if (country.startIn > 0) {
    travel->depart({});
    return TravelTo(country, country.startIn);
  }
  journey->setActive(true);
  journey->show(country);
  // Comes before the prize, so that the points of the last match are also shown when that match
  // completes the country.
  ReturningFromMatch(country);
  // With 4 points the prize is an empty chest and the button says Continue; from 5 points on
  // chestFor picks the chest.
  if (country.hasRewardWaiting()) return ShowPrize(reply_.chestFor(country.points), country.points >= leastForChest);
  if (!country.next()) return;
  rival->setActive(true);
  rival->show(*country.next(), country.next()->id != 0);
  if (country.played() == 0) ArriveIn(country);
}

/// The first visit to a country begins with the flight there, unless it is the club's own.
void WorldTour_Slide::ArriveIn(const WorldTourData& country) {
  if (lastCountry.value() == country.country) return;
  // Stored before the flight, so that it isn't repeated when the page is loaded again before the
  // first match is played.
  lastCountry = country.country;
  const std::size_t current = reply_.current();
  const QString from = current > 0 ? reply_.countries[current - 1].country : ownClub().country;
  if (from.toLower() == country.country.toLower()) return;
  travel->flyOver(TravelStop::in(from), TravelStop::in(country.country),
                  [] { sounds().preMatchBlueBoxEntryAndRollOutAnimation.Play(); });
}

void WorldTour_Slide::TravelTo(const WorldTourData& country, qint64 seconds) {
  // After the reload ArriveIn finds the country already stored and doesn't fly there again. The
  // code is copied, because the callback runs after this method has returned.
  travel->OnStartTour = [code = country.country] {
    lastCountry = code;
    PageManager::Instance().ReloadPage();
  };
  travel->flyTo(country.country, seconds);
}

/// After a match the page shows what it has brought.
void WorldTour_Slide::ReturningFromMatch(const WorldTourData& country) {
  const qint64 left = matchLeftFor.value().toLongLong();
  const TourMatch* last = country.played() > 0 ? &country.matches[country.played() - 1] : nullptr;
  // The stored id is kept until that match is the last one played, so a visit before its result is
  // known loses nothing.
  if (left == 0 || !last || last->id != left) return;
  matchLeftFor = "0";
  // ShowTour has already written the total, so the label goes back first: 7 points after a win
  // start at 4 and become 7 when the gain arrives.
  const int points = country.points, before = points - last->points;
  pointsLabel->setText(QString::number(before));
  sounds().generalSwipe.Play();
  // The capture copies the country itself, not the reference, so it stays valid if reply_ is
  // replaced during the animation.
  gain->play(country, last->points, *pointsLabel, [=, this] {
    pointsLabel->setText(QString::number(points));
    const int reached = reply_.chestsAt(points);
    // With chests at 5 and 9, going from 8 to 11 points raises chestsAt from 1 to 2, and the chest
    // at index 1 pops.
    if (reached > reply_.chestsAt(before)) track->pop(reached - 1);
    (country.next() ? sounds().preMatchBlueBoxEntryAndRollOutAnimation : sounds().teamSelectShirtWobble).Play();
  });
}

// --- Prizes ---

void WorldTour_Slide::ShowPrize(int rarity, bool isChest) {
  prize->setActive(true);
  prizeImage->setSprite(isChest ? chestOf(rarity).sprite() : "chests/chestEmpty");
  claimButton->SetLabel(text(isChest ? "Misc/Buttons/Claim" : "Misc/Buttons/Continue"));
}

void WorldTour_Slide::ClaimGift() {
  // At the grand prize current() is past the last country, so isGrandPrize_ has to be tested
  // before indexing.
  const int rarity =
      isGrandPrize_ ? reply_.grandPrizeRarity : reply_.chestFor(reply_.countries[reply_.current()].points);
  // The time is taken when the button is pressed, before the order is placed, so that AfterClaim
  // can subtract what has passed since.
  const Callback<const AfterPrize&> onSeen{
      *this, [this, claimedAt = gameClock().unixTime()](const AfterPrize& next) { AfterClaim(next, claimedAt); }};
  const auto reveal = [rarity, onSeen, isGrandPrize = isGrandPrize_](const Json& reply) {
    const auto next = recordFrom<AfterPrize>(dataOf(reply));
    if (!next.hasRewards) return onSeen(next);
    openModal(RewardsModal{.data = reply, .chestAmount = 3, .rarity = rarity + 1, .confetti = isGrandPrize ? 1 : 0},
              {PageManager::Instance(), [onSeen, next] { onSeen(next); }});
  };
  // The claim may only go out while the server's tour stands at the place shown here; otherwise it
  // would open a different prize.
  const auto isAsShown = [current = reply_.current()](const EarlierTourReply& now) {
    return now.isRunning && now.current() == current;
  };
  placeOrder({.call = {"tournament/claim-world-tour-reward"},
              .ifLost = prizes,
              .onlyIf = proofFrom<EarlierTourReply>(isAsShown),
              .shownFigure = qint64(reply_.current()),
              .button = claimButton,
              .brings = reveal});
}

/// To the next country, to the grand prize, or home.
void WorldTour_Slide::AfterClaim(const AfterPrize& next, qint64 claimedAt) {
  for (SceneItem* part : std::initializer_list<SceneItem*>{prize, journey, nextTourNote}) part->setActive(false);
  if (!isGrandPrize_) sounds().sponsorStamp.Play();  // on the country that is finished
  const std::size_t current = reply_.current();
  const bool hasNext = current + 1 < reply_.countries.size();
  // reply_ still describes the state before the claim. At the grand prize of 8 countries current
  // is 8, so the flight starts from index 7.
  const TravelStop here = TravelStop::in(reply_.countries[std::min(current, reply_.countries.size() - 1)].country);
  if (!isGrandPrize_ && !hasNext) {
    const LifetimeReward grand = chestOf(reply_.grandPrizeRarity);
    // After the last country the flight goes to the grand prize, and loading again brings the
    // reply in which it can be claimed.
    return travel->flyOver(here, {grand.sprite(), grand.text()}, [this] {
      sounds().teamSelectShirtWobble.Play();
      Load(false);
    });
  }
  if (hasNext && next.nextCountryIn) {
    travel->depart(reply_.countries[current].country);
    const qint64 gone = gameClock().unixTime() - claimedAt;  // while the user looked at the prize
    // If the next country opens in 3600 seconds and 20 have passed, 3580 are left; the wait is
    // kept at 1 or more.
    return TravelTo(reply_.countries[current + 1], qMax<qint64>(1, *next.nextCountryIn - gone));
  }
  // Reached after the grand prize, and also when the answer gives no time for the next country.
  travel->flyOver(here, TravelStop::in(ownClub().country), [] {});
  countToNextTour(*nextTourCountdown, next.nextTourIn.value_or(usualPause));
}
