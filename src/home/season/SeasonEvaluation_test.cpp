/*
 * Checks the words and the winner flag for the three competitions against small pieces of server
 * JSON. Each table row is wrapped and read like a whole evaluation, so the parsing is tested
 * together with the outcome functions.
 */
#include "home/season/SeasonEvaluation.h"

#include <gtest/gtest.h>

namespace {

// told is the JSON of one competition. isWon is left out of the rows that expect no win.
struct Case {
  const char* told;
  const char* words;
  bool isWon = false;
};

// The pointer to member picks the competition's result out of the status, so one loop serves all
// three tables.
template <std::size_t count>
void expectWords(const Case (&cases)[count], const char* competition,
                 SeasonOutcome (*outcome)(const SeasonEvaluation::Result&),
                 SeasonEvaluation::Result SeasonEvaluation::Status::*result) {
  for (const Case& one : cases) {
    const Json told{{"tournament_status", {{competition, Json::parse(one.told)}}}};
    const SeasonOutcome reached = outcome(recordFrom<SeasonEvaluation>(told).tournaments.*result);
    EXPECT_EQ(reached.words.toStdString(), one.words) << competition << one.told;
    EXPECT_EQ(reached.isWon, one.isWon) << competition << one.told;
  }
}

}  // namespace

TEST(SeasonEvaluation, TellsWhatWasReached) {
  using Status = SeasonEvaluation::Status;
  // "promotion" alone gives "Promotion", but with round_number 3 beside it "#3".
  expectWords({{R"({"image": 1, "text": "7"})", "#7"},
               {R"({"image": 3, "text": "win"})", "Winner", true},
               {R"({"image": 1, "text": "win", "round_number": 3})", "#3"},
               {R"({"image": 1, "text": "promotion", "round_number": 3})", "#3"},
               {R"({"image": 1, "text": "promotion"})", "Promotion"},
               {R"({"image": 2, "text": "4"})", "Promotion"},
               {"[]", "-"}},
              "league", leagueOutcome, &Status::league);
  expectWords({{R"({"image": 2, "round_number": 1})", "Winner", true},
               {R"({"image": 1, "round_number": 4})", "Quarter-final"},
               {R"({"image": 1, "round_number": 6})", "Round of 32"},
               {R"({"image": 1, "round_number": 8})", "Round 3"},
               {R"({"image": 1, "round_number": 0})", "Round 1"},
               {R"({"text": "runner_up"})", "Runner-up"},
               {R"({"text": "dnq"})", "Not qualified"},
               {"{}", "-"}},
              "cup", cupOutcome, &Status::cup);
  // Round 6 is the group stage here, while in the cup it is the round of 32.
  expectWords({{R"({"image": 2, "round_number": 1})", "Winner", true},
               {R"({"image": 1, "round_number": 5})", "Round of 16"},
               {R"({"image": 1, "round_number": 6})", "Group stage"}},
              "cl", championsOutcome, &Status::champions);
  for (const int unknown : {0, 8}) EXPECT_STREQ(boardTerm(unknown), "Staff/Seasonevaluation/v4");
}
