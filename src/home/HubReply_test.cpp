/*
 * Checks how a reply is read from JSON and which texts follow from it. The countdown and quest
 * tests set the fields by hand, while the others send literals through read(), so they cover the
 * nested readers too. Whole sentences are compared in English, so the tests depend on those
 * translations being loaded.
 */
#include "home/HubReply.h"

#include <gmock/gmock.h>

#include "home/DailyQuest.h"

namespace {

// One row of the table below: what goes into the match, and the term that must come out.
struct Countdown {
  const char* type;
  bool playNow;
  qint64 playIn, playBefore, nextHomeMatch;
  const char* term;
};

// Written out again because countdownTerm() keeps its own constants local. A term renamed there
// fails here.
constexpr auto mayKickOff = "Matches/homematch_playbefore_countdown";
constexpr auto readyIn = "Matches/NextMatch/ReadyforKickoff_in";
constexpr auto waiting = "Matches/NextMatch/Waitingfor_HomeTeam_KickOff";

}  // namespace

TEST(NextMatch, SaysWhatTheTimeMeans) {
  // Some rows differ in one value only. The two league rows with playIn 60 and playNow false part
  // at nextHomeMatch, 90 against -1, and the last two rows have equal times but different types.
  const Countdown cases[]{
      {"c", true, 0, 60, -1, mayKickOff},  {"c", true, 60, 0, -1, readyIn},
      {"c", false, 60, -1, -1, waiting},   {"c", false, 60, 0, -1, readyIn},
      {"l", true, 0, 60, -1, mayKickOff},  {"l", true, 0, -1, -1, "Matches/bothmanagers_cankickoff"},
      {"l", true, 60, -1, -1, waiting},    {"l", false, 60, -1, 90, readyIn},
      {"l", false, 60, -1, -1, waiting},   {"cl", false, 60, -1, -1, "Matches/NextMatch/Kicks off in"},
      {"f", false, 60, -1, -1, mayKickOff}};
  for (const Countdown& one : cases) {
    HubReply::NextMatch match;
    match.matchType = MatchType::of(one.type);
    match.playNow = one.playNow;
    match.playIn = one.playIn;
    match.playBefore = one.playBefore;
    match.nextHomeMatch = one.nextHomeMatch;
    // STREQ compares the characters, not the pointers. The values after it name the row that
    // failed.
    EXPECT_STREQ(match.countdownTerm(), one.term) << one.type << one.playNow << one.playIn << one.playBefore;
  }
}

TEST(HubReply, ReadsWhatIsThere) {
  HubReply reply;
  // A status that is none of the known words still counts as ENTERED. Both times are given, and
  // the 120 seconds in which the user may begin win over the 300 until the start.
  read(Json::parse(R"({"league_status": "abc", "next_match": {"play_info": {"play_in": 300, "play_before": 120}},
                       "quests": [{"id": 3, "reward": {"cash": 5, "credits": 7}, "goal": 4}]})"),
       reply);
  EXPECT_EQ(reply.leagueStatus, LeagueStatus::ENTERED);
  EXPECT_EQ(reply.nextMatch->secondsLeft(), 120);
  EXPECT_EQ(reply.quests.front().reward.back().second, 7);
  // Matches that were not sent stay unset, which the home screen tells apart from an empty list.
  EXPECT_FALSE(reply.matches);

  HubReply empty;  // as the server writes what it does not have
  // Empty lists stand where objects belong. They must neither throw nor create a match or an
  // achievement, and the quest has to survive its empty reward.
  read(Json::parse(R"({"next_match": [], "achievement": [], "manager_info": {"next": []}, "matches": [],
                       "quests": [{"id": 3, "reward": [], "text_replace": []}]})"),
       empty);
  EXPECT_FALSE(empty.nextMatch || empty.achievement);
  EXPECT_EQ(empty.quests.size(), 1u);

  HubReply odd;
  // Each side panel is broken in its own way: a number too large for an int, a number for an
  // object, a string for a list. The level and the next match must come through all the same.
  read(Json::parse(R"({"manager_info": {"current": {"level": 3}, "available_boosters": 99999999999}, "achievement": 7,
                       "quests": "none", "next_match": {"play_info": {"play_in": 300}}})"),
       odd);
  EXPECT_EQ(odd.managerInfo->level, 3);
  EXPECT_EQ(odd.nextMatch->secondsLeft(), 300) << "what stands beside it costs nobody the page";

  HubReply tutorial;
  read(Json::parse(R"({"fake_match": {"match": {"clubs": {"away": {"name": "Rivals"}}}}})"), tutorial);
  EXPECT_EQ(tutorial.nextMatch->opponent, "Rivals");
  EXPECT_TRUE(tutorial.nextMatch->isScripted);
}

TEST(HubReply, ALeagueClubWithoutMatchesWaitsForTheNewSeason) {
  HubReply reply;
  read(Json::parse(R"({"league_status": "entered"})"), reply);
  EXPECT_TRUE(reply.whyNoMatches().startsWith("No more matches this season"));
  // Read into the same reply on purpose: the new status has to replace the old one.
  read(Json::parse(R"({"league_status": "not_entered", "wt_amount": 5})"), reply);
  EXPECT_TRUE(reply.whyNoMatches().startsWith("Play 5 world tour matches"));
}

TEST(DailyQuestText, FillsItsPlaceholders) {
  HubReply::Quest quest;
  quest.type = "score_x_goals";
  // The value is a code, not a word. The text must say "cup" for it, so filling in is more than
  // replacing a string.
  quest.replace = {{"[match_type]", "c"}};
  EXPECT_EQ(questDescription(quest), "Score goals in cup matches");
  quest.type = "win_world_top_x";
  quest.replace = {{"[target]", "10"}, {"[world]", "1"}};
  EXPECT_EQ(questDescription(quest), "Beat a top 10 club by world rank");
}
