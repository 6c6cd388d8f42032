#include "practice_server/world/Budget.h"

#include "practice_server/world/Inbox.h"
#include "practice_server/world/Squads.h"
#include "practice_server/world/Stadium.h"

namespace Budget {
namespace {

constexpr int week = 7 * Rules::roundsInDay;

struct Round {
  qint64 sure = 0, gate = 0;  // what comes in; every second match is at home
  qint64 wages = 0, maintenance = 0;

  qint64 income() const { return sure + gate / 2; }
  qint64 balance() const { return income() - wages - maintenance; }
  qint64 worst() const { return sure - wages - maintenance; }
};

Round usualRound(const World& world, const Club& club, qint64 sponsor) {
  return {.sure = Rules::tvMoney(club.league) + sponsor,
          .gate = Stadiums::gateMoney(world, club),
          .wages = wagesOf(club),
          .maintenance = Rules::maintenance(club.league)};
}

/// Once a week is enough.
void tell(World& world, Club& club, Inbox::News news, int& silentUntil) {
  if (world.round() < silentUntil) return;
  silentUntil = world.round() + week;
  Inbox::fromStaff(world, club, news);
}

}  // namespace

void missSponsor(World& world, Club& club) {
  const bool losesMoney = usualRound(world, club, 0).balance() < 0;
  Inbox::fromStaff(world, club, losesMoney ? Inbox::News::SponsorGone : Inbox::News::SponsorOver);
}

void beginLeague(World& world, Club& club) {
  Inbox::fromStaff(world, club, Inbox::News::OwnWages, 0, wagesOf(club) * Rules::roundsInDay);
  if (club.sponsor.until <= world.round()) missSponsor(world, club);
  warn(world, club);
}

void warn(World& world, Club& club) {
  if (!club.isManaged || !club.isInLeague()) return;  // before a league the board pays what is missing
  const bool hasSponsor = club.sponsor.until > world.round();
  const Round round = usualRound(world, club, hasSponsor ? club.sponsor.perRound : 0);
  if (round.wages > round.income()) tell(world, club, Inbox::News::WagesTooHigh, club.warnings.wages);
  const qint64 inAWeek = std::min(round.worst(), week * round.balance());
  const auto runsOut = [inAWeek](qint64 cash) { return inAWeek < 0 && cash + inAWeek < 0; };
  if (!runsOut(club.cash)) return;
  if (!runsOut(club.warnings.richest)) club.warnings.cash = 0;  // refilled and spent again: that is news
  club.warnings.richest = club.cash;
  tell(world, club, Inbox::News::CashRunsOut, club.warnings.cash);
}

}  // namespace Budget
