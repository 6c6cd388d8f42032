/*
 * Checks how the match records are built from JSON: line-ups, whole matches, reports, and what is
 * known before and after play. Small pieces of JSON go through the readers, and several are broken
 * on purpose to show how much of a record survives. Some ids and sums lie above the range of 32
 * bits, so that a narrower type would be noticed.
 */
#include "records/Match.h"

#include <gtest/gtest.h>

#include "platform/Translations.h"
#include "records/PreMatch.h"

using namespace Zarvo;

namespace {

Json json(const char* text) { return Json::parse(text); }

MatchReport report(const char* text) { return recordFrom<MatchReport>(json(text)); }

// The home line-up holds two entries without content beside player 11. Player 9 stands outside the
// line-up, under "players".
const char* const clubs = R"({
  "home": {"id": 1, "lineup": [{"id": 11, "field_position": "fcr"}, null, {}], "match_data": {"mentality": 5}},
  "away": {"id": 2, "players": [{"id": 9}], "lineup": [{"id": 5000000000, "field_position": "gk"}]}})";

}  // namespace

TEST(MatchPlayerRecord, StandsWhereTheCodeSays) {
  // Covers a middle place that moves to its left neighbour, either case of letters, and codes that
  // name no place, among them a number beyond the enum.
  const std::pair<const char*, MatchPlayer::FieldPositions> cases[] = {
      {"dmc", MatchPlayer::DMCL}, {"OMC", MatchPlayer::OMCL},   {"fcr", MatchPlayer::FCR}, {"sub5", MatchPlayer::SUB5},
      {"", MatchPlayer::NONE},    {"bench", MatchPlayer::NONE}, {"77", MatchPlayer::NONE}};
  for (const auto& [code, position] : cases) {
    const MatchPlayer player = MatchPlayer::PlayerFromToken({{"field_position", code}});
    EXPECT_EQ(player.fieldPositionEnum, position) << code;
  }
}

TEST(MatchPlayerRecord, ACopyMovesAloneButSharesWhatHappens) {
  const MatchPlayer player;
  MatchPlayer copy = player;
  // The place belongs to the copy, while the event list is held through a shared pointer and so
  // shows in both.
  copy.matchPositionEnum = MatchPlayer::SUBOUT;
  copy.matchEvents->push_back(MatchIcon::GOAL);
  EXPECT_EQ(player.matchPositionEnum, 0);
  EXPECT_EQ(player.matchEvents->size(), 1u);
}

TEST(MatchRecord, ReadsClubsSettingsAndResult) {
  Match match = Match::MatchFromToken(
      {{"settings", {{"relive_timeouts", {{"1", 2}, {"base", 4000}}}, {"effects", Json::array()}}},
       {"clubs", json(clubs)},
       {"prematch", {{"match_type", "cup"}}},
       {"match_data", {{"postmatch", {{"ratings", {{"home", {{"11", 7.5}}}}}, {"mom", 11}}}}}});
  EXPECT_TRUE(match.IsComplete());
  EXPECT_EQ(match.settings->reliveTimes.x1, 2);
  EXPECT_EQ(match.settings->reliveTimes.x2, 0.5f);
  EXPECT_EQ(match.matchType.competition, MatchType::Cup);
  EXPECT_EQ(match.postMatch->ratings.home.at("11"), 7.5f);
  EXPECT_EQ(match.clubs.home.matchData.mentality, 5);
  ASSERT_EQ(match.clubs.home.players.size(), 1u);

  // The addresses are compared, so the lookup has to return the player in the line-up and not a
  // copy.
  EXPECT_EQ(match.clubs.FindPlayer(5'000'000'000), &match.clubs.away.players[0]);
  EXPECT_EQ(match.clubs.FindPlayer(9), nullptr);
  EXPECT_EQ(match.clubs.FindPlayerClubId(11), 1);
  // Player 9 is in neither line-up, so this is the fallback to the away club.
  EXPECT_EQ(match.clubs.FindPlayerClubId(9), 2);
}

TEST(MatchRecord, ABrokenReportLeavesTheClubs) {
  // The key "first" can't become a minute. Only that entry is lost; the clubs are read all the
  // same.
  const Match match =
      Match::MatchFromToken({{"clubs", json(clubs)}, {"report", {{"half1", {{"first", Json::array()}}}}}});
  EXPECT_EQ(match.clubs.home.id, 1);
  EXPECT_TRUE(match.report.half1.empty());
  EXPECT_FALSE(match.IsComplete());
  EXPECT_FALSE(Match::MatchFromToken(json("[]")).IsComplete());
}

TEST(MatchReportRecord, TellsAMinute) {
  const MatchReport told = report(R"({"half1": {"1": [], "2": [{"name": "goal", "club": 3, "priority": 2, "content": [{
    "highlight": "a3", "texts": [{"text": "One"}, {"text": "Two", "effect": "goal"}, {"text": "Three"}],
    "video": [null, {"v": "shot_1", "gk": "nobody"}, {"v": "shot_2", "a1": 5, "min": 4}]}],
    "parameters": [{"shot": {"player": 5000000000, "goal": true, "target": "on"}, "yellow": 8},
                   {"mentality_change": {"team": 3, "mentality": 2}, "focus_change": {"team": 3, "side": 1}},
                   {"boost": {"team": 3, "min": 10, "type": "att"}}, {"boost": {"type": "ATT"}}]}]},
    "half2": []})");
  ASSERT_EQ(told.half1.size(), 2u);
  EXPECT_TRUE(told.half2.empty());
  const MatchReport::MinuteEvent& event = told.half1.at(2).at(0);
  const auto& clips = event.minuteContent.at(0).clips;
  // Three clips for three texts: a null and a broken clip still take up their places.
  ASSERT_EQ(clips.size(), event.minuteContent[0].texts.size());
  EXPECT_TRUE(clips[0].empty);
  EXPECT_TRUE(clips[1].empty);
  // Its "v" could be read before "gk" failed, but the clip was then emptied as a whole.
  EXPECT_EQ(clips[1].id, "");
  EXPECT_EQ(clips[2].id, "shot_2");
  EXPECT_EQ(clips[2].att[0], 5);
  EXPECT_EQ(event.parameters.at(0).shot->player, 5'000'000'000);
  EXPECT_EQ(event.parameters[0].yellow, 8);
  // Two tactics in one entry: the focus is read last and replaces the mentality change, whose 2 is
  // gone.
  EXPECT_EQ(event.parameters[1].tacticalChange->focus, 1);
  EXPECT_EQ(event.parameters[1].tacticalChange->mentality, 0);
  EXPECT_EQ(event.parameters[2].boost->type, MatchBooster::ACARD);
  EXPECT_EQ(event.parameters[3].boost->type, MatchBooster::NONE);
  EXPECT_FALSE(told.forfeit);
  EXPECT_EQ(report(R"({"nomatch": 3, "home_score": 3})").forfeit->home_score, 3);
}

TEST(MatchReportRecord, GrowsByLiveMinutesAndKeepsTheFirstOfEach) {
  MatchReport live;
  const auto* added = live.AddToLiveReport(json(R"({"half": "half2", "min": 46, "data": [{"name": "start"}]})"));
  ASSERT_TRUE(added);
  EXPECT_EQ(added->at(0).name, "start");
  // Minute 46 is known already. The messages after this one have a phase that doesn't exist, no
  // phase, and a minute that is no number.
  EXPECT_FALSE(live.AddToLiveReport(json(R"({"half": "half2", "min": 46, "data": []})")));
  EXPECT_FALSE(live.AddToLiveReport(json(R"({"half": "warm_up", "min": 1, "data": []})")));
  EXPECT_FALSE(live.AddToLiveReport(json(R"({"online": {"home": true}})")));
  EXPECT_FALSE(live.AddToLiveReport(json(R"({"half": "half2", "min": "?"})")));
  EXPECT_EQ(live.half2.size(), 1u);
}

TEST(PreMatchRecord, KnowsBothSidesAndTheAdvice) {
  const PreMatch known = PreMatch::PreMatchFromToken(
      json(R"({"match_stage": 2, "personnel_text_2": {"text_key": "no such advice", "replace": []},
               "home": {"lineup": [{"id": 4}], "mentality": 6, "strength": {"a": 50}}})"),
      json(R"({"id": 1, "name": "Rovers"})"), json(R"({"id": 2})"));
  EXPECT_EQ(known.matchStatus, 2);
  EXPECT_EQ(known.personnelMessage, "Staff/Prematch/no such advice");
  EXPECT_EQ(known.clubs.home.name, "Rovers");
  EXPECT_EQ(known.clubs.home.players.at(0).id, 4);
  EXPECT_EQ(known.clubs.home.matchData.mentality, 6);
  EXPECT_EQ(known.clubs.home.strenght->attacking, 50);
  // The JSON has no "away", so the club given for that side isn't taken over.
  EXPECT_EQ(known.clubs.away.id, 0);
}

TEST(PreMatchRecord, AdviceNamesTheOpponent) {
  const PreMatch known = PreMatch::PreMatchFromToken(json(R"({
    "personnel_text_2": {"text_key": "even", "replace": {"": "nobody", "[opponent]": "Rovers"}}})"),
                                                     {}, {});
  EXPECT_EQ(known.personnelMessage, text("Staff/Prematch/even").replace("[opponent]", "Rovers"));
  // The line above would also hold if the text had no placeholder; this one makes sure that the
  // name is in it.
  EXPECT_TRUE(known.personnelMessage.contains("Rovers"));
}

TEST(PostMatchRecord, TellsWhatWasEarned) {
  const PostMatch result = recordFrom<PostMatch>(json(R"({
    "score": "2 - 1", "xp": {"home": {"total_xp": 30, "breakdown": {"win": 20, "goals": 10}}}, "ratings": [],
    "bonus_cash": {"away": 5000000000}, "personnel_text": {"personnel_text": "Well done", "away": "Unlucky"}})"));
  ASSERT_EQ(result.xp.home.breakdown.size(), 2u);
  // The order of the JSON is kept; sorted by name, "goals" would come first.
  EXPECT_EQ(result.xp.home.breakdown[0], std::pair(QString("win"), 20));
  EXPECT_EQ(result.bonusCash.away, 5'000'000'000);
  // Without a "home", the inner "personnel_text" serves for that side.
  EXPECT_EQ(result.personnelText.home, "Well done");
  EXPECT_EQ(result.personnelText.away, "Unlucky");
  EXPECT_FALSE(result.possession);
  EXPECT_EQ(recordFrom<PostMatch>(json(R"({"personnel_text": "Draw"})")).personnelText.away, "Draw");
  // Unlike a report, a result with an unreadable member fails as a whole.
  EXPECT_THROW(recordFrom<PostMatch>(json(R"({"mom": "nobody"})")), std::exception);
}
