#include "match/TutorialMatchController.h"

#include "match/ToldMatch_test.h"

using Lesson = TutorialMatchController::Lesson;
using testing::ElementsAre;

namespace {

constexpr auto stored = TutorialMatchController::PLAYER_PREF_TUT_MATCH_TIME;

Json ninetyMinutes() {
  Json report;
  for (int minute = 1; minute <= 90; ++minute) {
    report[minute <= 45 ? "half1" : "half2"][std::to_string(minute)] = Json::array({told::event(told::homeId, "!")});
  }
  const Json boost{{"boost", {{"team", told::homeId}, {"min", 10}, {"type", "att"}}}};
  report["half1"]["5"] = Json::array({told::event(told::homeId, "Now!", boost)});
  Json match = told::match(std::move(report));
  Json& players = match["clubs"]["home"]["lineup"];
  players = Json::array({told::player(told::striker, "Ace", "fcr"), told::player(told::substitute, "Sub", "sub5")});
  return match;
}

}  // namespace

/// A new manager before his first match. Clips take no time here.
class TutorialMatchTest : public Play {
 protected:
  void SetUp() override {
    preferences().removeAll();
    DataManager::Instance().Club.id = told::homeId;
  }
  void TearDown() override { DataManager::ResetDataManagerInstance(); }

  /// Comes to the match, and sees what he is told until it waits for him or is over.
  void come() {
    controller = std::make_unique<TutorialMatchController>();
    seen.clear();
    controller->OnMatchAvailable.add(owner, [this] { controller->SetMatchData(); });
    controller->OnMatchStart.add(owner, [this] { controller->Play(); });
    controller->OnMatchSequenceMin.add(owner, [this](const auto&) { controller->EndSequence(); });
    controller->OnLesson.add(owner, [this](Lesson lesson) { seen << int(lesson); });
    controller->SetMatch({{"data", {{"match", ninetyMinutes()}}}}, 0);
    watch();
  }
  void watch() {
    EXPECT_TRUE(passUntil([this] { return controller->CurrentLesson() != Lesson::None || controller->_matchEnded; }));
  }

  Owner owner;
  std::unique_ptr<TutorialMatchController> controller;
  QList<int> seen;
};

TEST_F(TutorialMatchTest, ItWaitsForWhatIsToBeLearntAndThenGoesOn) {
  come();
  for (const Lesson lesson : {Lesson::Welcome, Lesson::Booster, Lesson::Mentality, Lesson::Substitution}) {
    EXPECT_EQ(controller->CurrentLesson(), lesson);
    EXPECT_EQ(preferences().getInt(stored), int(lesson));
    pass(3);
    EXPECT_EQ(controller->currentMinute, int(lesson)) << "it waits, and the clock says so";
    if (lesson == Lesson::Booster)
      controller->GiveOrders({{"boost_mid"}}, {});
    else
      controller->ContinueWithMatch();
    watch();
  }
  EXPECT_TRUE(controller->_matchEnded);
  EXPECT_THAT(seen, ElementsAre(1, 5, 9, 10, 24, 78));
  EXPECT_EQ(controller->match.report.half1[5][0].parameters[0].boost->type, Zarvo::MatchBooster::MCARD) << "his choice";
}

TEST_F(TutorialMatchTest, WhoeverLeavesComesBackToWhereHeMay) {
  struct Case {
    int left;
    QList<int> lessons;  // until it waits again
  };
  for (const Case& it : {Case{2, {1}}, Case{4, {5}}, Case{5, {5}}, Case{9, {9, 10, 24}}, Case{13, {9, 24}},
                         Case{14, {1}}, Case{15, {78}}, Case{24, {78}}, Case{76, {1}}, Case{78, {}}}) {
    SCOPED_TRACE(it.left);
    preferences().setInt(stored, it.left);
    come();
    EXPECT_EQ(seen, it.lessons);
    EXPECT_EQ(controller->_matchEnded, it.lessons.isEmpty());
  }
}
