// The ladder: managers challenge others, and climb with every win.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Matches.h"

namespace {

// The limit for a day, which is also told to the client when it is reached.
constexpr int ladderMatchesInDay = 5;

// Counts the matches that the user has asked for, played or not; the challenger is at home, so
// being challenged costs nothing. Whole division turns a round into its day.
int ladderMatchesLeft(const World& world, const User& user) {
  const auto isToday = [&](const Match& match) {
    return match.type == Match::Ladder && match.home == user.club() && match.round / Rules::roundsInDay == world.day();
  };
  return ladderMatchesInDay - int(std::ranges::count_if(world.matches(), isToday));
}

// The last argument is the points of the result: 3 for a win, 1 for a draw, 0 for a loss. The
// manager sees what is at stake before he challenges.
Json opponentCard(const World& world, const Club& own, const Club& rival) {
  return {{"club", rivalCard(world, rival)},
          {"win", Rules::ladderGain(own.ladder, rival.ladder, 3)},
          {"draw", Rules::ladderGain(own.ladder, rival.ladder, 1)},
          {"loss", Rules::ladderGain(own.ladder, rival.ladder, 0)}};
}

/// One who stands higher, one close by and one further down; others every day.
std::vector<const Club*> rivalsOnLadder(const World& world, const Club& own) {
  std::vector<const Club*> clubs;
  for (const Club& club : world.clubs()) clubs.push_back(&club);
  // The sort is stable, so clubs with equal ratings keep their order and the choice doesn't waver
  // between two calls.
  std::ranges::stable_sort(clubs, std::greater(), &Club::ladder);
  // The place has to be found before the own club is taken out of the list.
  const int place = int(std::ranges::find(clubs, &own) - clubs.begin());
  std::erase(clubs, &own);
  const int day = world.day() % 5;
  // The three picks span 25 places, so at least 25 other clubs are needed. With 100 clubs, place
  // 50 and day 2, first is 38 and the picks are 40, 50 and 60. Near the top or the bottom the
  // window is pushed back into the list.
  const int first = std::clamp(place - 12, 0, int(clubs.size()) - 25);
  return {clubs[std::size_t(first + day)], clubs[std::size_t(first + 10 + day)], clubs[std::size_t(first + 20 + day)]};
}

Json getLadderMain(World& world, User& user, const Request&) {
  const Club& own = world.clubOf(user);
  const Json ranks = ranksIn(world, own, Season::Ranking::Ladder);
  Json data{{"ends_in", world.endOfSeason() - world.now()},
            {"rating", own.ladder},
            {"rewards", prizesOf(own, "ladder")},
            {"global_rank", ranks["global"]},
            {"country_rank", ranks["country"]},
            {"franchise_rank", ranks["franchise"]},
            {"division_rank", ranks["division"]}};
  for (const Club* rival : rivalsOnLadder(world, own)) data["opponents"].push_back(opponentCard(world, own, *rival));
  // The key is there only when no match is left for today.
  if (ladderMatchesLeft(world, user) < 1) data["ladder_max_reached"] = ladderMatchesInDay;
  for (const Match& match : world.matches()) {
    // Looks for a challenge of the user's own that isn't finished. It may be waiting or running,
    // which is_live tells apart.
    if (match.type != Match::Ladder || match.isPlayed() || match.home != user.club()) continue;
    data["live_match"] = opponentCard(world, own, world.clubs()[std::size_t(match.away)]);
    data["live_match"].update({{"match_id", match.id}, {"is_live", match.isLive}});
  }
  return data;
}

Json createLadderMatch(World& world, User& user, const Request& request) {
  const Club* rival = world.findClub(request["opponent_id"].toLongLong());
  if (!rival) throw Error{"club_does_not_exist"};
  // The refusal carries the limit along. The check comes before challenge, which arranges the
  // match and knows no limit for a day.
  if (ladderMatchesLeft(world, user) < 1) throw Error{.refusal = "ladder_max_reached", .limit = ladderMatchesInDay};
  return challenge(world, user, *rival, Match::Ladder);
}

}  // namespace

Endpoints ladderEndpoints() {
  return {{"tournament/get-ladder-main", getLadderMain}, {"tournament/create-ladder-match", createLadderMatch}};
}
