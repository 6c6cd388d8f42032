#include "practice_server/Season.h"

#include <bit>
#include <numeric>

#include "practice_server/Matches.h"

namespace Season {
namespace {

int firstRound(const World& world) { return world.round() - world.roundOfSeason(); }

/// Everybody meets everybody, at home and away on the same day: one club stays, the others go round it.
void arrangeLeague(World& world, const std::vector<int>& clubs) {
  const std::size_t others = clubs.size() - 1;
  for (std::size_t day = 0; day < others; ++day) {
    for (std::size_t i = 0; i < clubs.size() / 2; ++i) {
      const int one = i == 0 ? clubs.back() : clubs[(day + i) % others];
      const int other = clubs[(day + others - i) % others];
      const int round = world.round() + Rules::roundsInDay * int(day);
      Matches::arrange(world, one, other, "l", round + int(i % 2), int(day) + 1);
      Matches::arrange(world, other, one, "l", round + 1 - int(i % 2), int(day) + 1);
    }
  }
}

/// Neighbours in the list meet. A round is called by how many are left until the cup is won: 1 is the final.
void arrangeTies(World& world, const std::vector<int>& clubs, int round, int stage) {
  for (std::size_t i = 0; i < clubs.size(); i += 2) Matches::arrange(world, clubs[i], clubs[i + 1], "c", round, stage);
}

/// So many of the smaller clubs play before the others come in that from then on every round halves the field.
void drawCup(World& world) {
  std::vector<int> clubs(world.clubs().size());
  std::iota(clubs.begin(), clubs.end(), 0);
  std::shuffle(clubs.begin(), clubs.end(), world.dice());
  std::ranges::stable_sort(clubs, {}, [&](int club) { return world.clubs()[std::size_t(club)].league; });
  const std::size_t field = std::bit_floor(clubs.size() - 1);
  clubs.resize(2 * (clubs.size() - field));
  arrangeTies(world, clubs, world.round() + Rules::firstCupRound, std::bit_width(field));
}

/// The winners stay in the order of the draw, so that one can see who would meet whom.
void continueCup(World& world, int stage) {
  std::vector<int> winners, others(world.clubs().size());
  std::iota(others.begin(), others.end(), 0);
  for (const Match* match : matches(world, "c")) {
    std::erase(others, match->home);
    std::erase(others, match->away);
    if (match->stage == stage) winners.push_back(match->homeScore > match->awayScore ? match->home : match->away);
  }
  if (!others.empty()) {  // they come in now, the first ones against those who have already played
    std::shuffle(others.begin(), others.end(), world.dice());
    for (std::size_t i = 1; i < 2 * winners.size() && !others.empty(); i += 2) {
      winners.insert(winners.begin() + std::ptrdiff_t(i), others.back());
      others.pop_back();
    }
    winners.insert(winners.end(), others.begin(), others.end());
  }
  if (winners.size() > 1) arrangeTies(world, winners, world.round() + Rules::roundsBetweenCups, stage - 1);
}

void payRound(Club& club) {
  pay(club, TvMoney, Rules::tvMoney(club.league));
  pay(club, Sponsor, Rules::sponsorMoney(club.league));
  pay(club, Maintenance, -Rules::maintenance);
  qint64 wages = 0;
  for (const Player& player : club.squad) wages += Rules::wage(skillSumOf(player).best());
  pay(club, Wages, -wages);
}

void grow(World& world, Club& club) {
  Dice& dice = world.dice();
  for (Player& player : club.squad) {
    player.season = {};
    const int age = ageOf(world, player);
    if (age > Rules::lastAge) {  // a youngster takes his place
      const int level = Rules::strengthOf(club.league) - Rules::youthLacks + dice.pick(-6, 6);
      player = makePlayer(world, player.place, level, Rules::youthAge);
      continue;
    }
    for (int& skill : player.skills) skill = std::clamp(skill + Rules::growth(age) + dice.pick(-1, 1), 1, 120);
  }
  if (!club.isManaged) chooseLineup(world, club);
}

/// Of two neighbouring leagues the best of the lower one take the places of the others' last. Who is managed by a user
/// and came in between stays where he is; other clubs make room.
void exchange(World& world, int lower, std::vector<int> up, const std::vector<int>& upper) {
  const auto isManaged = [&](int club) { return world.clubs()[std::size_t(club)].isManaged; };
  up.resize(std::size_t(Rules::leagues[lower].lastUp));
  std::vector<int> down;
  for (int place = Rules::clubsInLeague; place > Rules::leagues[lower + 1].lastUp && down.size() < up.size(); --place) {
    const int club = upper[std::size_t(place - 1)];
    if (place >= Rules::leagues[lower + 1].firstDown || !isManaged(club)) down.push_back(club);
  }
  while (up.size() > down.size()) {
    const auto last = std::ranges::find_if_not(up.rbegin(), up.rend(), isManaged);
    up.erase(last == up.rend() ? up.end() - 1 : std::next(last).base());
  }
  for (const int club : up) ++world.clubs()[std::size_t(club)].league;
  for (const int club : down) --world.clubs()[std::size_t(club)].league;
}

void close(World& world, int league, const std::vector<int>& clubs) {
  for (std::size_t i = 0; i < clubs.size(); ++i) {
    Club& club = world.clubs()[std::size_t(clubs[i])];
    pay(club, PrizeMoney, Rules::leaguePrize(league, int(i) + 1));
    const Club::Tally& tally = club.tally;
    club.history.push_back({{"season", world.season()},
                            {"division", Rules::leagues[league].division},
                            {"league_type", Rules::leagues[league].type},
                            {"matches", tally.played()},
                            {"won", tally.won},
                            {"drawn", tally.drawn},
                            {"lost", tally.lost},
                            {"goals", tally.goals},
                            {"goals_against", tally.against},
                            {"points", tally.points()},
                            {"rank", i + 1}});
  }
}

}  // namespace

void begin(World& world) {
  for (int league = 0; league < int(Rules::leagues.size()); ++league) {
    std::vector<int> clubs = table(world, league);
    std::shuffle(clubs.begin(), clubs.end(), world.dice());
    arrangeLeague(world, clubs);
  }
  drawCup(world);
}

void playRound(World& world) {
  int cupStage = 0;
  for (Match& match : world.matches()) {
    if (match.round != world.round()) continue;
    if (!match.isPlayed()) Matches::playOut(world, match);
    if (match.type == "c") cupStage = match.stage;
  }
  if (cupStage > 0) continueCup(world, cupStage);
  for (Club& club : world.clubs()) {
    payRound(club);
    if (!club.isManaged) chooseLineup(world, club);
    if (world.round() % Rules::roundsInDay == 1) club.books.yesterday = std::exchange(club.books.today, {});
  }
}

void turn(World& world) {
  std::vector<std::vector<int>> tables;
  for (int league = 0; league < int(Rules::leagues.size()); ++league) {
    tables.push_back(table(world, league));
    close(world, league, tables.back());
  }
  for (int league = 0; league + 1 < int(tables.size()); ++league) {
    exchange(world, league, tables[std::size_t(league)], tables[std::size_t(league + 1)]);
  }
  for (Club& club : world.clubs()) {
    club.tally = {};
    club.books.lastSeason = std::exchange(club.books.season, {});
    grow(world, club);
  }
  // Managers may look at the season that has just ended.
  std::erase_if(world.matches(), [&](const Match& match) {
    return match.round < firstRound(world) - Rules::roundsInSeason ||
           (!world.clubs()[std::size_t(match.home)].isManaged && !world.clubs()[std::size_t(match.away)].isManaged);
  });
  begin(world);
}

std::vector<int> table(const World& world, int league) {
  std::vector<int> clubs;
  for (std::size_t i = 0; i < world.clubs().size(); ++i) {
    if (world.clubs()[i].league == league) clubs.push_back(int(i));
  }
  std::ranges::sort(clubs, {}, [&](int club) {
    const Club::Tally& tally = world.clubs()[std::size_t(club)].tally;
    return std::tuple(-tally.points(), tally.against - tally.goals, -tally.goals, club);
  });
  return clubs;
}

std::vector<const Match*> matches(const World& world, const std::string& type) {
  std::vector<const Match*> found;
  for (const Match& match : world.matches()) {
    if (match.type == type && match.round >= firstRound(world)) found.push_back(&match);
  }
  return found;
}

}  // namespace Season
