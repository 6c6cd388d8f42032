/*
 * Checks the reading of fixtures, alone and in lists, and the lead computed from goals and
 * penalties. The reading cases depend on the order in which the reader takes the members, not on
 * their order in the text.
 */
#include "records/Fixture.h"

#include <gmock/gmock.h>

using Zarvo::Fixture;

TEST(FixtureRecord, ReadsScoresTeamsAndWhetherItCanBePlayed) {
  const Fixture fixture = recordFrom<Fixture>(Json::parse(R"({
    "match_id": 9500000001, "away_team_id": 4300000002, "match_type_text_long": "International_Cup_Final",
    "home_score": 2, "is_live": false, "play_info": {"play_now": 1, "is_live": true},
    "home_team_info": {}, "away_team_info": {"id": 4300000002, "name": "Rovers", "kit": {"shirt_color_1": "00FF00"}}})"));
  // Ids of this size do not fit into 32 bits.
  EXPECT_EQ(fixture.away_team_id, 4300000002);
  EXPECT_EQ(fixture.matchType.competition, MatchType::ChampionsLeague);
  EXPECT_EQ(fixture.home_score, 2);
  // No away score was sent, so the -1 for an unknown one stays.
  EXPECT_EQ(fixture.away_score, -1);
  EXPECT_TRUE(fixture.is_playable);
  // The outer "is_live" says false, but the one within "play_info" is read later and prevails.
  EXPECT_TRUE(fixture.is_live);
  EXPECT_FALSE(fixture.homeTeam_Info);
  EXPECT_EQ(fixture.awayTeam_Info->clubkit->shirt_color_1, "00FF00");
}

TEST(FixtureRecord, AListLeavesOutWhatIsEmpty) {
  EXPECT_EQ(recordsFrom<Fixture>(Json::parse(R"([null, {}, {"id": 3}])")).size(), 1u);
}

TEST(FixtureRecord, AResultThatMakesNoSenseIsNotShown) {
  const auto matches = recordsFrom<Fixture>(Json::parse(R"([
    {"id": 3, "home_score": "?", "away_score": 1, "show_score": true, "home_team_info": {"id": 7}}, {"id": 4}])"));
  ASSERT_EQ(matches.size(), 2u);
  // The team stands behind the broken score in the text, yet it is kept because the reader takes
  // teams first.
  EXPECT_EQ(matches[0].homeTeam_Info->id, 7);
  EXPECT_FALSE(matches[0].show_score);
}

TEST(FixtureRecord, PenaltiesDecideWhereGoalsDoNot) {
  constexpr qint64 home = 1, away = 2;
  const struct {
    int goals, goalsAgainst, kicks, kicksAgainst, lead;
  } cases[] = {{2, 0, 0, 0, 2}, {0, 0, 4, 3, 1}, {1, 1, 0, 0, 0}, {0, 1, 5, 4, -1}};
  for (const auto& [goals, goalsAgainst, kicks, kicksAgainst, lead] : cases) {
    Fixture match{.home_score = goals, .away_score = goalsAgainst, .home_kicks = kicks, .away_kicks = kicksAgainst};
    match.homeTeam_Info = Fixture::Team_Info{.id = home};
    match.awayTeam_Info = Fixture::Team_Info{.id = away};
    EXPECT_EQ(match.leadOf(home), 0) << "it has not been played";
    match.show_score = true;
    EXPECT_EQ(match.leadOf(home), lead);
    EXPECT_EQ(match.leadOf(away), -lead);
    // Club 3 plays on neither side.
    EXPECT_EQ(match.leadOf(3), 0);
  }
}
