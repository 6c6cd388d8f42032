// The league: its table, fixtures, best players and transfers.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace {

/// The league that a request names, such as "sl2" or "ll3"; without one that of a club.
int leagueOf(World& world, User& user, const Request& request) {
  const std::string name = request["division"].toStdString();
  // Without a name the league is that of the club that clubFrom finds for the request.
  if (name.empty()) return clubFrom(world, user, request).league;
  // This name has no number in it and stands for the last entry of the list.
  if (name == "pd") return int(Rules::leagues.size()) - 1;
  const auto league = std::ranges::find_if(
      Rules::leagues, [&](const Rules::League& one) { return one.type + std::to_string(one.division) == name; });
  if (league == Rules::leagues.end()) throw Error{"invalid_request"};
  return int(league - Rules::leagues.begin());
}

/// A new club has yet to earn its league; it may look at those that it names.
bool hasNoLeague(const World& world, const User& user, const Request& request) {
  // Callers must ask this before leagueOf, which would otherwise go by the league of a club that
  // hasn't entered one.
  return !world.clubOf(user).isInLeague() && request["division"].isEmpty();
}

Json tableRow(const World& world, const Club& club, int position) {
  Json row = clubCard(world, club);
  // The card holds the club's cash, which the others in the table are not to see.
  row.erase("cash");
  const Club::Tally& tally = club.tally;
  row["league_info"] = {{"position", position},
                        {"won", tally.won},
                        {"lost", tally.lost},
                        {"drawn", tally.drawn},
                        {"points", tally.points()},
                        {"goals", tally.goals},
                        {"goals_against", tally.against},
                        {"games_played", tally.played()}};
  return row;
}

Json getLeague(World& world, User& user, const Request& request) {
  // A club that hasn't entered gets its progress in place of a table.
  if (hasNoLeague(world, user, request)) {
    return {{"league_status", world.clubOf(user).leagueStatus()}, {"wt_amount", Rules::matchesToLeague}};
  }
  Json clubs = Json::array(), spared = Json::array(), divisions = Json::array();
  for (const int number : Season::table(world, leagueOf(world, user, request))) {
    const Club& club = world.clubs()[std::size_t(number)];
    // The position comes from the order of Season::table: the size is read before the row is
    // added, so the first club gets 1.
    clubs.push_back(tableRow(world, club, int(clubs.size()) + 1));
    if (Season::isSpared(world, club)) spared.push_back(club.id());
  }
  // From the last league to the first. Those of type "ll" are left out of the choice, though
  // leagueOf still finds them by name.
  for (auto league = Rules::leagues.rbegin(); league != Rules::leagues.rend(); ++league) {
    if (std::string(league->type) == "ll") continue;
    divisions.push_back({{"division", league->division}, {"league_type", league->type}, {"groups", 1}});
  }
  return {{"league_status", "entered"},
          {"sl_enabled", true},
          {"season_day", Season::dayOf(world)},
          {"clubs", clubs},
          {"spared_clubs", spared},
          {"super_league_divisions", divisions}};
}

Json getLeagueFixtures(World& world, User& user, const Request& request) {
  if (hasNoLeague(world, user, request)) return {{"fixtures", Json::array()}};
  const int league = leagueOf(world, user, request);
  Json fixtures = Json::array();
  for (const Match* match : Season::matches(world, Match::League)) {
    // A match belongs to the league of its home club. Those that Matches::isTold holds back are
    // skipped.
    if (world.clubs()[std::size_t(match->home)].league != league || !Matches::isTold(world, *match)) continue;
    fixtures.push_back(Matches::fixture(world, *match, user.club()));
  }
  return {{"fixtures", fixtures}, {"has_live_match", isPlaying(world, user)}};
}

// A name that the client can ask for, and the function that turns a season into the number to sort
// by. A worth of 0 keeps a player off the list.
struct Ranking {
  const char* name;
  double (*worth)(const Player::Season&);
};
constexpr std::array rankings{
    Ranking{"goals", [](const Player::Season& season) { return double(season.goals); }},
    Ranking{"assists", [](const Player::Season& season) { return double(season.assists); }},
    Ranking{"rating", [](const Player::Season& season) {
              // A sum of 21 in 3 matches gives 7. Below three matches the worth is 0, which also
              // keeps the division away from zero.
              return season.matches < 3 ? 0 : season.ratings / season.matches;  // one good day is no season
            }}};

/// What somebody has done for one club of the league. A player who has changed clubs within it is there twice.
struct Performance {
  // Club and player point into the world, so a performance must not outlive a change to the clubs
  // or their squads.
  const Club* club;
  const Player* player;
  Player::Season season;
};
// Takes each player's present season with his club, and then his spells elsewhere. The filter
// looks at the club of each spell, so goals for a club of another league don't count here.
std::vector<Performance> performancesIn(const World& world, int league) {
  std::vector<Performance> all;
  const auto add = [&](const Club& club, const Player& player, const Player::Season& season) {
    if (club.league == league) all.push_back({&club, &player, season});
  };
  for (const Club& club : world.clubs()) {
    for (const Player& player : club.squad) {
      add(club, player, player.season);
      // The key of a spell is the id of the club he left, which must still be found in the world.
      for (const auto& [left, season] : player.spells) add(*world.findClub(left), player, season);
    }
  }
  return all;
}

Json cardOf(const World& world, const Performance& performance) {
  // The card is made from a copy that carries only the season of this performance, so its numbers
  // fit the club beside it. The real player stays unchanged.
  Player then = *performance.player;
  then.season = performance.season;
  Json card = playerCard(world, *performance.club, then);
  card["club"] = teamInfo(*performance.club);
  return card;
}

Json getLeagueStats(World& world, User& user, const Request& request) {
  if (hasNoLeague(world, user, request)) return {{"stats", Json::object()}};
  const std::vector<Performance> all = performancesIn(world, leagueOf(world, user, request));
  // A limit of 0, or none that can be read, becomes 1.
  const std::size_t offset = request["offset"].toUInt(), limit = std::max(1u, request["limit"].toUInt());
  const std::string wanted = request["stats_type"].toStdString();
  Json stats = Json::object();
  for (const Ranking& ranking : rankings) {
    // Without a wanted type all rankings are sent.
    if (!wanted.empty() && wanted != ranking.name) continue;
    const auto worth = [&](const Performance& one) { return ranking.worth(one.season); };
    auto ranked = all;  // a copy for each ranking, so that the order of equals doesn't depend on the other rankings
    std::ranges::stable_sort(ranked, std::greater(), worth);
    Json best = Json::array();
    // The list falls from the best down, so the first worth of 0 ends it: nothing after it can
    // count. An offset beyond the end gives an empty list.
    for (std::size_t i = offset; i < std::min(offset + limit, ranked.size()) && worth(ranked[i]) > 0; ++i) {
      best.push_back(cardOf(world, ranked[i]));
    }
    // A ranking without anybody in it is left out, not sent empty.
    if (!best.empty()) stats[ranking.name] = best;
  }
  return {{"stats", stats}};
}

Json getLeagueTransfers(World& world, User& user, const Request& request) {
  if (hasNoLeague(world, user, request)) return {{"transfers", Json::array()}};
  const int league = leagueOf(world, user, request);
  Json transfers = Json::array();
  // One row more than the limit is allowed: a limit of 20 gives up to 21.
  std::size_t skip = request["offset"].toUInt(), count = request["limit"].toUInt() + 1;
  // Goes from the end of the list to its beginning and stops once enough have been found.
  for (auto transfer = world.transfers().rbegin(); transfer != world.transfers().rend() && count > 0; ++transfer) {
    const Club& buyer = *world.findClub(transfer->to);
    // The offset counts only transfers of this league, as skip isn't touched for the others. With
    // an offset of 2 the first two that fit are passed over. The test for 0 keeps the unsigned
    // number from wrapping around.
    if (buyer.league != league || (skip > 0 && skip--)) continue;
    transfers.push_back({{"player", playerCard(world, transfer->player)},
                         {"club", teamInfo(buyer)},
                         {"price", transfer->price},
                         {"time", transfer->time}});
    --count;
  }
  return {{"transfers", transfers}};
}

}  // namespace

Endpoints leagueEndpoints() {
  // Both paths give the same answer.
  return {{"tournament/get-league-2", getLeague},
          {"tournament/get-league", getLeague},
          {"tournament/get-league-fixtures-3", getLeagueFixtures},
          {"tournament/get-league-stats", getLeagueStats},
          {"tournament/get-league-transfers", getLeagueTransfers}};
}
