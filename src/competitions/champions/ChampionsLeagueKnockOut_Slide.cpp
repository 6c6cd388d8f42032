/*
 * Turns the reply into the columns of one bracket: the groups first, then the rounds from 4 down
 * to the final. OnShow takes the reply from the hub and opens the bracket at the club's round;
 * later replies rebuild all columns through the same roundsOf.
 */
#include "competitions/champions/ChampionsLeagueKnockOut_Slide.h"

#include "competitions/brackets/KnockOutGroupView.h"
#include "competitions/brackets/KnockOutTie.h"
#include "competitions/brackets/roundName.h"
#include "competitions/champions/ChampionsLeagueHub_Slide.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/UI_Page.h"

namespace {

/// With an empty place for each tie that nobody knows yet.
std::vector<KnockOutTie> tiesOf(const ChampionsLeagueReply& reply, int round) {
  // Each round has twice the ties of the one after it: round 4 has 8, round 1 has one.
  std::vector<KnockOutTie> ties(std::size_t(1) << (round - 1));
  const std::size_t legs = round == 1 ? 1 : 2;
  const auto matches = reply.rounds.find(round);
  for (std::size_t i = 0; i < ties.size(); ++i) {
    // A tie is filled only if all its legs are there. With 3 matches in round 2, the first tie
    // takes two, and the second would need 4, so it stays empty.
    if (matches != reply.rounds.end() && (i + 1) * legs <= matches->second.size()) {
      const auto first = matches->second.begin() + std::ptrdiff_t(i * legs);
      ties[i] = KnockOutTie({first, first + std::ptrdiff_t(legs)});
    }
  }
  if (round == 1) ties.front().trophy = PrizeModel::Thing::ChampionsTrophy;
  return ties;
}

std::vector<KnockOutRound> roundsOf(const ChampionsLeagueReply& reply) {
  std::vector<KnockOutRound> rounds(1);
  rounds[0].name = text("Tournaments/RoundNames/Group Stage");
  for (const ChampionsGroup& group : reply.groups) rounds[0].rows.push_back(std::make_shared<KnockOutGroup>(group));
  for (int round = ChampionsLeagueReply::groupStage - 1; round > 0; --round) {
    std::vector<KnockOutTie> ties = tiesOf(reply, round);
    // The final has no round after it, and tiesOf can't be asked for round 0, where the shift
    // would be negative.
    if (round > 1) findShootOutWinners(ties, tiesOf(reply, round - 1));
    KnockOutRound& shown = rounds.emplace_back();
    shown.name = roundName(round);
    shown.isCurrent = std::ranges::any_of(ties, &KnockOutTie::isOpen);
    for (const KnockOutTie& tie : ties) shown.rows.push_back(std::make_shared<KnockOutTie>(tie));
  }
  return rounds;
}

}  // namespace

void ChampionsLeagueKnockOut_Slide::OnShow() {
  const std::optional<ChampionsLeagueReply> reply = ChampionsLeagueHub_Slide::HandedOver();
  if (!reply) return;
  pageHold_.set(true);  // a swipe moves the bracket instead
  // Column 0 holds the groups, so a club whose last round is 3 opens at 5 - 3 = 2.
  const int column =
      ChampionsLeagueReply::groupStage - std::clamp(reply->lastRound, 0, ChampionsLeagueReply::groupStage);
  knockOutScroller->SetupScroller(roundsOf(*reply), column);
  ChampionsLeagueHub_Slide::KeepTrue(*this, [this](const ChampionsLeagueReply& now) {
    // The column comes from where the bracket stands now, so that an update doesn't throw the user
    // back to the club's round.
    knockOutScroller->SetupScroller(roundsOf(now), knockOutScroller->FirstInSight() + 1);
  });
}
