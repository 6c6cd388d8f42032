#include "match_screens/report/MatchReport.h"

#include "match/ToldMatch_test.h"
#include "match_screens/report/MatchInfo_Slide.h"
#include "match_screens/report/Match_PlayersSlide_Row.h"

using testing::ElementsAre;
using namespace told;

/// A match that is over, told by hand.
class MatchReportTest : public Play {
 protected:
  void SetUp() override { preferences().removeAll(); }

  void play(const Json& report, const Json& verdict = nullptr) {
    Json whole = match(report);
    if (!verdict.is_null()) whole["match_data"]["postmatch"] = verdict;
    controller.SetMatch({{"data", {{"match", whole}, {"is_live", false}}}}, 7);
    controller.EndMatch();
  }

  MatchController controller;
};

TEST_F(MatchReportTest, EachGoalStandsOnceInItsPhaseWithTheScoreThen) {
  const Json ours = event(homeId, "Goal", goalOf(striker, homeId)),
             theirs = event(awayId, "Goal", goalOf(rival, awayId));
  play({{"half1", {{"46", {ours}}}},
        {"half2", {{"46", {theirs}}, {"93", {ours, theirs}}}},
        {"extra_half1", {{"91", {event(homeId, "So quiet")}}, {"93", {ours}}}},
        {"extra_half2", {{"120", {theirs}}}},
        {"penalties", {{"1", {ours}}}}});
  QStringList told;
  for (const ReportEvent& event : reportOf(controller)) {
    told << event.minute + (event.isHome ? " home " : " away ") + (event.isGoal ? event.score : event.words.front());
  }
  EXPECT_THAT(told,
              ElementsAre("46' home 1\u00A0-\u2060\u00A00", "46' away 1\u00A0-\u2060\u00A01",
                          "90' +3 home 2\u00A0-\u2060\u00A01", "90' +3 away 2\u00A0-\u2060\u00A02", "91' home So quiet",
                          "93' home 3\u00A0-\u2060\u00A02", "120' away 3\u00A0-\u2060\u00A03",
                          " home 3\u00A0-\u2060\u00A03\u00A0(1\u00A0-\u2060\u00A00)"));
}

TEST_F(MatchReportTest, SmallTalkIsOverWhenItIsSaid) {
  Json chat = event(homeId, "Nice weather");
  chat["name"] = "small_talk";
  controller.SetMatch({{"data", {{"match", match()}, {"is_live", true}}}}, 7);
  controller.Play();
  controller.LiveConnectionOnMessage(minute(1, {chat, event(homeId, "So quiet")}));
  frame();
  ASSERT_EQ(reportOf(controller).size(), 1u);
  EXPECT_THAT(reportOf(controller)[0].words, ElementsAre("So quiet"));
}

TEST_F(MatchReportTest, PlayersStandAsTheyDoNowAndInTheEndAsTheyBegan) {
  const Json change = event(homeId, "Sub", {{"sub", {{"player_in", substitute}, {"player_out", striker}}}});
  const auto shown = [&](const Zarvo::MatchClub& club) {
    QStringList rows;
    for (const MatchPlayerRow& row : playerRowsOf(controller, club)) {
      rows << QStringLiteral("%1 %2%3")
                  .arg(row.player->name.lastName)
                  .arg(row.icons.size())
                  .arg(row.isOnPitch ? "" : " off");
      if (row.rating) rows.back() += QStringLiteral(" %1").arg(*row.rating);
    }
    return rows;
  };
  controller.SetMatch({{"data", {{"match", match()}, {"is_live", true}}}}, 7);
  controller.Play();
  controller.LiveConnectionOnMessage(minute(1, {change, event(awayId, "Off", {{"red", rival}})}));
  frame();
  EXPECT_THAT(shown(controller.match.clubs.away), ElementsAre("Rival 0")) << "nobody has heard of it yet";
  ASSERT_TRUE(passUntil([&] { return controller.IsMinuteOver(); }));
  EXPECT_THAT(shown(controller.match.clubs.home), ElementsAre("Sub 1", "Ace 1 off"));
  EXPECT_THAT(shown(controller.match.clubs.away), ElementsAre("Rival 1 off"));

  controller.LiveConnectionOnMessage(
      {{"match_end", true},
       {"postmatch", {{"mom", striker}, {"ratings", {{"home", {{std::to_string(striker), 8.5}}}}}}}});
  frame();
  EXPECT_THAT(shown(controller.match.clubs.home), ElementsAre("Ace 2 8.5", "Sub 1 off"));
  EXPECT_THAT(shown(controller.match.clubs.away), ElementsAre("Rival 1"));
}

TEST(SquadStrengthTest, CountsWhoPlaysWithWhatHeIsWorthThere) {
  using enum Zarvo::MatchPlayer::FieldPositions;
  const auto player = [](Zarvo::MatchPlayer::FieldPositions position) {
    Zarvo::MatchPlayer player;
    player.matchPositionEnum = position;
    player.skillSum.attack = 1;
    player.skillSum.midfield = 10;
    player.skillSum.defense = 100;
    player.skillSum.goalkeeper = 1000;
    return player;
  };
  EXPECT_EQ(MatchInfo_Slide::GetSquadStrenght({player(GK), player(DC), player(DML), player(OMR), player(FC)}), 1121);
  EXPECT_EQ(MatchInfo_Slide::GetSquadStrenght({player(SUB1), player(SUBOUT), player(NONE)}), 0);
}
