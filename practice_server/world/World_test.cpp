/*
 * Plays whole practice worlds from a fixed seed and checks what must hold over rounds and seasons:
 * money, cups, line-ups, kits, records, messages and the saved file. Many tests build a World, add
 * the user "me", who gets a club because that is the default signup, and then call skip() or
 * skipDays(), which turn the world's own time ahead and play the rounds that come due. Tests with
 * a variable for the time move the clock themselves and call live() or wait(), each call of which
 * plays at most one round. Tests of saving give a file in a temporary folder: a World writes it at
 * its end or in keepNow(), and the next World with the same options reads it.
 */
#include "practice_server/world/World.h"

#include <gmock/gmock.h>

#include <QDir>
#include <QTemporaryDir>
#include <ctime>
#include <numeric>
#include <ranges>
#include <set>
#include <sstream>

#include "platform/device/replaceFile.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/History.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"
#include "practice_server/world/Stadium.h"
#include "practice_server/world/TourPrizes.h"
#include "testing/Play.h"

namespace {

// The clock stands still, so the world's time moves only when a test skips some, and no result
// depends on when or how slowly the tests run. The other options keep their defaults: no file, and
// rounds of 300 seconds.
World::Options noon(unsigned seed = 1) {
  return {.seed = seed, .clock = [] { return qint64(1'800'000'000); }};
}

// The start value sets the type in which accumulate() adds: with a plain 0 the sum would be cut to
// an int.
qint64 sum(const Books::Page& page) { return std::accumulate(page.begin(), page.end(), qint64(0)); }

/// Whatever can differ between two worlds shows in the money, the results and the players sooner or later.
std::string traceOf(const World& world) {
  std::ostringstream trace;
  trace << world.round();
  // Clubs and players are written in the order in which they are stored, so two worlds with the
  // same content in another order count as different, too.
  for (const Club& club : world.clubs()) {
    trace << "\n" << club.id() << " " << club.cash << " " << club.league << " " << club.tally.points();
    for (const Player& player : club.squad) {
      trace << " " << player.id << player.position << std::accumulate(player.skills.begin(), player.skills.end(), 0);
    }
  }
  for (const Match& match : world.matches()) trace << " " << match.id << ":" << match.homeScore << match.awayScore;
  return trace.str();
}

// A whole number of days: if the division left a remainder, skipDays(daysInSeason) would stop
// short of a full season.
constexpr int daysInSeason = Rules::roundsInSeason / Rules::roundsInDay;

}  // namespace

TEST(PracticeWorld, TheSameSeedAndDeedsMakeTheSameWorld) {
  // Each call begins a world of its own without a file, so nothing is carried over from one to the
  // next. The deed, a changed tactic, is the same in all of them.
  const auto live = [](unsigned seed) {
    World world(noon(seed));
    world.clubOf(world.addUser("me")).tactics["mentality"] = 6;
    world.skipDays(15);
    return traceOf(world);
  };
  EXPECT_EQ(live(1), live(1));
  // Without this a trace that never changes would pass the test, too.
  EXPECT_NE(live(1), live(2));
}

TEST(PracticeWorld, PlayersGetWhatTheirCardsSay) {
  World world(noon());
  Club& own = world.clubOf(world.addUser("me"));
  own.staff[FinancialDirector] = 4;
  // What is paid stands in the books as a negative amount, hence the sign.
  const auto paid = [&] { return -own.books.season[Wages]; };
  qint64 told = paid();
  // The wage on a card is for a day, and each round pays its part. The division is done for each
  // player, as rounding down the sum would give something else: two wages of 10 in four rounds
  // make 2 + 2 = 4, not 20 / 4 = 5. The cards are read before the round, which may change the
  // squad.
  for (const Player& player : own.squad) {
    told += playerCard(world, own, player)["wage"].get<qint64>() / Rules::roundsInDay;
  }
  // With the clock standing still, one round length brings the time exactly to the end of the
  // round, and exactly one round is played.
  world.skip(world.roundLength());
  EXPECT_EQ(paid(), told);
}

TEST(PracticeWorld, SavingsCostNothing) {
  World world(noon());
  Club& own = world.clubOf(world.addUser("me"));
  // Sets the cash, plays one round and returns what upkeep cost in it. Costs make the account
  // smaller, so earlier minus later is positive.
  const auto maintained = [&](qint64 cash) {
    own.cash = cash;
    const qint64 before = own.books.season[Maintenance];
    world.skip(world.roundLength());
    return before - own.books.season[Maintenance];
  };
  const qint64 usual = maintained(0);
  // If nothing were booked at all, the comparison below would hold with 0 on both sides.
  EXPECT_GT(usual, 0);
  EXPECT_EQ(maintained(100'000'000), usual);
}

TEST(PracticeWorld, ItsBooksAddUpOverThreeSeasons) {
  World world(noon());
  const Club& own = world.clubOf(world.addUser("me"));
  for (int season = 0; season < 3; ++season) {
    SCOPED_TRACE(season);
    // The rounds that are left of this season, the current one included. All but the last are
    // played first, because the last one turns the season, and with it go the matches and tables
    // that are checked here.
    const int rounds = Rules::roundsInSeason - world.roundOfSeason();
    world.skip((rounds - 1) * world.roundLength());
    std::map<qint64, qint64> before;
    // Cash without what the season has booked so far is what the club had when the season began.
    // The last round and the turn must not change that number, so it can be compared again
    // afterwards.
    for (const Club& club : world.clubs()) before[club.id()] = club.cash - sum(club.books.season);

    std::map<int, Club::Tally> tallies;
    for (const Match* match : Season::matches(world, Match::League)) {
      if (!match->isPlayed()) continue;
      // Each match is counted twice, once from the side of each club, with the goals exchanged for
      // the guests.
      for (const auto& [club, goals, against] : {std::tuple(match->home, match->homeScore, match->awayScore),
                                                 std::tuple(match->away, match->awayScore, match->homeScore)}) {
        Club::Tally& tally = tallies[club];
        tally.goals += goals;
        tally.against += against;
        // The condition chooses one of three counters, and the increment applies to the chosen one
        // itself.
        ++(goals > against ? tally.won : goals < against ? tally.lost : tally.drawn);
      }
    }
    for (std::size_t i = 0; i < world.clubs().size(); ++i) {
      const Club& club = world.clubs()[i];
      // Compared as Json, so every member that is saved has to agree, and a failure shows both
      // tables. A club without matches gets an empty tally from the map.
      EXPECT_EQ(Json(club.tally), Json(tallies[int(i)])) << club.card["name"];
      EXPECT_EQ(club.tally.played(), Rules::roundsInSeason - 1);
      EXPECT_GE(int(club.squad.size()), Rules::smallestSquad);
    }

    world.skip(world.roundLength());
    // Clubs have gone up and down by now, but no league may have grown or shrunk.
    for (int league = 0; league < int(Rules::leagues.size()); ++league) {
      EXPECT_EQ(Season::table(world, league).size(), std::size_t(Rules::clubsInLeague));
    }
    for (const Club& club : world.clubs()) {
      // The turn has moved the season's page to lastSeason. The sum fits only if no money has come
      // or gone past the books, and none was booked on the new page yet.
      EXPECT_EQ(club.cash, before[club.id()] + sum(club.books.lastSeason)) << club.card["name"];
    }
  }
  EXPECT_EQ(own.history.size(), 3u);
}

TEST(PracticeWorld, EachRoundOfTheCupHalvesTheField) {
  World world(noon());
  world.addUser("me");
  const std::map<int, int> byes = Cups::byes(world);
  EXPECT_EQ(byes.size(), 12u);
  // Stops at the beginning of the season's last round: one more round would turn the season and
  // replace its matches.
  world.skip((Rules::roundsInSeason - 1 - world.roundOfSeason()) * world.roundLength());
  std::map<int, std::set<int>> played, winners;
  for (const Match* match : Season::matches(world, Match::Cup)) {
    // Stages count down to the final at 1. Clubs with a bye come in one stage after the first, two
    // to a match: places 6 and 7 both belong to group 3. Each of them must be in its own match and
    // in no other.
    if (match->stage == Cups::firstStage - 1) {
      for (const auto& [place, club] : byes) EXPECT_EQ(match->has(club), match->group == place / 2);
    }
    const int winner = Cups::winnerOf(world, *match);
    EXPECT_GT(match->leadOf(winner), 0) << "a cup match has a winner";
    played[match->stage].insert({match->home, match->away});
    winners[match->stage].insert(winner);
  }
  // How many different clubs play at each stage, keyed by stage. The 104 of stage 9 play 52
  // matches, and their 52 winners and the 12 byes make the 64 of stage 8.
  const std::map<int, std::size_t> clubs{{9, 104}, {8, 64}, {7, 32}, {6, 16}, {5, 32}, {4, 16}, {3, 8}, {2, 4}, {1, 2}};
  for (const auto& [stage, count] : clubs) {
    EXPECT_EQ(played[stage].size(), count) << stage;
    // Winners must be among the clubs of the next stage, but others may join them, as at stage 5
    // with its 32 clubs after 16 at stage 6. After the final there is no next stage, so stage 1 is
    // let off.
    EXPECT_TRUE(std::ranges::includes(played[stage - 1], winners[stage]) || stage == 1) << stage;
  }
}

TEST(PracticeWorld, TheInternationalCupIsWonOverTwoLegs) {
  World world(noon());
  world.skip((Rules::roundsInSeason - 1 - world.roundOfSeason()) * world.roundLength());
  // One second short of the end of the last round. With that second the season would turn, and the
  // matches looked at below would be gone.
  world.skip(world.roundLength() - 1);
  std::map<int, std::size_t> ties;
  for (const Match* match : Season::matches(world, Match::InternationalKnockout)) {
    if (!Cups::isSecondLeg(world, *match)) continue;
    ++ties[match->stage];
    // Where penalty kicks differ, they have decided the tie. Only the others are worked out here
    // from the goals of both legs.
    if (match->homeKicks != match->awayKicks) continue;
    const FirstLeg before = *Cups::firstLegBefore(world, *match);
    // Total goals first, then away goals, as pairs compare in that order. Today's hosts scored
    // before.home away from home, today's guests score awayScore away. After 1 goal for the hosts
    // and 2 for the guests, a 1-0 makes it 2-2; the hosts have one away goal, the guests none, so
    // the hosts go on.
    const auto home = std::pair(match->homeScore + before.home, before.home);
    const auto away = std::pair(match->awayScore + before.away, match->awayScore);
    // A tie that is level in both numbers must have gone to penalty kicks, and was skipped above.
    ASSERT_NE(home, away);
    EXPECT_EQ(Cups::winnerOf(world, *match), home > away ? match->home : match->away);
  }
  // Eight, four and two ties over two legs leave two clubs, who meet once in the final.
  EXPECT_EQ(ties, (std::map<int, std::size_t>{{4, 8}, {3, 4}, {2, 2}}));
  EXPECT_EQ(Season::matches(world, Match::InternationalFinal).size(), 1u);
}

TEST(PracticeWorld, WhatAMatchPromisesIsPaid) {
  World world(noon());
  const int own = world.numberOf(world.clubOf(world.addUser("me")));
  std::set<Match::Type> won;
  for (Player& player : world.clubs()[std::size_t(own)].squad) {
    for (int& skill : player.skills) skill += 20;  // there has to be something to pay
  }
  // Sixty matches, twelve of each type. Five types and three rivals have no common factor, so each
  // type meets each of the three rivals four times.
  for (int i = 0; i < 60; ++i) {
    constexpr std::array types{Match::League, Match::Cup, Match::WorldTour, Match::Friendly, Match::Ladder};
    const Match::Type type = types[std::size_t(i) % types.size()];
    SCOPED_TRACE(Json(type));
    Match match = Matches::arrange(world, own, own + 1 + i % 3, type, world.round());
    // A copy from before the match, while "after" below refers to the club itself. The differences
    // are thus those of this one match, though cash and experience go on growing through the loop.
    const Club before = world.clubs()[std::size_t(own)];
    std::optional<MatchSimulation> simulation = Matches::begin(world, match);
    ASSERT_TRUE(simulation);
    simulation->playOut();
    const Json told = Matches::settle(world, match, Matches::clubsOf(world, match), *simulation);
    const Club& after = world.clubs()[std::size_t(own)];
    const qint64 bonus = told["bonus_cash"]["home"], tickets = told["attendance_cash"]["home"];
    EXPECT_EQ(after.cash - before.cash, bonus + tickets);
    EXPECT_EQ(after.experience - before.experience, told["xp"]["home"]["total_xp"]);
    // The eleventh man of the home side, which is the own club in every match here.
    const qint64 striker = simulation->men(true)[10].id;
    const auto knowHow = [&](const Club& club) {
      return playerCard(world, club, *std::ranges::find(club.squad, striker, &Player::id))["routine"].get<double>();
    };
    EXPECT_NEAR(knowHow(after) - knowHow(before), told["routine"]["home"], 1e-9);
    if (bonus > 0) won.insert(type);
    world.clubs()[std::size_t(own)].squad = before.squad;  // nobody gets hurt
  }
  // Friendlies and ladder matches must be missing: they are played just as often with the same
  // strengthened squad, but bring no bonus.
  EXPECT_EQ(won, (std::set{Match::League, Match::Cup, Match::WorldTour}));
}

TEST(PracticeWorld, NobodyPlaysShortWhileOthersSitBesideThePitch) {
  World world(noon());
  Club& own = world.clubOf(world.addUser("me"));
  // Counts the different places on the pitch that are taken, so two men on one place count once.
  // On the way it checks that whoever stands in goal is a keeper.
  const auto eleven = [&] {
    const Team team = teamOf(world, own);
    std::set<std::string> places;
    for (const Team::Man& man : team.men) {
      if (isOnPitch(man.place)) places.insert(man.place);
      if (man.place == goalPlace) EXPECT_TRUE(man.skill.isKeeper());
    }
    return places.size();
  };
  // A copy, since the squad itself changes while the first players leave it.
  const std::vector<Player> first = own.squad;
  for (int season = 0; season < 12; ++season) {  // by then everybody has retired
    world.skipDays(daysInSeason);
    EXPECT_EQ(eleven(), 11u);
    EXPECT_EQ(std::ranges::count_if(own.squad, [](const Player& one) { return isOnPitch(one.position); }), 11);
  }
  for (const Player& player : first) EXPECT_TRUE(findPlayer(world, player.id)) << "his manager still reads of him";
  const auto striker = std::ranges::find_if(own.squad, [](const Player& one) { return isForward(one.position); });
  // Kept apart from the iterator, which points into the squad that the sale below changes.
  const std::string place = striker->position;
  // So that the sale cannot fail for want of money on the side of a buyer.
  for (Club& club : world.clubs()) club.cash += 1'000'000'000;
  own.messages.clear();
  const auto sitsOut = [](const Player& one) { return !isOnPitch(one.position) && !one.isKeeper(); };
  // A view that looks into the squad each time it is walked through. Injuries and bans may be
  // changed through it because the filter asks only for position and keeper, which stay as they
  // are.
  auto others = own.squad | std::views::filter(sitsOut);
  // All but the first of the field players outside the eleven are hurt, and that first one is made
  // fit. So there is only one who can fill the gap, and his id tells whether it was he.
  for (Player& player : others | std::views::drop(1)) player.fitAgain = world.round() + 5;
  others.front().fitAgain = others.front().ban = 0;
  const qint64 onlyFitOne = others.front().id;
  ASSERT_TRUE(Market::sell(world, own, striker->id));
  EXPECT_EQ(std::ranges::find(own.squad, place, &Player::position)->id, onlyFitOne);
  for (Player& player : own.squad) player.fitAgain = 0;
  EXPECT_EQ(own.messages.size(), 1u) << "who stepped in: he has sold the other one himself";
  // Bans every field player of the eleven at once, so that there are fewer men left than places.
  // The team must then consist of all who may still play, each on a place of his own.
  for (Player& player : own.squad) {
    if (isOnPitch(player.position) && !player.isKeeper()) player.ban = 1;
  }
  const auto isLeft = [&](const Player& player) { return canPlay(world, player); };
  EXPECT_EQ(eleven(), std::size_t(std::ranges::count_if(own.squad, isLeft))) << "all who are left";
  for (Player& player : own.squad) player.ban = 0;
  // One gap now arises before a round is played, and further down another before a friendly that
  // is begun by hand. Both ways must fill it and tell the manager. More than one message is fine,
  // as the round itself may open other gaps.
  std::ranges::find(own.squad, place, &Player::position)->ban = 1;
  own.messages.clear();
  world.skip(world.roundLength());
  const auto isNews = [](const Json& message) {
    return message.value("message_type", 0) == int(Inbox::News::SteppedIn);
  };
  EXPECT_GE(std::ranges::count_if(own.messages, isNews), 1);
  own.messages.clear();
  std::ranges::find(own.squad, place, &Player::position)->ban = 1;
  ASSERT_TRUE(Matches::begin(world, Matches::arrange(world, world.numberOf(own), 0, Match::Friendly, world.round())));
  EXPECT_GE(std::ranges::count_if(own.messages, isNews), 1) << "also who kicks off himself is told";
  // With no place given to anybody, the team has to be made up from nothing.
  for (Player& player : own.squad) player.position = noPlace;
  EXPECT_EQ(eleven(), 11u);
}

TEST(PracticeWorld, ARivalAlwaysHasSomebodyInGoal) {
  World world(noon());
  // Looks at each club before each round of a season, when the injuries and bans of the rounds
  // before have left their gaps.
  for (int round = 0; round < Rules::roundsInSeason; ++round, world.skip(world.roundLength())) {
    for (const Club& club : world.clubs()) {
      const Team team = teamOf(world, club);
      const auto keeper = std::ranges::find(team.men, goalPlace, &Team::Man::place);
      EXPECT_TRUE(keeper != team.men.end() && keeper->skill.isKeeper()) << club.card["name"] << " in round " << round;
    }
  }
}

TEST(PracticeWorld, AManagerPlaysInTheKitsThatHeHasChosen) {
  World world(noon());
  Club& own = world.clubOf(world.addUser("me"));
  // Puts the kits on the card, as if the manager had chosen them. From then on only these two may
  // be worn by his players.
  own.card["kits"] = kitsOf(own);
  int asChosen = 0, matches = 0;
  for (const Club& host : world.clubs()) {
    if (&host == &own) continue;
    const auto [hosts, kit] = kitsIn(host, own);
    EXPECT_TRUE(kit == own.card["kits"]["primary"] || kit == own.card["kits"]["secondary"]) << "he has seen no other";
    EXPECT_FALSE(lookAlike(kit, hosts));
    asChosen += kit == own.card["kits"]["secondary"];
    ++matches;
  }
  // As a guest he wears his second kit more often than not.
  EXPECT_GT(asChosen, matches / 2);
}

TEST(PracticeWorld, NoGoalkeeperLooksLikeAnybodyElse) {
  World world(noon());
  constexpr std::size_t colours = 9;  // of clubs next to each other
  // Clubs 0 to 8 receive clubs 9 to 17. That makes 81 pairs, in which each of the nine colours
  // meets each, its own included, as with 0 and 9.
  for (std::size_t i = 0; i < colours; ++i) {
    for (std::size_t j = colours; j < 2 * colours; ++j) {
      Club &host = world.clubs()[i], &guest = world.clubs()[j];
      host.card["kits"] = kitsOf(host);
      // The hardest case: the keeper's own choice is a kit that the field players of his club may
      // wear, too.
      host.card["kits"]["keeper"] = host.card["kits"]["secondary"];  // as a manager may choose it
      const MatchKits kits = kitsIn(host, guest), keepers = keeperKitsIn(host, guest, kits);
      const auto& [hosts, guests] = kits;
      EXPECT_FALSE(lookAlike(keepers.host, keepers.guest)) << host.card["name"] << " against " << guest.card["name"];
      for (const Json& keeper : {keepers.host, keepers.guest}) {
        EXPECT_FALSE(lookAlike(keeper, hosts)) << host.card["name"] << " against " << guest.card["name"];
        EXPECT_FALSE(lookAlike(keeper, guests)) << host.card["name"] << " against " << guest.card["name"];
        EXPECT_NE(keeper["shirt_color_1"], "1A1A1A") << "the referee's";
      }
    }
  }
}

TEST(PracticeWorld, NoClubPlaysInTheColoursOfItsHosts) {
  const World world(noon());
  int changed = 0;
  for (const Club& host : world.clubs()) {
    // The club nine places further has the same colours, so the guests have to give way. The
    // remainder leads the last clubs back to the first ones.
    const Club& guest = world.clubs()[std::size_t(world.numberOf(host) + 9) % world.clubs().size()];
    const auto [hosts, kit] = kitsIn(host, guest);
    EXPECT_FALSE(lookAlike(kit, hosts)) << guest.card["name"];
    EXPECT_NE(kit["two_colors_1"], hosts["two_colors_1"]) << "on the plates of " << guest.card["name"];
    EXPECT_NE(kit["shirt_color_1"], kitsOf(guest)["keeper"]["shirt_color_1"]);
    for (const char* part : {"shorts_color_1", "socks_color_1"})
      EXPECT_NE(kit[part], hosts[part]) << guest.card["name"];
    changed += kit != guest.card["kit"];
  }
  EXPECT_GT(changed, 100) << "every ninth club has the same colours";
  // The first colours differ, 1A1A1A against FFFFFF, but 1A1A1A is also the second colour of the
  // other shirt. That is enough to count as alike.
  Json black = world.clubs()[0].card["kit"];
  black.update({{"shirt_color_1", "1A1A1A"}, {"shirt_color_2", "D81E2C"}, {"shirt_pattern", "FPlayer_Color_PT00"}});
  Json striped = black;
  striped.update({{"shirt_color_1", "FFFFFF"}, {"shirt_color_2", "1A1A1A"}, {"shirt_pattern", "FPlayer_Color_PT03"}});
  EXPECT_TRUE(lookAlike(black, striped));
}

TEST(PracticeWorld, WhatHappensInAHolidayIsToldWithItsOwnTime) {
  // The clock refers to this variable, so it must be declared before the world and outlive it.
  qint64 time = 1'800'000'000;
  World world({.clock = [&] { return time; }});
  Club& own = world.clubOf(world.addUser("me"));
  own.messages.clear();
  const qint64 left = time;
  time += 20 * world.roundLength();
  // The clock has moved by 20 rounds at once, but each call plays only one of them. While it does,
  // now() gives the time at which that round ended, and the messages get that time.
  for (int i = 0; i < 20; ++i) world.live();
  std::set<qint64> times;
  for (const Json& message : own.messages) times.insert(message["time"].get<qint64>());
  EXPECT_GT(times.size(), 3u);
  EXPECT_LE(*times.begin(), left + 3 * world.roundLength()) << "his sponsor left him on the first day";
  EXPECT_LE(*times.rbegin(), time);
}

TEST(PracticeWorld, GoesOnAtOnceAfterTheClockWasAhead) {
  qint64 time = 1'800'000'000;
  World world({.clock = [&] { return time; }});
  Club& own = world.clubOf(world.addUser("me"));
  constexpr qint64 year = 365 * 24 * 3600;
  time += year;
  world.live();
  // Building begins while the clock is a year ahead, so its end lies more than a year in the
  // future once the clock is right.
  Stadiums::upgrade(world, own, "seats");
  const qint64 built = own.stadium["until"];
  time -= year;
  // Notices that the time is earlier than at the last look, and takes the difference, here the
  // year, from all that is to come. Without that the next round would be due only in a year.
  world.live();
  EXPECT_LE(world.startOf(world.round() + 1) - time, world.roundLength());
  // The end of the building moves by the same year, but never to before the present.
  EXPECT_LE(own.stadium["until"], built - year);
  EXPECT_GE(own.stadium["until"], time);
  for (const Json& message : own.messages) EXPECT_LE(message["time"], time) << "new ones would stand below it";
}

TEST(PracticeWorld, AMedicalCentreSparesInjuries) {
  World world(noon());
  Club &own = world.clubOf(world.addUser("me")), &rival = world.clubs()[3];
  const auto injuriesWith = [&](int level) {
    own.stadium["levels"]["medicalcenter"] = level;
    int count = 0;
    // The match is a local one and isn't added to the list of the world. Injuries, bans and cards
    // of both clubs are wiped after each match, so that the next begins with sound squads and
    // nobody is counted twice.
    for (int i = 0; i < 3'000; ++i) {
      Match match{.id = i, .home = world.numberOf(own), .away = 3, .type = Match::League, .round = world.round()};
      Matches::playOut(world, match);
      count += int(std::ranges::count_if(own.squad, [&](const Player& one) { return one.fitAgain > world.round(); }));
      for (Club* club : {&own, &rival}) {
        for (Player& player : club->squad) player.fitAgain = player.ban = player.yellows = 0;
      }
    }
    return count;
  };
  const int usual = injuriesWith(0);
  // A tenth less is asked for, so that a small difference by chance doesn't pass.
  EXPECT_LT(injuriesWith(25), 0.9 * usual);
}

TEST(PracticeWorld, ItsInventedPastKeepsTheRules) {
  const World world(noon());
  std::set<std::string> names;
  std::map<int, int> winners, semifinalists;
  std::set<std::tuple<int, int, int>> finishes;
  for (const Club& club : world.clubs()) {
    EXPECT_TRUE(names.insert(club.card["name_short"]).second) << club.card["name"] << " shares its short name";
    Json seasons = History::seasonsOf(world, club);  // the latest first
    // Begins at 1, as the latest season has none after it that tells where the club went. The
    // season at i - 1 is the one that followed.
    for (std::size_t i = 1; i < seasons.size(); ++i) {
      const int league = Season::leagueOf(seasons[i]), place = seasons[i]["rank"];
      // Higher numbers are better leagues: a club has gone down exactly when its place was
      // firstDown or worse. Going up is checked one way only, except that the first must go up
      // wherever there is a league above.
      const int moved = Season::leagueOf(seasons[i - 1]) - league;
      EXPECT_EQ(moved < 0, place >= Rules::leagues[std::size_t(league)].firstDown) << seasons[i];
      if (moved > 0) EXPECT_LE(place, Rules::leagues[std::size_t(league)].lastUp) << seasons[i];
      if (place == 1) EXPECT_EQ(moved, league + 1 < int(Rules::leagues.size())) << seasons[i];
      winners[seasons[i]["season"]] += seasons[i]["cup_round"] == "won";
      semifinalists[seasons[i]["season"]] += seasons[i]["cup_round"] == "semi";
      // The insertion fails when another club already has this place in this league and season.
      EXPECT_TRUE(finishes.emplace(seasons[i]["season"], league, place).second) << "two clubs on one place";
    }
  }
  for (const auto& [season, count] : winners) EXPECT_EQ(count, 1) << "cups were won in season " << season;
  for (const auto& [season, count] : semifinalists) EXPECT_EQ(count, 2) << "lost in the semi-finals of " << season;
}

TEST(PracticeWorld, ANewManagerFindsTheRecordsOfWhatHisTableTells) {
  World world(noon());
  const Club& own = world.clubOf(world.addUser("me"));
  // The rounds played before the start have to bring a win, or there would be no record to look
  // for.
  ASSERT_GT(own.tally.won, 0);
  const Json records = History::recordsOf(world, own);
  EXPECT_NE(records["biggest_win"]["score"], "-");
  EXPECT_EQ(records["highest_rating_in_a_season"]["amount"], 0) << "it has just begun";
}

TEST(PracticeWorld, MatchesAreToldInTheOrderOfPlay) {
  World world(noon());
  const Club& own = world.clubOf(world.addUser("me"));
  const int number = world.numberOf(own);
  EXPECT_TRUE(std::ranges::is_sorted(own.results, {}, &Club::Result::time)) << "those from before his time";
  // Only the id is kept, as the list of matches may grow and move its elements.
  const qint64 ladder = Matches::arrange(world, number, number + 1, Match::Ladder, world.round()).id;
  Matches::playOut(world, Matches::find(world, QString::number(ladder)));
  world.skip(world.roundLength());
  const std::vector<const Match*> all = Matches::allOf(world, number);
  // The skip has raised the round by one, so the match was played in the one before. It took place
  // at once, while the rest of that round had to wait for its end.
  const auto first = std::ranges::find(all, world.round() - 1, &Match::round);
  EXPECT_EQ((*first)->id, ladder) << "the others were played at the end of the round";
}

TEST(PracticeWorld, ARoundWaitsForAMatchThatIsWatched) {
  qint64 time = 1'800'000'000;
  World world({.clock = [&] { return time; }});
  const int own = world.numberOf(world.clubOf(world.addUser("me")));
  const qint64 friendly = Matches::arrange(world, own, own + 1, Match::Friendly, world.round()).id;
  const int round = world.round();
  const auto toNextRound = [&] { return world.startOf(round + 1) - world.now(); };
  // A world that has just been made is at the start of a round, so these are 300 seconds. After
  // 100 seconds of live(), 200 are left, and 1000 seconds of wait() leave them at 200. Of the 300
  // that follow, 200 end the round, and the last 100 are too few for a second one.
  const qint64 left = toNextRound();
  for (int i = 0; i < 100; ++i) ++time, world.live();
  for (int i = 0; i < 1000; ++i) ++time, world.wait();
  EXPECT_EQ(toNextRound(), left - 100);
  for (int i = 0; i < left; ++i) ++time, world.live();
  EXPECT_EQ(world.round(), round + 1);
  const Match& match = Matches::find(world, QString::number(friendly));
  EXPECT_FALSE(match.isPlayed()) << "nobody but its manager plays it";
  EXPECT_EQ(Matches::playInfo(world, match, own)["play_now"], true);
}

TEST(PracticeWorld, RecordsOutlastWhoHoldsThem) {
  World world(noon());
  Club& own = world.clubOf(world.addUser("me"));
  world.skipDays(2 * daysInSeason);
  Player& star = own.squad[10];
  star.season.goals = 99;
  const qint64 id = star.id;
  // Born in round 0 he is young enough to stay for two more seasons. Further down his birth is
  // moved a hundred seasons before the world began, so that he retires at the next turn.
  star.born = 0;
  for (int season = 0; season < 2; ++season) world.skipDays(daysInSeason);
  star.born = -100 * Rules::roundsInSeason;
  world.skipDays(daysInSeason);
  ASSERT_EQ(std::ranges::count(own.squad, id, &Player::id), 0);
  const Json records = History::recordsOf(world, own);
  EXPECT_EQ(records["most_goals_in_a_season"]["player_id"], id);
  EXPECT_GE(records["most_goals"]["amount"], 99);
  EXPECT_GT(own.results.size(), 4u * Rules::roundsInSeason);
  const std::string win = records["biggest_win"]["score"];
  // Compares the first and the last character, which are in the order of the numbers as long as
  // both sides have a single digit, as in 3-1.
  EXPECT_GT(win.front(), win.back()) << "the own goals come first";
}

TEST(PracticeWorld, NoRecordOfAClubGetsWorse) {
  World world(noon());
  std::map<std::size_t, Json> records;
  for (int round = 0; round < 2 * Rules::roundsInSeason; round += 7) {
    world.skip(7 * world.roundLength());
    for (std::size_t i = 0; i < world.clubs().size(); i += 9) {
      SCOPED_TRACE(world.clubs()[i].card["name"]);
      // Stores the new marks and hands back the earlier ones. The first time those are null, so
      // the loop below has nothing to compare.
      const Json before = std::exchange(records[i], History::marksOf(world, world.clubs()[i]));
      for (const auto& [name, mark] : before.items()) {
        if (name == "highest_rating_in_a_season") continue;  // an average falls, too
        EXPECT_GE(records[i][name]["amount"], mark["amount"]) << name;
      }
      // Whoever wins by three, be it 3-0 or 4-1, has scored at least three goals.
      EXPECT_GE(records[i]["most_goals_in_a_match"]["amount"], records[i]["biggest_win"]["amount"]);
    }
  }
}

TEST(PracticeWorld, EarlierWorldsHaveRecordsOfTheirClubsToo) {
  const QTemporaryDir folder;
  World::Options options = noon();
  options.file = folder.filePath("world.json");
  // The first call finds no file, makes a world and writes it at its end. The second reads what
  // lies there by then, changed to look like an earlier world.
  const auto readAgain = [&] {
    const World world(options);
    return History::marksOf(world, world.clubs()[3]);
  };
  const Json now = readAgain();
  QFile file(options.file);
  ASSERT_TRUE(file.open(QIODevice::ReadOnly));
  Json saved = Json::parse(file.readAll().toStdString());
  for (Json& club : saved["clubs"]) {
    // With no results in the file, read() works them out again from the saved matches. The one
    // mark that is left must survive, and the others must come out as they were.
    club.erase("results");
    club["marks"] = {{"biggest_win", {{"result", "9-0"}, {"lead", 9}}}};
  }
  ASSERT_EQ(replaceFile(options.file, saved.dump()), "");
  const Json then = readAgain();
  EXPECT_EQ(then["biggest_win"]["result"], "9-0");
  for (const char* name : {"greatest_loss", "most_matches_won_in_a_row", "most_matches_lost_in_a_row"}) {
    EXPECT_EQ(then[name], now[name]);
  }
}

TEST(PracticeWorld, TheFirstWinOfANewClubOutlivesTheProgram) {
  const QTemporaryDir folder;
  World::Options options = noon();
  options.file = folder.filePath("world.json");
  // The return type has to be a reference: otherwise the increment below would change a copy.
  const auto winsOf = [](World& world) -> int& { return world.clubOf(*world.user("me")).deeds["wins"]; };
  {
    World world(options);
    world.addUser("me");
    // Leaves "wins" without "matches" among the deeds. When the file is read, that alone must not
    // pass for an earlier world, whose wins are replaced by the count of another deed.
    ++winsOf(world);  // in the match of his first steps, which is no other deed
  }
  World again(options);
  EXPECT_EQ(winsOf(again), 1);
}

TEST(PracticeWorld, TeamMatesHaveNamesOfTheirOwnInNoOrder) {
  const World world(noon());
  const auto namesOf = [](const Club& club) {
    std::vector<std::string> names;
    for (const Player& player : club.squad) names.push_back(Names::player(player.id).last);
    return names;
  };
  int shared = 0;
  for (std::size_t i = 1; i < world.clubs().size(); ++i) {
    const std::vector<std::string> names = namesOf(world.clubs()[i]), others = namesOf(world.clubs()[i - 1]);
    const std::set<std::string> own(names.begin(), names.end());
    // At most three players of a squad may have a last name that a team-mate has already.
    EXPECT_GE(own.size() + 3, names.size());
    shared += int(std::ranges::count_if(others, [&](const std::string& name) { return own.contains(name); }));
    int rises = 0;
    for (std::size_t j = 1; j < names.size(); ++j) rises += names[j - 1] < names[j];
    // A squad of 20 in the order of the alphabet rises 19 times, and 19 + 1 is not below 20. One
    // step down is enough to pass.
    EXPECT_LT(rises + 1, int(names.size())) << "the alphabet";
  }
  EXPECT_LT(shared / double(world.clubs().size()), 3);
}

TEST(PracticeWorld, InAMatchNobodyIsCalledLikeAnother) {
  World world(noon());
  constexpr int apart = 31;
  for (int home = 0; home + apart < int(world.clubs().size()); ++home) {
    const Json clubs = Matches::clubsOf(world, {.home = home, .away = home + apart});
    std::set<std::string> names;
    for (const Json& club : clubs) {
      for (const Json& player : club["lineup"]) {
        const std::string name = player["name"]["last_name"];
        EXPECT_TRUE(names.insert(name).second) << name;
      }
    }
  }
}

TEST(PracticeWorld, FewPlayersAreNamesakes) {
  std::set<std::pair<std::string, std::string>> names;
  constexpr int players = 2000;
  for (int id = 0; id < players; ++id) {
    const auto [first, last] = Names::player(id);
    names.emplace(first, last);
  }
  EXPECT_GT(names.size(), players / 2u);
}

TEST(PracticeWorld, APlayerWhoIsWonIsAsRareAsPromised) {
  World world(noon());
  User& user = world.addUser("me");
  Club& club = world.clubOf(user);
  for (const int league : {0, Rules::firstLeague, 9}) {
    club.league = league;
    for (const TourPrizes::Prize& prize : TourPrizes::all()) {
      if (!prize.image.starts_with("player_")) continue;
      // Cuts the squad back after each prize, as every player who is won would make it larger.
      club.squad.resize(Rules::squadSize);
      const Json won = TourPrizes::open(world, user, prize);
      EXPECT_EQ(won[0]["player"]["rarity"], prize.rarity) << prize.image << " in league " << league;
    }
  }
}

TEST(PracticeWorld, PrizesOfARankingAddUpUntilTheyAreTaken) {
  World world(noon());
  Club& own = world.clubOf(world.addUser("me"));
  own.ladder = 99'999;
  world.skipDays(daysInSeason);
  EXPECT_TRUE(own.prizes.empty()) << "for a ladder that he hasn't climbed";
  for (int season = 0; season < 3; ++season) {
    // A single ladder match makes the season count, whereas the high standing alone brought
    // nothing above.
    own.ladderMatches = 1;
    world.skipDays(daysInSeason);
  }
  std::map<std::string, int> credits;
  for (const Json& prize : own.prizes) credits[prize["type"]] += prize["reward"]["amount"].get<int>();
  EXPECT_EQ(own.prizes.size(), credits.size()) << "one of each";
  // The prizes of three seasons stand in one entry: three times the prize of the first place, not
  // three entries.
  EXPECT_EQ(credits["ladder_global"], 3 * Rules::rankPrize(1));
}

TEST(PracticeWorld, WhatIsStillUnreadIsNotToldTwice) {
  World world(noon());
  Club& own = world.clubOf(world.addUser("me"));
  // Empties the inbox, tells the same news twice and returns how many messages are there.
  const auto tellTwice = [&](const auto& tell) {
    own.messages.clear();
    for (int i = 0; i < 2; ++i) tell();
    return own.messages.size();
  };
  using enum Inbox::News;
  EXPECT_EQ(tellTwice([&] { Inbox::fromStaff(world, own, Signed, 7); }), 1u);
  qint64 next = 7;
  EXPECT_EQ(tellTwice([&] { Inbox::fromStaff(world, own, SteppedIn, next++); }), 1u) << "one for all gaps";
  EXPECT_EQ(tellTwice([&] { Inbox::present(world, own, Present, {{"type", "cash"}, {"amount", 5}}); }), 2u);
  // Each message is marked as read as soon as it has come, so the second finds no unread one and
  // is told, too.
  EXPECT_EQ(tellTwice([&] {
              Inbox::fromStaff(world, own, SteppedIn, 7);
              own.messages.back()["is_read"] = true;
            }),
            2u);
}

TEST(PracticeWorld, ASeasonIsQuick) {
  World world(noon());
  const std::clock_t start = std::clock();  // the processor's time, however busy the machine is
  world.skipDays(daysInSeason);
  const double seconds = double(std::clock() - start) / CLOCKS_PER_SEC;
  // The limit grows with the world: a hundredth of a second for each club, so one second for 100
  // clubs and two for 200.
  EXPECT_LT(seconds / double(world.clubs().size()) * 200, 2);
}

TEST(PracticeWorld, AMatchIsToldAsItWasPlayed) {
  World world(noon());
  for (Club& club : world.clubs()) {
    // The new value is worked out before the skills are filled, so all of them get the first skill
    // plus 90.
    for (Player& player : club.squad) player.skills.fill(player.skills[0] + 90);  // they have trained a lot
  }
  world.skip(world.roundLength());
  for (std::size_t i = 0; i < world.matches().size(); i += 29) {
    Match& match = world.matches()[i];
    if (!match.isPlayed()) continue;
    const Json told = Matches::told(world, match);
    if (!told.contains("postmatch")) continue;
    ASSERT_EQ(told["postmatch"]["score"], std::to_string(match.homeScore) + "-" + std::to_string(match.awayScore));
  }
}

TEST(PracticeWorld, AManagerHearsOtherWordsInEachMatchAndTheSameWhenItIsToldAgain) {
  World world(noon());
  const int own = world.numberOf(world.clubOf(world.addUser("me")));
  const auto play = [&](int home, int away) {
    const qint64 id = Matches::arrange(world, home, away, Match::Friendly, world.round()).id;
    Matches::playOut(world, Matches::find(world, QString::number(id)));
    return QString::number(id);
  };
  const auto linesOf = [&](const QString& match) {
    std::set<std::string> lines;
    const Json told = Matches::told(world, Matches::find(world, match));
    // Flattening gives one entry for each value, however deep it lies in the report. Only texts of
    // more than 20 characters count as lines, so that names and other short words, which may well
    // return, are left out.
    for (const Json& part : told["report"].flatten()) {
      EXPECT_NE(part, MatchSimulation::smallTalk);
      if (part.is_string() && part.get<std::string>().size() > 20) lines.insert(part);
    }
    return lines;
  };
  const QString first = play(own, own + 1);
  const std::set<std::string> lines = linesOf(first);
  const std::set<std::string> next = linesOf(play(own + 2, own));
  const auto isHeard = [&](const std::string& line) { return lines.contains(line); };
  ASSERT_GT(next.size(), 40u);
  // Less than a tenth may be known already: with 41 lines the division gives 4, so at most three.
  EXPECT_LT(std::ranges::count_if(next, isHeard), int(next.size()) / 10);
  EXPECT_EQ(linesOf(first), lines);
}

TEST(PracticeWorld, WhatMustNotBeLostIsWrittenAtOnce) {
  const QTemporaryDir folder;
  World::Options options = noon();
  options.file = folder.filePath("world.json");
  World world(options);
  User& user = world.addUser("me");
  // Two rounds, as the second one shows that the same world can also write over what it has
  // written before.
  for (int credits : {700, 800}) {
    user.credits = credits;
    world.keepNow();
    // Another world reads the file while the first is still running, so it can't have been the end
    // of the first that wrote it.
    EXPECT_EQ(World(options).user("me")->credits, credits) << "as after a kill";
  }
}

TEST(PracticeWorld, WhatAWorldDoesNotKnowYetBeginsWithItsStartValue) {
  // What the text leaves out must keep the value from its declaration, such as -1 for lastAdvice
  // and 3 for lastId, and not become 0.
  const User user = Json::parse(R"({"credits": 7, "shop": {"receipts": ["paid"]}})").get<User>();
  EXPECT_EQ(user.credits, 7);
  EXPECT_TRUE(user.shop.receipts.contains("paid"));
  EXPECT_EQ(user.shop.lastAdvice, User().shop.lastAdvice);
  EXPECT_EQ(user.quests.lastId, User().quests.lastId);
}

TEST(PracticeWorld, OneCanPlayWithoutAnyOtherManager) {
  World world(noon());
  // Leaves no club to the computer, so a whole season has to get along without any that it
  // manages.
  for (Club& club : world.clubs()) club.isManaged = true;
  world.skipDays(daysInSeason);
  EXPECT_EQ(world.season(), 1);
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
  // The skipped time is saved along with the rest, so with the same clock no round is due and
  // nothing may have changed.
  EXPECT_EQ(traceOf(World(options)), before);
  options.clock = [] { return qint64(1'800'000'000 + 3600); };
  World later(options);
  // An hour holds 3600 / 300 = 12 rounds. The constructor has already caught up on them, and these
  // further calls at the same time must not play a thirteenth.
  for (int i = 0; i < 50; ++i) later.live();
  EXPECT_EQ(later.round(), round + 3600 / later.roundLength());
}

TEST(PracticeWorld, AWorldThatCannotBeReadIsKeptAndANewOneBegins) {
  const QTemporaryDir folder;
  World::Options options = noon();
  options.file = folder.filePath("world.json");
  constexpr int form = World::State::currentForm;
  std::map<QString, std::string> kept;
  // An older form, a newer one, the right form with clubs that are no list, and a text that breaks
  // off. Each must fail in its own way and still end in the same place.
  for (const std::string& text : {Json{{"form", form - 1}}.dump(), Json{{"form", form + 1}}.dump(),
                                  Json{{"form", form}, {"clubs", "gone"}}.dump(), std::string(R"({"form": )")}) {
    SCOPED_TRACE(text);
    ASSERT_EQ(replaceFile(options.file, text), "");
    // The world ends with this line and writes its file, so the folder is complete when it is
    // listed below.
    World(options).addUser("me");
    const QStringList log = takeLog(), files = QDir(folder.path()).entryList(QDir::Files);
    // Neither the new world nor one set aside in an earlier pass, so what is found must have been
    // set aside just now.
    const auto isNew = [&](const QString& file) { return file != "world.json" && !kept.contains(file); };
    const auto old = std::ranges::find_if(files, isNew);
    ASSERT_NE(old, files.end());
    ASSERT_EQ(log.size(), 1);
    EXPECT_TRUE(log[0].contains(folder.filePath(*old))) << qPrintable(log[0]);
    kept[*old] = text;
  }
  EXPECT_TRUE(World(options).user("me")) << "the new world stays";
  for (const auto& [name, text] : kept) {
    QFile file(folder.filePath(name));
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    // All four are still there, each with its own text: none was changed or replaced by a later
    // one.
    EXPECT_EQ(file.readAll().toStdString(), text);
  }
}
