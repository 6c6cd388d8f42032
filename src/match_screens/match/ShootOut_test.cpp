/*
 * Checks the rows built from a list of kicks, with kicks and expected rows both written as short
 * strings, so that a whole shoot-out can be read at a glance.
 */
#include "match_screens/match/ShootOut.h"

#include <gtest/gtest.h>

TEST(ShootOut, TellsWhoHasScoredAndWhoseTurnItIs) {
  struct Case {
    const char* kicks;  // scored "o" or missed "x", by turns
    const char *home, *away;
  };
  const Case cases[]{{"", "?....", "....."},
                     {"o", "o....", "?...."},
                     {"ox", "o?...", "x...."},
                     {"oxoxox", "ooo..", "xxx.."},        // nobody can miss that often
                     {"oooooxoooo", "ooooo", "ooxoo"},    // decided by the last kick
                     {"oooooooooo", "ooooo?", "ooooo."},  // one more each
                     {"oooooooooox", "ooooox", "ooooo?"},
                     {"ooooooooooxo", "ooooox", "oooooo"}};
  const auto written = [](const QList<int>& side) {
    std::string all;
    // The characters stand in the order of ShootOut::Kick, whose values index them: Open, Next,
    // Scored, Missed.
    for (const int kick : side) all += ".?ox"[kick];
    return all;
  };
  for (const auto& [kicks, home, away] : cases) {
    std::vector<MatchStanding::Kick> taken;
    // The size before the push tells the side: kicks 0, 2 and 4 are the home club's, so home
    // begins in each case.
    for (const char* kick = kicks; *kick; ++kick) taken.push_back({taken.size() % 2 == 0, *kick == 'o'});
    const ShootOut::Series series = ShootOut::seriesOf(taken);
    EXPECT_EQ(written(series.home), home) << kicks;
    EXPECT_EQ(written(series.away), away) << kicks;
  }
}
