/*
 * Keeps track of the booster cards from the deal to the end of their effect, driven by the
 * controller's events and a check in each frame. A card that is played locks the orders and goes
 * to the server; a refusal deals the cards anew, while a boost told in a minute clears them and
 * enters the running list. The flags boostUsed and tacticsLocked are shared with the controller,
 * so their order of change matters.
 */
#include "match/MatchBoosters.h"

#include <algorithm>

#include "account/OwnClub.h"
#include "platform/motion/FrameLoop.h"

MatchBoosters::MatchBoosters(MatchController& controller) : controller_(controller) {
  controller.OnSetUpBoosterCards.add(*this, [this] { Deal(); });
  controller.OnBoostUsed.add(
      *this, [this](int minute, const auto& boost, bool isPast) { OnBoostUsed(minute, boost, isPast); });
  for (Event<>* end : {&controller.OnPenaltiesStarted, &controller.OnEndMatch}) {
    end->add(*this, [this] {
      Clear();
      EndRunning(true);
    });
  }
  controller.OnOrdersOver.add(*this, [this] { Clear(); });
  frameLoop().eachFrame(*this, [this] { EndRunning(false); });
}

void MatchBoosters::Deal() {
  const bool isOpen = controller_.matchActive && controller_.matchRunningType != MatchRunningType::RELIVE &&
                      !controller_.AreOrdersOver();
  if (!isOpen || controller_.boostUsed || !controller_.IsMyTeamPlaying()) return;
  areDealt_ = true;
  OnDeal.raise();
}

void MatchBoosters::Clear() {
  // The exchange lets the event out once per deal, however often the match asks for clearing.
  if (std::exchange(areDealt_, false)) OnClear.raise();
}

const char* MatchBoosters::CommandOf(MatchBooster card) {
  // Indexed by the value of the enum, so both must keep the same order; at() throws for a value
  // beyond the list.
  static constexpr std::array commands{"", "boost_def", "boost_mid", "boost_att"};
  return commands.at(std::size_t(card));
}

void MatchBoosters::Activate(MatchBooster card) {
  if (card == MatchBooster::NONE || !CanPlay()) return;
  // Set before the order leaves, so that a second tap fails in CanPlay while the answer is due.
  controller_.tacticsLocked = controller_.boostUsed = isPending_ = true;
  controller_.GiveOrders({{CommandOf(card)}}, {*this, [this](bool isDone) {
                                                 if (!isDone) Withdraw();
                                               }});
}

void MatchBoosters::Withdraw() {
  // Has to come before Deal, which returns at once while boostUsed is set.
  controller_.boostUsed = isPending_ = false;
  OnWithdraw.raise();
  Deal();
}

void MatchBoosters::OnBoostUsed(int startMinute, const Zarvo::MatchReport::Boost& boost, bool isPast) {
  // Played in minute 20 for 10 minutes, a boost ends at 30 and is already over when minute 30
  // begins.
  const int end = startMinute + boost.mins;
  if (boost.team == ownClub().id) {
    if (!isPast) controller_.tacticsLocked = false;
    isPending_ = false;
    Clear();
  }
  const auto isSame = [&](const Running& one) { return one.club == boost.team && one.endMinute == end; };
  const bool isTold = std::ranges::any_of(running_, isSame);  // the match comes again after a break in the line
  const bool isKnown = boost.type != MatchBooster::NONE;
  if (isTold || !isKnown || !controller_.matchActive || controller_.currentMinute >= end) return;
  running_.push_back({boost.type, boost.team, end, isPast});
  OnBegin.raise(running_.back());
}

void MatchBoosters::EndRunning(bool all) {
  const auto isOver = [&](const Running& one) { return all || controller_.currentMinute >= one.endMinute; };
  if (std::ranges::none_of(running_, isOver)) return;
  std::vector<Running> over;
  std::ranges::copy_if(running_, std::back_inserter(over), isOver);
  // Taken out before the event is raised, so a listener that reads RunningCards no longer finds
  // them.
  std::erase_if(running_, isOver);
  for (const Running& one : over) OnOver.raise(one);
}
