/*
 * Works out from one or two matches who goes through, and fills gaps from the round after. The
 * constructor needs only the matches; findByes and findShootOutWinners then correct finished ties
 * by looking at who stands in the next round.
 */
#include "competitions/brackets/KnockOutTie.h"

#include <numeric>

int KnockOutTie::Side::sum() const { return std::accumulate(goals.begin(), goals.end(), 0); }

KnockOutTie::KnockOutTie(const Fixtures& matches) : legs(int(matches.size())) {
  if (matches.empty()) return;
  sides[0].team = matches.front().homeTeam_Info;
  sides[1].team = matches.front().awayTeam_Info;
  for (std::size_t leg = 0; leg < matches.size(); ++leg) {
    const Zarvo::Fixture& match = matches[leg];
    if (!match.show_score || !match.homeTeam_Info || !match.awayTeam_Info) {
      next = match;
      break;
    }
    // The grounds change with the second leg, so the number of the leg is also the side of its
    // host. More than two matches would not fit.
    sides[leg].goals.push_back(match.home_score);
    sides[1 - leg].goals.push_back(match.away_score);
  }
  if (sides[0].goals.size() < matches.size()) return;

  const auto& [one, other] = sides;
  // Pairs compare the sum first, then the away goals. After 0:1 and 2:3 both have 3 goals, but the
  // first side has 3 away and the other 1, so the first wins.
  const auto standing = [&](const Side& side, int awayGoals) { return std::pair(side.sum(), awayGoals); };
  const bool hasTwoLegs = matches.size() == 2;
  const auto own = standing(one, hasTwoLegs ? one.goals[1] : 0),
             theirs = standing(other, hasTwoLegs ? other.goals[0] : 0);
  isLevel = own == theirs;
  // A level tie gives 1 here. It stays so unless kicks, or later findShootOutWinners, say
  // otherwise.
  winner = own > theirs ? 0 : 1;
  const int homeKicks = matches.back().home_kicks, awayKicks = matches.back().away_kicks, host = legs - 1;
  if (!isLevel || homeKicks == awayKicks) return;
  winner = homeKicks > awayKicks ? host : 1 - host;
  sides[std::size_t(host)].kicks = homeKicks;
  sides[std::size_t(1 - host)].kicks = awayKicks;
}

void findByes(std::vector<KnockOutTie>& ties, const std::vector<KnockOutTie>& next) {
  if (ties.size() != 2 * next.size()) return;  // the next round is drawn anew
  for (std::size_t i = 0; i < ties.size(); ++i) {
    if (ties[i].sides[0].team || ties[i].sides[1].team) continue;
    // Ties 0 and 1 feed tie 0 of the next round, 2 and 3 feed tie 1; i ^ 1 is the other of the
    // pair.
    const KnockOutTie& neighbour = ties[i ^ 1];
    const auto comesFromHere = [&](const KnockOutTie::Side& side) {
      return side.team && !neighbour.has(side.team->id);
    };
    const auto& sides = next[i / 2].sides;
    const auto club = std::ranges::find_if(sides, comesFromHere);
    if (club == sides.end()) continue;
    // Written at once, since the neighbour's turn relies on it: if both are empty, the first takes
    // one club and the second then finds the other.
    ties[i].sides[0].team = club->team;
    ties[i].winner = 0;
  }
}

void findShootOutWinners(std::vector<KnockOutTie>& ties, const std::vector<KnockOutTie>& next) {
  for (KnockOutTie& tie : ties) {
    // Only asked for level ties, which have both teams: isLevel is set after all legs have been
    // played.
    const auto isWithFirst = [&](const KnockOutTie& other) { return other.has(tie.sides[0].team->id); };
    if (tie.isLevel && std::ranges::any_of(next, isWithFirst)) tie.winner = 0;
  }
}
