/*
 * Checks how a tie finds its winner: by goals, away goals, kicks or a look at the next round. Most
 * ties are built from one or two matches of clubs known by number alone. The winner is the number
 * of a side, 0 or 1, not of a club.
 */
#include "competitions/brackets/KnockOutTie.h"

#include <gtest/gtest.h>

namespace {

constexpr int notPlayed = -1;

Zarvo::Fixture match(qint64 home, qint64 away, int homeGoals, int awayGoals) {
  Zarvo::Fixture match;
  match.homeTeam_Info = Zarvo::Fixture::Team_Info{.id = home};
  match.awayTeam_Info = Zarvo::Fixture::Team_Info{.id = away};
  // Only the home goals decide whether a match counts as played, so notPlayed has to be given
  // there.
  match.show_score = homeGoals != notPlayed;
  match.home_score = homeGoals;
  match.away_score = awayGoals;
  return match;
}

}  // namespace

TEST(KnockOutTie, IsWonOverBothLegs) {
  struct Case {
    const char* name;
    int firstHome, firstAway, secondHome, secondAway;  // the second leg is played at the other ground
    int winner;
    bool isLevel = false;
  };
  // In the third case club 1 loses 0:1 at home and wins 3:2 away: 3 goals each, but 3 away against
  // 1. The level case expects 1, which the constructor gives when no kicks are told.
  for (const Case& one : {Case{"more goals for the first", 0, 1, 0, 3, 0},
                          {"more goals for the other", 1, 1, 3, 2, 1},
                          {"away goals for the first", 0, 1, 2, 3, 0},
                          {"away goals for the other", 2, 1, 1, 0, 1},
                          {"nothing between them", 1, 1, 1, 1, 1, true},
                          {"one leg to go", 2, 1, notPlayed, notPlayed, -1},
                          {"not begun", notPlayed, notPlayed, notPlayed, notPlayed, -1}}) {
    const KnockOutTie tie({match(1, 2, one.firstHome, one.firstAway), match(2, 1, one.secondHome, one.secondAway)});
    EXPECT_EQ(tie.winner, one.winner) << one.name;
    EXPECT_EQ(tie.isLevel, one.isLevel) << one.name;
  }
}

TEST(KnockOutTie, ShowsGoalsByClubNotByGround) {
  // Club 1 scores 2 at home and 3 as the guest, so the second leg has to be read crosswise.
  const KnockOutTie tie({match(1, 2, 2, 1), match(2, 1, 0, 3)});
  EXPECT_EQ(tie.sides[0].goals, (std::vector{2, 3}));
  EXPECT_EQ(tie.sides[1].goals, (std::vector{1, 0}));
  EXPECT_EQ(tie.sides[0].sum(), 5);
}

TEST(KnockOutTie, OfOneMatchHasNoAwayGoals) {
  EXPECT_EQ(KnockOutTie({match(1, 2, 2, 1)}).winner, 0);
  EXPECT_EQ(KnockOutTie({match(1, 2, 1, 2)}).winner, 1);
  EXPECT_TRUE(KnockOutTie({match(1, 2, 2, 2)}).isLevel);
}

TEST(KnockOutTie, IsWonOnPenaltiesByWhoScoresMore) {
  Zarvo::Fixture last = match(1, 2, 0, 0);
  last.home_kicks = 4;
  last.away_kicks = 3;
  EXPECT_EQ(KnockOutTie({last}).winner, 0);
  EXPECT_EQ(KnockOutTie({last}).sides[0].kicks, 4);
  // Club 2 begins at home and is side 0 here. Club 1 hosts the last match, and its 4 kicks against
  // 3 make side 1 the winner.
  EXPECT_EQ(KnockOutTie({match(2, 1, 0, 0), last}).winner, 1) << "the host of the second leg is the second side";
}

TEST(KnockOutTie, WhoHasNobodyToBeatIsThrough) {
  std::vector<KnockOutTie> ties(6);
  ties[1] = KnockOutTie({match(3, 4, 0, 1)});
  // Club 4 comes from tie 1, so club 1 must have had the bye in tie 0. Ties 2 and 3 are both empty
  // and share clubs 5 and 6. The last pair leads to a tie without clubs and finds nobody.
  findByes(ties,
           {KnockOutTie({match(4, 1, notPlayed, notPlayed)}), KnockOutTie({match(5, 6, notPlayed, notPlayed)}), {}});
  EXPECT_TRUE(ties[0].isBye());
  EXPECT_TRUE(ties[0].sides[0].is(1)) << "the other one comes from the match beside";
  EXPECT_FALSE(ties[1].isBye());
  EXPECT_TRUE(ties[2].sides[0].is(5));
  EXPECT_TRUE(ties[3].sides[0].is(6));
  EXPECT_FALSE(ties[4].isBye()) << "that is still open";
}

TEST(KnockOutTie, PenaltiesAreKnownByWhoGoesOn) {
  const KnockOutTie level({match(1, 2, 1, 1), match(2, 1, 1, 1)}), clear({match(3, 4, 0, 0), match(4, 3, 2, 0)});
  for (const auto& [through, winner] : {std::pair{1, 0}, {2, 1}}) {
    std::vector ties{level, clear};
    // The first tie is 2:2 with equal away goals, so whoever of clubs 1 and 2 stands in the next
    // round has won it. Club 4 is there as well, but its tie isn't level and must stay as it is.
    findShootOutWinners(ties, {KnockOutTie({match(through, 4, notPlayed, notPlayed)})});
    EXPECT_EQ(ties[0].winner, winner);
    EXPECT_EQ(ties[1].winner, 1) << "goals have decided it";
  }
}
