/*
 * Arranges matches in the world's one list and answers questions about them by reading that list
 * anew on each call; no state is kept here. takesPart decides whether a club plays a match itself,
 * and nextOf, allOf and isTold filter by it, so a change there reaches lists and results alike.
 * resultsOf builds on allOf and relies on its order. Club numbers index world.clubs() unchecked,
 * so callers must pass valid ones.
 */
#include "practice_server/world/Matches.h"

#include "practice_server/network/Router.h"
#include "practice_server/world/Cups.h"

namespace Matches {

Match& arrange(World& world, int home, int away, Match::Type type, int round, int stage, int group) {
  world.matches().push_back(
      {.id = world.newId(), .home = home, .away = away, .type = type, .round = round, .stage = stage, .group = group});
  return world.matches().back();
}

Match& find(World& world, const QString& id) {
  // Text that is no number becomes 0 here, so it ends in the error below unless a match has that
  // id.
  const auto found = std::ranges::find(world.matches(), id.toLongLong(), &Match::id);
  if (found == world.matches().end()) throw Error{"match_not_found"};
  return *found;
}

const Match* nextOf(const World& world, int club, std::optional<Match::Type> competition) {
  const auto isWanted = [&](const Match& match) {
    return competition ? match.competition() == competition : counts(match);
  };
  // false sorts before true, so a live match of round 9 comes before a waiting one of round 3. On
  // a tie the strict comparison below keeps the one that is earlier in the list.
  const auto order = [](const Match& match) { return std::pair(!match.isLive, match.round); };
  const Match* next = nullptr;
  for (const Match& match : world.matches()) {
    if (!takesPart(world, club, match) || match.isPlayed() || !isWanted(match)) continue;
    if (!next || order(match) < order(*next)) next = &match;
  }
  return next;
}

std::vector<const Match*> allOf(const World& world, int club) {
  std::vector<const Match*> all;
  for (const Match& match : world.matches()) {
    if (takesPart(world, club, match) && isTold(world, match)) all.push_back(&match);
  }
  std::ranges::stable_sort(
      all, {}, [](const Match* match) { return std::tuple(match->round, !match->isPlayed(), match->ended); });
  return all;
}

bool waitsForManager(const World& world, const Match& match) {
  return match.type != Match::League && !isCup(match) && world.clubs()[std::size_t(match.home)].isManaged;
}

qint64 kickOffOf(const World& world, const Match& match) {
  return world.startOf(match.round) + (isCup(match) ? world.roundLength() / 2 : 0);
}

qint64 secondsToKickOff(const World& world, const Match& match) {
  return std::max<qint64>(0, kickOffOf(world, match) - world.now());
}

qint64 secondsLeft(const World& world, const Match& match) {
  // An overdue match still gets 1, so that neither 0 nor a negative number can be mistaken for the
  // -1 of a match that waits.
  return waitsForManager(world, match) ? -1 : std::max<qint64>(1, world.startOf(match.round + 1) - world.now());
}

bool takesPart(const World& world, int club, const Match& match) {
  const Club& one = world.clubs()[std::size_t(club)];
  // season is the first round of the match's season: if a season had 10 rounds, round 27 would
  // give 20. A club in the league since round 15 then plays that season's cups itself, one since
  // round 20 doesn't, and 0 stands for a club that needn't wait for a cup.
  const int since = one.tour.inLeagueSince, season = match.round - match.round % Rules::roundsInSeason;
  const bool isInTime = isCup(match) ? since == 0 || since < season : since <= match.round;  // cups are drawn before it
  return match.has(club) && ((one.isInLeague() && isInTime) || !counts(match));
}

bool isForgotten(const World& world, const Match& match) {
  const auto isManaged = [&](int club) { return world.clubs()[std::size_t(club)].isManaged; };
  return match.type == Match::Ladder && !isManaged(match.home) && !isManaged(match.away);
}

bool isTold(const World& world, const Match& match) {
  return !match.isPlayed() || (takesPart(world, match.home, match) && takesPart(world, match.away, match));
}

bool isCup(const Match& match) {
  return match.competition() == Match::Cup || match.competition() == Match::InternationalGroup;
}
bool counts(const Match& match) { return match.type == Match::League || isCup(match); }

/// Any cup match but those of a group, and a first leg.
bool needsWinner(const World& world, const Match& match) {
  return match.type == Match::Cup || match.type == Match::InternationalFinal || Cups::isSecondLeg(world, match);
}

Club::Result resultFor(const World& world, const Match& match, int club) {
  // The club must be one of the two, as any other would get the home side for its rival.
  return {.own = match.goalsOf(club),
          .theirs = match.goalsAgainst(club),
          .rival = match.home == club ? match.away : match.home,
          .time = world.startOf(match.round),
          .isOfLeague = match.type == Match::League,
          .isFriendly = match.type == Match::Friendly};
}

std::vector<Club::Result> resultsOf(const World& world, int club) {
  std::vector<Club::Result> results;
  for (const Match* match : allOf(world, club)) {
    // Whole division gives the season of a round. Leaving matches out keeps the order that allOf
    // has sorted them in.
    const bool isOfSeason = match->round / Rules::roundsInSeason == world.season();
    if (isOfSeason && match->isPlayed()) results.push_back(resultFor(world, *match, club));
  }
  return results;
}

}  // namespace Matches
