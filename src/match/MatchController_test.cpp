#include "match/MatchController.h"
#include "platform/Translations.h"

#include "match/ClipFigures.h"
#include "match/ToldMatch_test.h"

using testing::ElementsAre;
using testing::IsEmpty;

using namespace told;

/// A small match, told by hand, and what the screens hear of it.
class MatchControllerTest : public ToldMatch {
 protected:
  void SetUp() override {
    ToldMatch::SetUp();
    using Skip = MatchController::MatchSkip;
    controller.OnMatchAction.add(
        owner, [this](const MatchAction& action) { heard << controller.FormatMatchText(action.text, action.score); });
    controller.OnNewMinute.add(owner, [this] { heard << QString::number(controller.currentMinute) + "'"; });
    controller.OnPauseMatch.add(owner, [this](qint64 club) { heard << "pause by " + QString::number(club); });
    controller.OnLiveActionError.add(owner, [this](Skip why) { heard << "no skip " + QString::number(int(why)); });
    controller.OnErrorMessage.add(owner, [this](const QString& text, bool) { heard << text; });
    controller.OnForfeit.add(owner, [this] { heard << "forfeit"; });
    controller.OnEndMatch.add(owner, [this] { heard << "end"; });
  }

  void open(const Json& match, bool isLive) {
    controller.SetMatch({{"data", {{"match", match}, {"is_live", isLive}, {"can_skip", true}}}}, 7);
  }

  QStringList heard;
};

TEST_F(MatchControllerTest, AReplayTellsLineAfterLineAtItsSpeed) {
  preferences().setInt(MatchController::PREF_ACTION_SPEED, 1);  // one and a half seconds a line
  open(match({{"half1",
               {{"1",
                 {event(homeId, "One"),
                  event(homeId, "[player=430000000111] scores: [score]", goalOf(striker, homeId))}}}},
              {"half2", {{"46", {event(awayId, "Three")}}}}}),
       false);
  frame();
  EXPECT_THAT(heard, ElementsAre("1'", "One"));
  pass(1.4);
  EXPECT_EQ(heard.size(), 2);
  pass(0.2);
  EXPECT_EQ(heard.back(), "Ace scores: 1\u00A0-\u2060\u00A00");
  pass(1.6);
  EXPECT_THAT(heard.mid(3), ElementsAre("46'", "Three"));
  EXPECT_EQ(controller.matchState, MatchState::SECONDHALF);
  pass(1.7);
  EXPECT_THAT(heard.mid(5), ElementsAre("end", "47'"));
}

TEST_F(MatchControllerTest, ALineNeverBreaksBehindAnInitial) {
  open(match(), true);
  controller.match.clubs.FindPlayer(striker)->name.lastName = "A. van Ace";
  EXPECT_EQ(controller.FormatMatchText("[player=430000000111] runs", ""), "A.\u00A0van Ace runs");
}

TEST_F(MatchControllerTest, TheClockOfAReplayIsAsFarAsItsClips) {
  preferences().setInt(MatchController::PREF_ACTION_SPEED, 4);
  controller.OnMatchSequenceMin.add(owner, [this](const auto&) {
    heard << "clips of " + QString::number(controller.currentMinute);
    controller.EndSequence();
  });
  open(match({{"half1", {{"1", {event(homeId, "One")}}, {"2", {event(homeId, "Two")}}}}}), false);
  pass(0.2);
  EXPECT_THAT(heard.first(4), ElementsAre("1'", "clips of 1", "2'", "clips of 2"));
}

TEST_F(MatchControllerTest, AFinalIsTheLastMatchOfACup) {
  struct Case {
    const char* type;
    Json tournament;
    bool isFinal;
  };
  const Case cases[]{{"c", {{"round_name", "final"}}, true},
                     {"c", {{"round_name", "1/2"}}, false},
                     {"clf", {{"int_cup", "final"}, {"cup_round", 1}}, true},
                     {"clknl", {{"int_cup", "knockout"}, {"cup_round", 2}}, false},
                     {"l", {{"match_day", 13}}, false},
                     {"f", Json::array(), false}};
  const Json played = match({{"half1", {{"1", {event(homeId, "One")}}}}});
  for (const Case& one : cases) {
    controller.SetMatch({{"data", {{"match_type", one.type}, {"tournament_info", one.tournament}, {"match", played}}}},
                        7);
    EXPECT_EQ(controller.isFinal, one.isFinal) << one.type << one.tournament;
  }
}

TEST_F(MatchControllerTest, TheSpeedButtonGoesRound) {
  open(match({{"half1", {{"1", {event(homeId, "One"), event(homeId, "Two")}}}}}), false);
  frame();
  EXPECT_EQ(controller.ChangeMatchSpeed(), 1);
  EXPECT_EQ(controller.ChangeMatchSpeed(), 4);
  EXPECT_EQ(preferences().getInt(MatchController::PREF_ACTION_SPEED), 4);
  EXPECT_FALSE(controller.useMatchSequence) << "clips wait for the lines of this minute";
  pass(4);
  EXPECT_TRUE(controller.useMatchSequence);
  EXPECT_EQ(controller.ChangeMatchSpeed(), 3);
}

TEST_F(MatchControllerTest, AForfeitIsAScoreWithoutAMatch) {
  open(match({{"nomatch", awayId}, {"home_score", 0}, {"away_score", 3}}), false);
  pass(5);
  EXPECT_THAT(heard, ElementsAre("forfeit"));
  EXPECT_EQ(controller.ForfeitResult()->away_score, 3);
}

TEST_F(MatchControllerTest, AMatchWithHalfOfItMissingIsRefused) {
  for (const char* missing : {"settings", "clubs", "report"}) {
    Json broken = match({{"half1", {{"1", {event(homeId, "One")}}}}});
    broken.erase(missing);
    open(broken, false);
    EXPECT_THAT(heard, ElementsAre("We couldn't find this match.")) << missing;
    heard.clear();
  }
  controller.SetMatch({{"error", "no_such_match"}}, 7);
  EXPECT_THAT(heard, ElementsAre("We couldn't find this match."));
}

TEST_F(MatchControllerTest, EachRefusedKickOffHasItsReason) {
  const Json playing{{"notifications", {{"live_matches", {{{"match_id", 3}}}}}}};
  const std::tuple<const char*, Json, const char*> cases[]{
      {"another_match_live", playing, "Matches/livematch_failtostart"},
      {"another_match_live", Json::object(), "Game/Refused/opponent_busy"},
      {"league_not_entered", Json::object(), "Game/Refused/league_not_entered"},
      {"match_not_found", Json::object(), "Game/Error/Match could not be found"}};
  for (const auto& [error, user, term] : cases) {
    controller.SetMatch({{"error", error}, {"user", user}}, 7);
    EXPECT_THAT(heard, ElementsAre(text(term))) << error;
    heard.clear();
  }
}

TEST_F(MatchControllerTest, ALiveMinuteReplacesTheLastOne) {
  open(match(), true);
  tell(minute(1, {event(homeId, "One"), event(homeId, "never told")}));
  tell(minute(2, {event(awayId, "Two")}));
  EXPECT_THAT(heard, ElementsAre("1'", "One", "2'", "Two"));
}

TEST_F(MatchControllerTest, TheClockShowsEachMinuteAlsoWhenItMakesGoodForLateOnes) {
  open(match(), true);
  for (int number = 1; number <= 3; ++number) {
    Json quiet = minute(number, Json::array());
    quiet["min_length_ms"] = 1000;
    controller.LiveConnectionOnMessage(quiet);
  }
  pass(0.2);
  EXPECT_THAT(heard, ElementsAre("1'"));
  pass(0.3);
  EXPECT_THAT(heard, ElementsAre("1'", "2'"));
  pass(0.3);
  EXPECT_THAT(heard, ElementsAre("1'", "2'", "3'")) << "sooner than it was played";
}

TEST_F(MatchControllerTest, WhoeverComesLateHearsOnlyWhatIsNew) {
  controller.OnMatchSlideCatchup.add(owner, [this] { heard << "caught up"; });
  open(match(), true);
  tell({{"catchup",
         {{"half1", {{"45", {event(homeId, "Old", goalOf(striker, homeId))}}, {"46", {event(homeId, "Old")}}}},
          {"half2", {{"46", {event(homeId, "Old")}}}}}}});
  pass(3);
  EXPECT_THAT(heard, ElementsAre("caught up", "46'"));
  EXPECT_EQ(controller.matchStats[homeId].goals, 1);
  EXPECT_EQ(controller.matchState, MatchState::SECONDHALF);
  tell(minute(47, {event(homeId, "New")}, "half2"));
  EXPECT_THAT(heard.mid(2), ElementsAre("47'", "New"));
}

TEST_F(MatchControllerTest, WhoeverComesAfterAWhistleAGoalOrAKickOfAShootOutFindsTheBallAtRest) {
  const auto told = [](const char* effect) {
    Json told = event(homeId, "It is so", goalOf(striker, homeId));
    told["content"][0]["texts"][0]["effect"] = effect;
    return told;
  };
  struct {
    const char *half, *minute, *effect;
    bool isAtRest, restsOn;
  } cases[]{{"half1", "46", "halftime", true, false},
            {"half1", "30", "goal", true, false},
            {"half2", "60", "save", false, false},
            {"extra_half2", "120", "whistle", true, false},  // before a shoot-out
            {"penalties", "121", "goal", true, true}};
  open(match(), true);
  for (const auto& [half, minute, effect, isAtRest, restsOn] : cases) {
    SCOPED_TRACE(minute);
    tell({{"catchup", {{half, {{minute, {told(effect), event(homeId, "They talk of it")}}}}}}});
    EXPECT_EQ(controller.IsBallAtRest(), isAtRest);
    tell(told::minute(QString(minute).toInt() + 1, {event(homeId, "New")}, half));
    EXPECT_EQ(controller.IsBallAtRest(), restsOn);
    pass(5);
  }
}

TEST_F(MatchControllerTest, NewsWithoutAMinuteLeaveTheClockAlone) {
  open(match(), true);
  tell(minute(12, {event(homeId, "Twelve")}));
  heard.clear();
  tell({{"online", {{"away", true}}}});
  tell({{"skip_error", "skip_block_online"}});
  tell({{"half", "half7"}, {"min", 1}, {"data", Json::array()}});
  EXPECT_THAT(heard, ElementsAre("no skip 0"));
  EXPECT_EQ(controller.currentMinute, 12);
}

TEST_F(MatchControllerTest, APauseWaitsForTheEndOfTheMinute) {
  open(match(), true);
  tell(minute(1, {event(homeId, "One")}));
  EXPECT_FALSE(controller.tacticsLocked);
  controller.tacticsLocked = true;
  tell({{"pause", "7"}, {"club_id", awayId}});
  EXPECT_TRUE(controller.tacticsLocked);
  EXPECT_THAT(heard, ElementsAre("1'", "One"));
  pass(1.1);
  EXPECT_EQ(heard.back(), "pause by 4300000002");
  tell({{"pause", "7"}, {"club_id", homeId}});
  EXPECT_EQ(heard.back(), "pause by 4300000001") << "nothing is left to wait for";
}

TEST_F(MatchControllerTest, TheLastMessageMayHoldTheLastGoal) {
  open(match(), true);
  Json last = minute(90, {event(awayId, "Goal", goalOf(rival, awayId))}, "half2");
  last["match_end"] = true;
  last["postmatch"] = {{"score", "0-1"}};
  tell(last);
  tell(last);
  EXPECT_THAT(heard, ElementsAre("end"));
  EXPECT_EQ(controller.matchStats[awayId].goals, 1);
  EXPECT_EQ(controller.postMatchData->score, "0-1");
}

TEST_F(MatchControllerTest, WhatMakesNoSenseHidesNoGoal) {
  Json untold = event(homeId, "never told", goalOf(striker, homeId));
  untold["priority"] = "high";
  Json without = event(homeId, "Nothing changed");
  without["parameters"] = Json::object();
  const Json odd = Json::array({"?", untold, without, event(awayId, "Goal", goalOf(rival, awayId))});
  open(match({{"half1", {{"1", odd}, {"x", odd}, {"2", "?"}}}, {"half2", "?"}}), false);
  pass(5);
  EXPECT_THAT(heard, ElementsAre("1'", "", "Nothing changed", "Goal", "2'", "end", "3'"));
  EXPECT_EQ(controller.Score(), "1\u00A0-\u2060\u00A01");
}

TEST_F(MatchControllerTest, GoalsWhoseMinuteIsLostCountAllTheSame) {
  Json played = match({{"half1", {{"1", "?"}, {"2", {event(awayId, "Goal", goalOf(rival, awayId))}}}}, {"half2", "?"}});
  played["match_data"]["postmatch"]["score"] = "1-3";
  open(played, false);
  pass(5);
  EXPECT_EQ(controller.Score(), "1\u00A0-\u2060\u00A03");
}

TEST_F(MatchControllerTest, ALiveMatchEndsWhateverComesWithIt) {
  open(match(), true);
  tell({{"catchup", Json::array()}, {"match_end", nullptr}, {"min_total", "?"}, {"online", Json::array()}});
  EXPECT_THAT(heard, IsEmpty());
  tell({{"half", "half2"},
        {"min", 90},
        {"min_total", {}},
        {"skip_error", Json::array()},
        {"postmatch", "?"},
        {"data", {{{"priority", "high"}}, event(awayId, "Goal", goalOf(rival, awayId))}},
        {"match_end", true}});
  EXPECT_THAT(heard, ElementsAre("end"));
  EXPECT_EQ(controller.Score(), "0\u00A0-\u2060\u00A01");
}

TEST_F(MatchControllerTest, EachEventHasItsRowAndItsScore) {
  open(
      match({{"half1",
              {{"46",
                {event(homeId, "[score]", goalOf(striker, homeId)), event(awayId, "[score]", goalOf(rival, awayId))}}}},
             {"half2", {{"46", {event(homeId, "[score]", goalOf(striker, homeId))}}}},
             {"penalties", {{"1", {event(awayId, "[score]", goalOf(rival, awayId))}}}}}),
      false);
  controller.ChangeMatchSpeed();
  pass(15);
  EXPECT_THAT(heard,
              ElementsAre("46'", "1\u00A0-\u2060\u00A00", "1\u00A0-\u2060\u00A01", "46'", "2\u00A0-\u2060\u00A01", "1'",
                          "2\u00A0-\u2060\u00A01\u00A0(0\u00A0-\u2060\u00A01)", "end", "2'"));
  QStringList rows;
  for (const auto& [minute, events] : controller.matchEvents) {
    for (const auto& row : events) rows << row.score + (row.isInShootOut ? " in the shoot-out" : "");
  }
  EXPECT_THAT(rows, ElementsAre("1\u00A0-\u2060\u00A00", "1\u00A0-\u2060\u00A01", "2\u00A0-\u2060\u00A01",
                                "2\u00A0-\u2060\u00A01\u00A0(0\u00A0-\u2060\u00A01) in the shoot-out"));
  EXPECT_EQ(controller.matchStats[homeId].scoredPlayers.size(), 2u);
}

TEST_F(MatchControllerTest, WhoeverComesLateSeesTheClockBeforeTheBoosters) {
  QStringList boosters;
  controller.OnBoostUsed.add(owner, [&](int minute, const auto&, bool isPast) {
    boosters << QStringLiteral("%1 at %2%3").arg(minute).arg(controller.currentMinute).arg(isPast ? " past" : "");
  });
  open(match(), true);
  const Json boost{{"boost", {{"team", homeId}, {"min", 10}, {"type", "att"}}}};
  tell({{"catchup", {{"half1", {{"5", {event(homeId, "Boost", boost)}}, {"30", Json::array()}}}}}});
  EXPECT_THAT(boosters, ElementsAre("5 at 30 past"));
}

TEST(ScreenStaysOnTest, AsLongAsThereIsAMatch) {
  EXPECT_FALSE(ScreenStaysOn::isAsked());
  {
    const MatchController match;
    EXPECT_TRUE(ScreenStaysOn::isAsked());
  }
  EXPECT_FALSE(ScreenStaysOn::isAsked());
}

TEST(ClipFigureTest, EachIsDressedForHisWork) {
  const Zarvo::Player &referee = playerOf(ClipFigure::referee2), &medic = playerOf(ClipFigure::medic1);
  EXPECT_EQ(referee.id, -1006);
  EXPECT_EQ(referee.appearance->kit->shirt_color_1, "#000000");
  EXPECT_EQ(managerOf({}).appearance->kit->shorts_color_3, "#000000");
  EXPECT_FLOAT_EQ(referee.appearance->face->lips_side, 0.81f);
  EXPECT_FLOAT_EQ(medic.appearance->body->spine, 0.4f);
  EXPECT_EQ(medic.appearance->skin_color, 6);
}

TEST_F(MatchControllerTest, ACutLineLocksTheTacticsForGood) {
  open(match(), true);
  tell(minute(1, {event(homeId, "One")}));
  controller.LiveConnectionOnMessage(minute(2, {event(homeId, "Two")}));
  controller.OnDeviceNetworkDisconnect();
  frame();
  EXPECT_EQ(heard.back(), "Two") << "what has come is still told";
  EXPECT_TRUE(controller.tacticsLocked);
}

TEST_F(MatchControllerTest, NothingCanBeChangedInAMinuteThatHasNoNextOne) {
  Json peep = event(homeId, "Peep!");
  peep["content"][0]["texts"][0]["effect"] = "whistle";
  controller.OnOrdersOver.add(owner, [this] { heard << "too late"; });
  open(match(), true);
  tell(minute(89, {event(homeId, "Pass")}, "half2"));
  EXPECT_TRUE(controller.CanChangeTeam());
  tell(minute(90, {event(homeId, "Last chance!"), peep}, "half2"));
  EXPECT_FALSE(controller.CanChangeTeam());
  EXPECT_EQ(heard.count("too late"), 1);
  ASSERT_TRUE(passUntil([&] { return heard.back() == "Peep!"; }));
  tell({{"online", {{"away", true}}}});
  EXPECT_TRUE(controller.tacticsLocked);
  EXPECT_EQ(heard.count("too late"), 1);
}

TEST_F(MatchControllerTest, OrdersLockTheTeamUntilTheyCount) {
  open(match(), true);
  tell(minute(1, {event(homeId, "One")}));
  controller.GiveOrders({{"boost_mid"}}, {});
  tell(minute(2, {event(homeId, "sent before they were heard")}));
  EXPECT_FALSE(controller.CanChangeTeam());
  tell({{"pause", "7"}, {"club_id", homeId}});
  EXPECT_FALSE(controller.CanChangeTeam());
  tell(minute(3, {event(homeId, "as ordered")}));
  EXPECT_TRUE(controller.CanChangeTeam());
}

TEST_F(MatchControllerTest, OrdersAreDoneAsSoonAsTheMatchPausesForThem) {
  open(match(), true);
  tell(minute(1, {event(homeId, "One")}));
  controller.GiveOrders({{"boost_mid"}}, {owner, [this](bool areDone) { heard << (areDone ? "done" : "refused"); }});
  tell({{"pause", "7"}, {"club_id", awayId}});
  EXPECT_FALSE(heard.contains("done")) << "it was for the others";
  tell({{"pause", "7"}, {"club_id", homeId}});
  tell({{"pause", "7"}, {"club_id", homeId}});
  EXPECT_EQ(heard.count("done"), 1);
}

TEST_F(MatchControllerTest, TheNextMinuteTellsOfOrdersThoughNobodyAnswers) {
  const Json change{{"player_change", {{"player", striker}, {"position", "oml"}}}},
      mentality{{"mentality_change", {{"team", homeId}, {"mentality", 7}}}},
      booster{{"boost", {{"team", homeId}, {"min", 10}, {"type", "def"}}}},
      sub{{"sub", {{"player_in", substitute}, {"player_out", striker}}}},
      injury{{"sub", {{"player_in", substitute}, {"player_out", striker}, {"injury", striker}}}};
  struct {
    Json told;
    qint64 club;
    bool isOrder;
  } cases[]{{change, homeId, true},  {mentality, homeId, true}, {booster, homeId, true},
            {injury, homeId, false}, {booster, awayId, false},  {sub, homeId, true}};
  open(match(), true);
  for (int number = 1; const auto& [told, club, isOrder] : cases) {
    heard.clear();
    controller.GiveOrders({{"men", {"7"}}}, {owner, [this](bool areDone) { heard << (areDone ? "done" : "lost"); }});
    tell(minute(number++, {event(club, "As told", told)}));
    EXPECT_EQ(heard.contains("done"), isOrder) << told;
  }
}

TEST_F(MatchControllerTest, OrdersThatGetLostWhenNoFurtherMinuteComesWereTooLate) {
  auto& onError = APICallManager::Instance().OnApiError;
  const auto before = std::exchange(onError, [](auto, const auto& request) { request->onFail("no server"); });
  Json peep = event(homeId, "Peep!");
  peep["content"][0]["texts"][0]["effect"] = "whistle";
  open(match(), true);
  using enum MatchController::MatchSkip;
  for (const auto& [next, why] : {std::pair(minute(90, {event(homeId, "Pass")}, "half2"), ORDERINPROGRESS),
                                  std::pair(minute(91, {peep}, "half2"), ORDERTOOLATE),
                                  std::pair(minute(121, {event(homeId, "No!")}, "penalties"), ORDERTOOLATE)}) {
    const QString told = "no skip " + QString::number(int(why));
    heard.clear();
    controller.GiveOrders({{"men", {"7"}}}, {});
    tell(next);
    EXPECT_TRUE(passUntil([&] { return heard.contains(told); })) << next << heard.join("; ").toStdString();
  }
  onError = before;
}

TEST_F(MatchControllerTest, ACardIsKnownAsSoonAsItIsRead) {
  Json card = event(awayId, "[red] Off he goes!", {{"red", striker}});
  card["content"].push_back(line("").front());  // one only sees the free kick
  const auto place = [this] { return controller.ToldTeamOf(controller.MyTeam()).front().matchPositionEnum; };
  open(match(), true);
  tell(minute(1, {event(awayId, "A late tackle"), card}));
  EXPECT_EQ(place(), Zarvo::MatchPlayer::FC);
  ASSERT_TRUE(passUntil([&] { return heard.back().contains("Off he goes!"); }));
  EXPECT_EQ(place(), Zarvo::MatchPlayer::NONE);
}

TEST_F(MatchControllerTest, ALiveMatchThatDoesNotComeIsReported) {
  controller.OnStall.add(owner, [this](const QString& what, const QString&) { heard << what; });
  open(match(), true);
  pass(27);
  EXPECT_THAT(heard, IsEmpty());
  pass(2);
  EXPECT_THAT(heard, ElementsAre("MATCH RELOAD- WebSocket connect slow"));
}

TEST_F(MatchControllerTest, WhoeverIsUnknownIsSkippedAndTheRestCounts) {
  open(match(), true);
  const qint64 nobody = 5;
  tell(minute(1, {event(homeId, "?", {{"yellow", nobody}}), event(homeId, "?", goalOf(striker, nobody)),
                  event(homeId, "?", {{"sub", {{"player_in", nobody}, {"player_out", striker}}}}),
                  event(homeId, "!", goalOf(nobody, homeId)), event(homeId, "!", {{"red", striker}})}));
  const auto& stats = controller.matchStats;
  EXPECT_EQ(stats.size(), 2u);
  EXPECT_EQ(stats.at(homeId).goals, 1);
  EXPECT_EQ(stats.at(homeId).redCards, 1);
  EXPECT_EQ(stats.at(homeId).yellowCards + stats.at(awayId).yellowCards, 0);
  EXPECT_EQ(controller.subs, 3);
}

TEST_F(MatchControllerTest, WhenTheRestMayNotBeSkipped) {
  open(match(), true);
  struct Case {
    bool locked, blocks, boosted, canSkip;
    QStringList refusals;
  };
  for (const Case& it :
       {Case{true, true, true, false, {"no skip 3"}}, Case{false, true, true, false, {"no skip 1", "no skip 2"}},
        Case{false, true, true, true, {"no skip 1"}}, Case{false, false, true, true, {}}}) {
    heard.clear();
    controller.tacticsLocked = it.locked;
    controller.blockSkipOnAction = it.blocks;
    controller.boostUsed = it.boosted;
    controller.canSkip = it.canSkip;
    controller.SkipdMatch();
    EXPECT_EQ(heard, it.refusals);
  }
}
