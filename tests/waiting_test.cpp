/*
 * Sets the hub's waiting widget before a practice server that answers wrongly, late or not at all,
 * and checks what stands on the screen meanwhile. A test sets the answer for a path, then starts a
 * load, lets time pass and reads the widget's stage and words. The answer has to be set first,
 * since it is meant for the request that follows. The refresh tests start from a loaded number,
 * whose later value tells which reply was taken.
 */
#include "ui/widgets/Waiting.h"
#include "AtTheHub.h"
#include "platform/Translations.h"
#include "ui/widgets/refreshWhenDue.h"

/// What stands on a screen while the server has not told what belongs there.
class WaitingTest : public HubTest {
 protected:
  static constexpr auto path = "club/get-manager-hub";

  /// Home, whose next answer is this one.
  Waiting& homeWith(const Answer& answer) {
    server.fail(path, answer);
    // Goes null when the old page is deleted. Without it the wait could end at once on the old
    // page, which may be Done already.
    const QPointer<ManagerHub_Slide> before(hub());
    PageManager::Instance().ReloadPage();
    EXPECT_TRUE(passUntil([&] { return !before && hub() && hub()->waiting->stage() >= Waiting::Stage::Empty; }));
    return *hub()->waiting;
  }
};

TEST_F(WaitingTest, AFailureSaysWhyAndCanBeTriedAgain) {
  const Answer answers[]{{.status = 500},
                         {.body = R"({"error": "no_club"})"},
                         {.body = R"({"user": {"cash": 1}})"},
                         {.body = R"({"data": {"matches": "none"}})"}};
  for (const Answer& answer : answers) {
    SCOPED_TRACE(answer.body.toStdString());
    Waiting& home = homeWith(answer);
    takeLog();
    EXPECT_EQ(home.stage(), Waiting::Stage::Failed);
    EXPECT_EQ(home.words(), text("Game/Error/An Error occured when loading"));
    EXPECT_FALSE(Modal::Instance().IsVisible()) << "the reason stands on the page";
    EXPECT_FALSE(hub()->panel->isActiveInScene());
    pass(0.5);
    tap(*home.wayOn);
    ASSERT_TRUE(passUntil([&] { return home.stage() == Waiting::Stage::Done; }));
    EXPECT_TRUE(hub()->panel->isActiveInScene());
    EXPECT_EQ(hub()->quests->dailyQuestsHolder->childItems().size(), 3);
  }
}

TEST_F(WaitingTest, TheBallAppearsOnlyWhenItTakesLong) {
  server.fail(path, {.body = R"({"data": {}})", .delay = 1200});
  Waiting& home = *hub()->waiting;
  home.Reload();
  // After 0.8 s the old content still stands, after 0.8 + 0.3 = 1.1 s the stage is Loading, and
  // the answer is due at 1.2 s.
  pass(0.8);
  EXPECT_EQ(home.stage(), Waiting::Stage::Done) << "the page doesn't vanish for a moment";
  pass(0.3);
  EXPECT_EQ(home.stage(), Waiting::Stage::Loading);
  EXPECT_TRUE(passUntil([&] { return home.stage() == Waiting::Stage::Done; }));
}

TEST_F(WaitingTest, WhoWaitsForLongIsToldAndCanAskAgain) {
  server.fail(path, {.delay = 20'000});
  Waiting& home = *hub()->waiting;
  const std::size_t asked = server.requests(path).size();
  home.Reload();
  ASSERT_TRUE(passUntil([&] { return server.requests(path).size() > asked; }));
  // At 4 s there are words but no button, at 4 + 8 = 12 s other words and a button, both well
  // before the answer at 20 s.
  pass(4);
  EXPECT_EQ(home.words(), text("Game/load_txt1"));
  EXPECT_FALSE(home.wayOn->isActive());
  pass(8);
  EXPECT_EQ(home.words(), text("Game/load_txt2"));
  tap(*home.wayOn);
  EXPECT_TRUE(passUntil([&] { return home.stage() == Waiting::Stage::Done; }));
}

TEST_F(WaitingTest, OnlyTheAnswerToTheLastRequestCounts) {
  Waiting& home = *hub()->waiting;
  std::vector<int> shown;
  server.fail("user/get-page-assistant", {.body = R"({"data": 1})", .delay = 200});
  for (const int number : {1, 2}) {
    home.Load<Json>({"user/get-page-assistant"}, [&shown, number](const Json&) { shown.push_back(number); });
    // The first request must have arrived before the second leaves, so that the delay of 200 ms
    // falls on the first and its reply comes last.
    ASSERT_TRUE(passUntil([&] { return server.requests("user/get-page-assistant").size() == std::size_t(number); }));
  }
  live(0.5);
  EXPECT_EQ(shown, std::vector{2});
}

/// A page that is open while the world goes on.
class RefreshTest : public WaitingTest {
 protected:
  // Hides the path of WaitingTest within this class, while homeWith() goes on using that of the
  // hub.
  static constexpr auto path = "user/get-page-assistant";

  void SetUp() override {
    WaitingTest::SetUp();
    server.fail(path, {.body = R"({"data": 1})"});
    hub()->waiting->Load<int>({path}, [this](int number) { shown = number; });
    ASSERT_TRUE(passUntil([this] { return shown == 1; }));
  }
  bool isAskedAgain(std::size_t before) {
    return passUntil([&] { return server.requests(path).size() > before; });
  }

  int shown = 0;
};

TEST_F(RefreshTest, AReplyFromBeforeAnOrderUndoesNothing) {
  const std::size_t asked = server.requests(path).size();
  server.fail(path, {.body = R"({"data": 2})", .delay = 500});
  comesDueIn(0);
  ASSERT_TRUE(isAskedAgain(asked));
  server.fail(path, {.body = R"({"data": 3})"}, 5);
  orderHasWorked();
  // Ends at the first change, so a 2 from the slow reply would be caught even if a 3 followed it.
  ASSERT_TRUE(passUntil([this] { return shown != 1; }));
  EXPECT_EQ(shown, 3);
}

TEST_F(RefreshTest, LoadsAgainAsSoonAsTheLineIsBack) {
  server.plug(false);
  live(300);
  takeLog();
  server.fail(path, {.body = R"({"data": 2})"}, 5);
  server.plug(true);
  live(8);
  EXPECT_EQ(shown, 2);
}

TEST_F(WaitingTest, AListKeepsItsRowsWhenThereIsNoMoreToBeHad) {
  Waiting& home = *hub()->waiting;
  int pages = 0;
  const auto showMore = [&] {
    home.LoadMore<Json>({"user/get-page-assistant"}, [&pages](const Json&) { ++pages; });
    load();
    live(0.5);
  };
  for (const Answer& answer : {Answer{.status = 500}, Answer{.body = R"({"error": "busy"})"}}) {
    server.fail("user/get-page-assistant", answer);
    showMore();
    EXPECT_EQ(home.stage(), Waiting::Stage::Done);
    EXPECT_TRUE(Modal::Instance().IsVisible()) << "it is told";
    Modal::Instance().Reset();
  }
  // This time the server answers as usual. A count of 1 then also proves that neither failure has
  // called the function for new rows.
  showMore();
  EXPECT_EQ(pages, 1);
}
