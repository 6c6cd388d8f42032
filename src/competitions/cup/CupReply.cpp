/*
 * Reads the cup reply and builds bracket columns from it. Callers ask whyNothing first, then
 * rounds for a range, which takes the ties of each round and compares them with those of the next.
 */
#include "competitions/cup/CupReply.h"

#include "competitions/brackets/roundName.h"
#include "records/roundNames.h"

void read(const Json& json, CupReply& reply) {
  const Members member(json);
  member("league_status", reply.leagueStatus);
  member("season_update", reply.isUpdating);
  member("status", reply.status);
  member("club_last_round", reply.lastRound);
  member("fixtures", reply.fixtures);
}

const char* CupReply::whyNothing() const {
  if (isUpdating) return "Tournaments/season_update";
  if (leagueStatus != LeagueStatus::ENTERED) return "Matches/NextMatch/Nullleaguetext3";
  if (status == "not_qualified") return "Matches/NextMatch/CupWillStart_NextSeason";
  if (status == "not_drawn") return "Matches/NextMatch/WaitingForDraw";
  // Only the two phases give null, which tells the caller that there is a bracket.
  return status == "phase_1" || status == "phase_2" ? nullptr : "Game/Error/NoDataAvailable";
}

std::vector<KnockOutTie> CupReply::ties(int round) const {
  // From round 5 on the count halves down to the final: 16, 8, 4, 2, 1. The earlier rounds have a
  // count of their own: round 9 gives 16 and round 6 gives 2.
  std::vector<KnockOutTie> ties(std::size_t(1) << (round <= mainRound ? round - 1 : round - mainRound));
  const auto played = fixtures.find(QString::number(round));
  for (std::size_t i = 0; i < ties.size(); ++i) {
    if (played != fixtures.end()) {
      // Matches are found by place, so a missing one leaves its own tie empty and doesn't shift
      // the others.
      const auto match = played->second.find(QString::number(i));
      if (match != played->second.end()) ties[i] = KnockOutTie({match->second});
    }
  }
  if (round == 1) ties.front().trophy = PrizeModel::Thing::CupTrophy;
  return ties;
}

std::vector<KnockOutRound> CupReply::rounds(int first, int last) const {
  std::vector<KnockOutRound> rounds;
  for (int round = first; round >= last; --round) {
    std::vector<KnockOutTie> played = ties(round);
    if (round > 1) {
      // Read even if it lies outside the range: a bracket that ends with round 6 still needs round
      // 5 here.
      const std::vector<KnockOutTie> next = ties(round - 1);
      findShootOutWinners(played, next);
      findByes(played, next);
    }
    KnockOutRound& shown = rounds.emplace_back();
    shown.name = round <= mainRound ? roundName(round) : cupRoundName(round);
    shown.isCurrent = std::ranges::any_of(played, &KnockOutTie::isOpen);
    for (const KnockOutTie& tie : played) shown.rows.push_back(std::make_shared<KnockOutTie>(tie));
  }
  return rounds;
}
