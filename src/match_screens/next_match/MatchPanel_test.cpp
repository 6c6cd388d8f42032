/*
 * Feeds small JSON replies through the real reader and checks the panels, locks and season flags
 * that come out, so reading and deciding are tested together. One table of cases covers the league
 * and the two cups, each run against a reply that has a league match unless the case says
 * otherwise. The world tour has tests of its own, because its status comes from other fields and
 * its panel from another path. The remaining tests cover unreadable matches, locks and round
 * names.
 */
#include "match_screens/next_match/MatchPanel.h"

#include <gtest/gtest.h>

#include "records/roundNames.h"

namespace {

// Has to equal the id that block() writes for the user's club, or home and away would not be told
// apart.
constexpr qint64 own = 7;

NextMatchReply replyOf(const char* match) { return recordFrom<NextMatchReply>(Json{{"match", Json::parse(match)}}); }

/// A competition's match at home or away.
std::string block(const char* playInfo, bool isHome = true) {
  // Club 7 changes sides with `isHome`, and 8 is always the opponent.
  return R"({"match_id": 5, "home_team": {"id": )" + std::string(isHome ? "7" : "8") + R"(}, "away_team": {"id": )" +
         (isHome ? "8" : "7") + R"(}, "play_info": )" + playInfo + "}";
}

// The defaults at the end let most cases stop at the state: no countdown is expected, and a league
// exists.
struct Case {
  const char* situation;
  Competition competition;
  const char* status;  // of the cups
  std::string match;   // none: empty
  NextMatchState state;
  std::optional<qint64> seconds = {};
  bool hasLeague = true;
};

// GoogleTest finds this through the namespace of Case, so it has to stay beside it; a failure then
// names the situation instead of dumping the whole record.
void PrintTo(const Case& one, std::ostream* out) { *out << one.situation; }

class EveryState : public testing::TestWithParam<Case> {};

TEST_P(EveryState, LeadsToItsPanel) {
  const auto& [situation, competition, status, match, state, seconds, hasLeague] = GetParam();
  // Indexed by the value of Competition, so the keys keep the order of that enum.
  constexpr std::array keys{"l", "c", "cl"};
  // Both cups get the same status, but only the one under test is asked. One tour match of three
  // required means that the league is not earned by matches played.
  Json told{{"match_status", {{"l", "4"}, {"c", status}, {"cl", status}}},
            {"wt2", {{"total_matches", 1}, {"total_matches_required", 3}}}};
  // Gives the cup cases the league match without which they would mostly end in NoLeague. It has
  // to come before the next step, where a league case puts its own match in its place.
  if (hasLeague) told["l"] = Json::parse(block(R"({"play_now": false, "is_live": false, "play_in": 60})"));
  if (!match.empty()) told[keys[std::size_t(competition)]] = Json::parse(match);
  const auto reply = recordFrom<NextMatchReply>(Json{{"match", told}});
  const MatchPanel panel = panelOf(reply, competition, own);
  EXPECT_EQ(panel.state, state);
  EXPECT_EQ(panel.seconds, seconds);
}

using enum NextMatchState;
constexpr auto League = Competition::League;
constexpr auto Cup = Competition::Cup;
constexpr auto ChampionsLeague = Competition::ChampionsLeague;

// Several cases hold two facts at once to pin which one wins: `is_live` beats `play_now`, and
// `next_home_match` of 30 beats `play_in` of 60. The cases without a league show that being
// knocked out outranks the missing league in the cup, while "dnq" does not.
const Case cases[]{
    {"league: live", League, "", block(R"({"is_live": true, "play_now": true})"), Live},
    {"league: may be kicked off", League, "", block(R"({"play_now": true, "play_before": 90})"), Ready, 90},
    {"league: both may", League, "", block(R"({"play_now": true, "play_before": -1})"), Ready},
    {"league: later, at home", League, "", block(R"({"play_in": 60})"), Later, 60},
    {"league: later, away", League, "", block(R"({"play_in": 60, "next_home_match": 30})", false), WaitingForHome, 30},
    {"league: away, both may kick off later", League, "", block(R"({"play_in": 60})", false), WaitingForHome, 60},
    {"league: away, no time told", League, "", block(R"({"next_home_match": 0})", false), WaitingForHome},
    {"league: soon, at home", League, "", block(R"({"play_in": -1})"), Later},
    {"league: the moment has come", League, "", block(R"({"play_in": 0})"), WaitingForHome},
    {"league: between seasons", League, "", R"({"season_update": true})", SeasonUpdate},
    {"league: none yet", League, "", "", NoLeague, {}, false},
    {"cup: soon, at home", Cup, "3", block(R"({"play_in": -1})"), WaitingForHome},
    {"cup: final to prepare", Cup, "1", block(R"({"play_in": 60, "prep_status": false})"), PreparingFinale, 60},
    {"cup: final prepared", Cup, "1", block(R"({"play_in": 60, "prep_status": true})", false), FinaleIsPrepared, 60},
    {"cup: knocked out, without a league", Cup, "knocked_out", "", KnockedOut, {}, false},
    {"cup: not qualified, without a league", Cup, "dnq", "", NoLeague, {}, false},
    {"cup: not qualified", Cup, "dnq", "", NotQualified},
    {"cup: to be drawn", Cup, "to_be_drawn", "", WaitingForDraw},
    {"cup: through, the others still play", Cup, "waiting", "", WaitingForDraw},
    {"cup: no match yet", Cup, "4", "", WaitingForDraw},
    {"cup: won", Cup, "winner", "", Winner},
    {"cup: second", Cup, "runner_up", "", RunnerUp},
    {"champions league: soon, at home", ChampionsLeague, "5", block(R"({"play_in": -1})"), Later},
    {"champions league: not qualified, without a league", ChampionsLeague, "dnq", "", NotQualified, {}, false},
    {"champions league: between seasons", ChampionsLeague, "dnq", R"({"season_update": true})", SeasonUpdate}};

INSTANTIATE_TEST_SUITE_P(NextMatch, EveryState, testing::ValuesIn(cases));

TEST(NextMatch, TheWorldToursFirstConditionCounts) {
  using enum NextMatchReply::WorldTourStatus;
  // Each of the first two replies also has a `match_id`, which alone would mean LIVE.
  EXPECT_EQ(replyOf(R"({"wt2": {"not_started": true, "match_id": 5}})").worldTour, NOT_STARTED);
  EXPECT_EQ(replyOf(R"({"wt2": {"no_opponent": 1, "match_id": 5}})").worldTour, NO_OPPONENT);
  EXPECT_EQ(replyOf(R"({"wt2": {"match_id": 5}})").worldTour, LIVE);
  EXPECT_EQ(replyOf(R"({"wt2": {"tickets": 2}})").worldTour, READY);
  // The earlier tour sets SEASON_UPDATE first, and the status read from `wt2` then replaces it.
  EXPECT_EQ(replyOf(R"({"wt": {"season_update": true}, "wt2": {"match_id": 5}})").worldTour, LIVE)
      << "the earlier tour rests";
}

TEST(NextMatch, TheWorldTourHasItsOwnWay) {
  using Way = MatchPanel::Way;
  struct Case {
    const char* told;
    NextMatchState state;
    QString figure;  // the tickets
    Way way;
  };
  // A live tour shows no figure although it has 2 tickets, and a reply that names no tickets shows
  // "0".
  const Case cases[]{{R"({"wt2": {"not_started": true, "tickets": 3}})", Tour, "3", Way::WorldTour},
                     {R"({"wt2": {"no_opponent": 1}})", Tour, "0", Way::WorldTour},
                     {R"({"wt2": {"match_id": 5, "tickets": 2}})", Live, "", Way::Match},
                     {R"({"wt2": {"season_update": true}})", SeasonUpdate, "", Way::None}};
  for (const auto& [told, state, figure, way] : cases) {
    const MatchPanel panel = panelOf(replyOf(told), Competition::WorldTour, own);
    EXPECT_EQ(panel.state, state) << told;
    EXPECT_EQ(panel.figure, figure) << told;
    EXPECT_EQ(panel.way, way) << told;
  }
}

TEST(NextMatch, NothingCanBePlayedWhileAllCompetitionsAreBetweenSeasons) {
  const Json over{{"season_update", true}}, open{{"season_update", false}};
  // The league and the Champions League are over throughout; only the cup and the two tours vary.
  const auto isOver = [&](const Json& cup, const Json& earlierTour, const Json& tour) {
    const Json told{{"l", over}, {"c", cup}, {"cl", over}, {"wt", earlierTour}, {"wt2", tour}};
    return recordFrom<NextMatchReply>(Json{{"match", told}}).isSeasonUpdate();
  };
  // The earlier tour is open here, yet `wt2` alone decides.
  EXPECT_TRUE(isOver(over, open, over));
  // With null for `wt2` there is nothing to replace the verdict of the earlier tour, so that one
  // stands.
  EXPECT_TRUE(isOver(over, over, nullptr));
  EXPECT_FALSE(isOver(over, over, open)) << "the tour can be played";
  // A cup match without the flag is enough to keep the season going.
  EXPECT_FALSE(isOver({{"match_id", 6}}, over, over));
}

TEST(NextMatch, AMatchThatCannotBeReadCountsAsNone) {
  // An array stands where `play_now` should be a plain value, which spoils the league's match but
  // must not cost the cup its own.
  const auto reply = replyOf(R"({"l": {"match_id": 5, "play_info": {"play_now": [1]}}, "c": {"match_id": 6}})");
  EXPECT_FALSE(reply.match(League));
  EXPECT_TRUE(reply.match(Cup));
}

TEST(NextMatch, ALiveMatchLocksTheOtherCompetitionsMatches) {
  const std::string later = block(R"({"play_in": 60})"), live = block(R"({"is_live": true})");
  // The league is live, the cup's match is an hour-free later one, and the Champions League has
  // none.
  const auto reply = replyOf((R"({"l": )" + live + R"(, "c": )" + later + "}").c_str());
  EXPECT_FALSE(isLocked(reply, League));
  EXPECT_TRUE(isLocked(reply, Cup));
  EXPECT_FALSE(isLocked(reply, ChampionsLeague)) << "there is no match to lock";
  EXPECT_FALSE(isLocked(reply, Competition::WorldTour));
}

TEST(NextMatch, CupRoundsAreCountedFromTheFinal) {
  EXPECT_EQ(cupRoundName(3), "Quarter-final");
  EXPECT_EQ(cupRoundName(7), "Round 3");
  // No name exists for 10; the cup's tab then falls back to a general word for a round.
  EXPECT_EQ(cupRoundName(10), "");
}

}  // namespace
