/*
 * Feeds the client prepared replies and checks how it handles what comes along with an answer:
 * messages, errors, maintenance and outdated versions. Most tests send one reply through a made-up
 * call and then look at the stack of windows. Others let the whole server be down, press the back
 * key, or move the clock to see when a return is reported. The stack of windows is shared, so a
 * test that hears several replies resets it in between unless it wants to count them.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "shop/bank/CashInjection_ModalContent.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"

/// What any reply of the game server may bring besides its answer.
class ServerSaysTest : public HubTest {
 protected:
  void hear(const char* reply) {
    const Owner listener;
    bool isOver = false;
    // Prescribed for a single call, so a later attempt gets the server's ordinary answer.
    server.fail("some/call", {.status = 200, .body = reply}, 1);
    APICallManager::Instance().Ask({.path = "some/call", .tellsUser = true},
                                   {listener, [&](const auto&) { isOver = true; }});
    // Some replies reach the listener, others are held up by a window, so either one ends the
    // wait.
    ASSERT_TRUE(passUntil([&] { return isOver || modal.IsVisible(); }));
    pass(1);
  }

  // Empty when no such window is open, so a missing message fails the comparison instead of
  // crashing.
  QString said() const {
    const auto message = opened<StaffModal_ModalContent>();
    return message ? message->mainLabel->text() : QString();
  }

  Modal& modal = Modal::Instance();
};

TEST_F(ServerSaysTest, TheStaffPassesMessagesOn) {
  hear(R"({"message": "The cup is yours!"})");
  EXPECT_EQ(said(), "The cup is yours!");
  modal.Reset();

  // The term is unknown to the translations, so the English text sent along is shown in its place.
  hear(R"({"message": {"message": "no/such/term", "message_eng": "A sponsor calls.", "personnel_type": 2}})");
  EXPECT_EQ(said(), "A sponsor calls.");
}

TEST_F(ServerSaysTest, WhatCannotBePaidLeadsToWhereItCanAndSomebodySaysWhy) {
  hear(R"({"error": "not_enough_cash"})");
  EXPECT_EQ(said(), text("Staff/Staff_modals/We do not have cash for this transaction"));
  // The explanation comes first; closing it uncovers the window where cash can be had.
  modal.Hide();
  live(0.5);
  EXPECT_TRUE(onTop<CashInjection_ModalContent>());
}

TEST_F(ServerSaysTest, AnOldVersionAndMaintenanceStopTheCall) {
  hear(R"({"version_deprecated": true})");
  EXPECT_TRUE(onTop<DataError_MoadalContent>());
  modal.Reset();

  hear(R"({"backup": true, "backup_message": "Back at noon.|Thank you."})");
  const auto notice = opened<StaffModalNoButton_ModalContent>();
  ASSERT_TRUE(notice);
  EXPECT_EQ(notice->mainLabel->text(), text("Game/Temporarily down for maintenance"));
}

TEST_F(ServerSaysTest, MaintenanceIsToldOnceAndEndsByItself) {
  // Static, so that the handler needs no capture and may still run after this function has
  // returned.
  static std::atomic<bool> isDown;
  isDown = true;
  server.rework([](const Request&, Answer answer) {
    if (isDown) answer.body = R"({"backup": true})";
    return answer;
  });
  PageManager::Instance().ShowPage(PageState::Page_Squad);
  live(900, 1);
  // Fifteen minutes of maintenance, however often the client asks meanwhile, make one window.
  EXPECT_EQ(modal.Contents().size(), 1u);
  isDown = false;
  // Nobody taps anything here: the client has to find out by itself, within half a minute, that
  // the server is back.
  live(30, 1);
  EXPECT_FALSE(modal.IsVisible());
  EXPECT_TRUE(PageManager::Instance().findChild<Waiting*>()->stage() == Waiting::Stage::Done)
      << "and the page is there";
}

TEST_F(ServerSaysTest, WhoTriesAgainAfterMaintenanceFindsHisPageAsHeLeftIt) {
  // Becomes null if the page is deleted, so the check below notices a rebuilt page as well as
  // another one.
  const QPointer<Slide> page = PageManager::Instance().CurrentSlide;
  hear(R"({"backup": true})");
  opened<StaffModalNoButton_ModalContent>()->retryButton->ButtonClick();
  ASSERT_TRUE(passUntil([this] { return !modal.IsVisible(); }));
  pass(1);
  EXPECT_TRUE(page && page == PageManager::Instance().CurrentSlide) << "he may have written something there";
}

TEST_F(ServerSaysTest, WhatIsRepeatedIsReadOnce) {
  const char* brokenAnswer = "<html>";  // each time with another number for the support
  for (const char* news : {R"({"message": "The cup is yours!"})", R"({"message": "A sponsor calls."})", brokenAnswer}) {
    for (int time = 0; time < 3; ++time) {
      hear(news);
      load();
    }
  }
  // Nine replies of three kinds leave three windows.
  EXPECT_EQ(modal.Contents().size(), 3u);
  // Takes out the complaints that the broken answers have left in the log.
  takeLog();
}

TEST_F(ServerSaysTest, OddThingsOnTheSideCostNobodyHisAnswer) {
  // Each sample has the wrong type or a useless value where the client looks for news; the reply
  // must still reach its listener, and no window may open.
  for (const char* side : {R"("user": [])", R"("message": [])", R"("user": {"notifications": [], "cash": ""})",
                           R"("backup": [], "version_deprecated": [])", R"("message": {"personnel_type": "x"})"}) {
    const Owner listener;
    int answers = 0;
    server.fail("some/call", {.body = QByteArray("{") + side + "}"});
    APICallManager::Instance().Ask({.path = "some/call", .tellsUser = true},
                                   {listener, [&](const auto&) { ++answers; }});
    EXPECT_TRUE(passUntil([&] { return answers == 1; })) << side;
  }
  EXPECT_FALSE(modal.IsVisible());
}

TEST_F(ServerSaysTest, TheBackKeyClosesWhatLiesOnTop) {
  PageManager& pages = PageManager::Instance();
  pages.burgerMenu->OpenMenuPanel();
  pass(1);
  ModalConfig::PopErrorMessage("Broken");
  openModal(staffNews(1, "Look!"));
  pass(1);
  // The open menu counts as one, so with the two windows there are three things to close, one for
  // each press.
  const auto open = [&] { return int(modal.Contents().size()) + pages.burgerMenu->MenuIsOpen(); };

  PageManager::ShowLoadingOverlay();
  pressKey(Qt::Key_Escape);
  pass(1);
  EXPECT_EQ(open(), 3) << "while something loads, the key waits";
  PageManager::HideLoadingOverlay();
  pass(1);

  for (const int rest : {2, 1, 0}) {
    pressKey(Qt::Key_Escape);
    pass(1);
    EXPECT_EQ(open(), rest);
  }
}

TEST_F(ServerSaysTest, AReturnAfterALongTimeIsReportedOnce) {
  const QDateTime now = gameClock().utcNow();
  AppManager& app = AppManager::Instance();
  constexpr qint64 from1601To1970 = 11'644'473'600;
  // The moment is stored as the number of 100-nanosecond steps since 1601, hence the shift by the
  // seconds up to 1970 and the factor of ten million.
  preferences().setText("appresumex", QString::number((now.toSecsSinceEpoch() + from1601To1970) * 10'000'000));
  const auto reports = [&] { return server.requests("user/get-resume").size(); };
  // The number expected is the total so far. After 31 minutes the first report goes out; at 36
  // only five more have passed since then, so none is added.
  for (const auto& [minutes, expected] : {std::pair{29, 0u}, {31, 1u}, {36, 1u}}) {
    gameClock().setWallTime(now.addSecs(60 * minutes));
    app.CheckAppResume();
    app.CheckAppResume();  // there and back again, before the server has answered
    load();
    EXPECT_EQ(reports(), expected) << minutes << " minutes after the start";
  }
  // Gives up the fixed time, since the clock is shared with other tests.
  gameClock().setWallTime({});
}
