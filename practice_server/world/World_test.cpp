#include "practice_server/world/World.h"

#include <gmock/gmock.h>

#include <QTemporaryDir>
#include <ctime>
#include <numeric>
#include <set>
#include <sstream>

#include "practice_server/world/Cups.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace {

World::Options noon(unsigned seed = 1) {
  return {.seed = seed, .clock = [] { return qint64(1'800'000'000); }};
}

qint64 sum(const Books::Page& page) { return std::accumulate(page.begin(), page.end(), qint64(0)); }

/// Whatever can differ between two worlds shows in the money, the results and the players sooner or later.
std::string traceOf(const World& world) {
  std::ostringstream trace;
  trace << world.round();
  for (const Club& club : world.clubs()) {
    trace << "\n" << club.id() << " " << club.cash << " " << club.league << " " << club.tally.points();
    for (const Player& player : club.squad) {
      trace << " " << player.id << player.position << std::accumulate(player.skills.begin(), player.skills.end(), 0);
    }
  }
  for (const Match& match : world.matches()) trace << " " << match.id << ":" << match.homeScore << match.awayScore;
  return trace.str();
}

constexpr int daysInSeason = Rules::roundsInSeason / Rules::roundsInDay;

}  // namespace

TEST(PracticeWorld, TheSameSeedAndDeedsMakeTheSameWorld) {
  const auto live = [](unsigned seed) {
    World world(noon(seed));
    world.clubOf(world.addUser("me")).tactics["mentality"] = 6;
    world.skipDays(15);
    return traceOf(world);
  };
  EXPECT_EQ(live(1), live(1));
  EXPECT_NE(live(1), live(2));
}

TEST(PracticeWorld, PlayersGetWhatTheirCardsSay) {
  World world(noon());
  Club& own = world.clubOf(world.addUser("me"));
  own.staff[FinancialDirector] = 4;
  const auto paid = [&] { return -own.books.season[Wages]; };
  qint64 told = paid();
  for (const Player& player : own.squad) {
    told += playerCard(world, own, player)["wage"].get<qint64>() / Rules::roundsInDay;
  }
  world.skip(world.roundLength());
  EXPECT_EQ(paid(), told);
}

TEST(PracticeWorld, ItsBooksAddUpOverThreeSeasons) {
  World world(noon());
  const Club& own = world.clubOf(world.addUser("me"));
  for (int season = 0; season < 3; ++season) {
    SCOPED_TRACE(season);
    const int rounds = Rules::roundsInSeason - world.roundOfSeason();
    world.skip((rounds - 1) * world.roundLength());
    std::map<qint64, qint64> before;
    for (const Club& club : world.clubs()) before[club.id()] = club.cash - sum(club.books.season);

    std::map<int, Club::Tally> tallies;
    for (const Match* match : Season::matches(world, "l")) {
      if (!match->isPlayed()) continue;
      for (const auto& [club, goals, against] : {std::tuple(match->home, match->homeScore, match->awayScore),
                                                 std::tuple(match->away, match->awayScore, match->homeScore)}) {
        Club::Tally& tally = tallies[club];
        tally.goals += goals;
        tally.against += against;
        ++(goals > against ? tally.won : goals < against ? tally.lost : tally.drawn);
      }
    }
    for (std::size_t i = 0; i < world.clubs().size(); ++i) {
      const Club& club = world.clubs()[i];
      EXPECT_EQ(Json(club.tally), Json(tallies[int(i)])) << club.card["name"];
      EXPECT_EQ(club.tally.played(), Rules::roundsInSeason - 1);
      EXPECT_GE(int(club.squad.size()), Rules::smallestSquad);
    }

    world.skip(world.roundLength());
    for (int league = 0; league < int(Rules::leagues.size()); ++league) {
      EXPECT_EQ(Season::table(world, league).size(), std::size_t(Rules::clubsInLeague));
    }
    for (const Club& club : world.clubs()) {
      EXPECT_EQ(club.cash, before[club.id()] + sum(club.books.lastSeason)) << club.card["name"];
    }
  }
  EXPECT_EQ(own.history.size(), 3u);
}

TEST(PracticeWorld, EachRoundOfTheCupHalvesTheField) {
  World world(noon());
  world.addUser("me");
  world.skip((Rules::roundsInSeason - 1 - world.roundOfSeason()) * world.roundLength());
  std::map<int, std::set<int>> played, winners;
  for (const Match* match : Season::matches(world, "c")) {
    const int winner = Cups::winnerOf(world, *match);
    EXPECT_NE(match->homeScore, match->awayScore) << "a cup match has a winner";
    played[match->stage].insert({match->home, match->away});
    winners[match->stage].insert(winner);
  }
  const std::map<int, std::size_t> clubs{{9, 104}, {8, 64}, {7, 32}, {6, 16}, {5, 32}, {4, 16}, {3, 8}, {2, 4}, {1, 2}};
  for (const auto& [stage, count] : clubs) {
    EXPECT_EQ(played[stage].size(), count) << stage;
    EXPECT_TRUE(std::ranges::includes(played[stage - 1], winners[stage]) || stage == 1) << stage;
  }
}

TEST(PracticeWorld, TheInternationalCupIsWonOverTwoLegs) {
  World world(noon());
  world.skip((Rules::roundsInSeason - 1 - world.roundOfSeason()) * world.roundLength());
  world.skip(world.roundLength() - 1);
  std::map<int, std::size_t> ties;
  for (const Match* match : Season::matches(world, "clknl")) {
    if (!Cups::isSecondLeg(world, *match)) continue;
    ++ties[match->stage];
    const FirstLeg before = *Cups::firstLegBefore(world, *match);
    const auto home = std::pair(match->homeScore + before.home, before.home);
    const auto away = std::pair(match->awayScore + before.away, match->awayScore);
    ASSERT_NE(home, away);
    EXPECT_EQ(Cups::winnerOf(world, *match), home > away ? match->home : match->away);
  }
  EXPECT_EQ(ties, (std::map<int, std::size_t>{{4, 8}, {3, 4}, {2, 2}}));
  EXPECT_EQ(Season::matches(world, "clf").size(), 1u);
}

TEST(PracticeWorld, ASeasonIsQuick) {
  World world(noon());
  const std::clock_t start = std::clock();  // the processor's time, however busy the machine is
  world.skipDays(daysInSeason);
  const double seconds = double(std::clock() - start) / CLOCKS_PER_SEC;
  EXPECT_LT(seconds / double(world.clubs().size()) * 200, 2);
}

TEST(PracticeWorld, AMatchIsToldAsItWasPlayed) {
  World world(noon());
  for (std::size_t i = 0; i < world.matches().size(); i += 29) {
    const Match& match = world.matches()[i];
    if (!match.isPlayed()) continue;
    const Json told = Matches::told(world, match);
    if (!told.contains("postmatch")) continue;
    ASSERT_EQ(told["postmatch"]["score"], std::to_string(match.homeScore) + "-" + std::to_string(match.awayScore));
  }
}

TEST(PracticeWorld, ItGoesOnWhereItWas) {
  const QTemporaryDir folder;
  World::Options options = noon();
  options.file = folder.filePath("world.json");
  std::string before;
  int round = 0;
  {
    World world(options);
    world.addUser("me");
    world.skipDays(3);
    before = traceOf(world);
    round = world.round();
  }
  EXPECT_EQ(traceOf(World(options)), before);
  options.clock = [] { return qint64(1'800'000'000 + 3600); };
  World later(options);
  for (int i = 0; i < 50; ++i) later.live();
  EXPECT_EQ(later.round(), round + 3600 / later.roundLength());
}
