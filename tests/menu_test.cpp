/*
 * Tests the main menu above a demo page: how it opens and closes, which entries are locked, what
 * badges it shows and which messages wait for it. The fixture marks all tutorial events as
 * completed and clears the alerts, so a test takes back just the events whose effect it wants to
 * see. Progress, alerts, reminders and the game clock are shared state: a test sets them first and
 * then calls UpdateAlerts or RunAllChecksNow, which work out the alerts from them.
 */
#include "account/DataManager.h"
#include "account/PlayerPrefsHelper.h"
#include "core/config/PageState.h"
#include "testing/Play.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/Reminders.h"
#include "ui/chrome/TimeChecker.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/Messages.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

using enum TutorialEvent;
using Alert = Alerts::AlertType;

/// The main menu above an open page, for an account of ten days.
class MenuTest : public Play {
 protected:
  static constexpr qint64 day = 86'400;

  void SetUp() override {
    // Two pages are needed, one to start from and one for fans() to lead to.
    for (const PageState state : {PageState::Page_Youth, PageState::Page_Fan_Menu}) {
      PageConfig::AddPage({state, "DemoPage"});
    }
    TutorialProgress::MarkALLEventsAsCompleted();
    PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent::SETTINGS_VISITED);
    PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent::SUPERLEAGUE_VISITED);
    // The age is set before the first UpdateAlerts, because some alerts depend on it.
    setAge(10 * day);
    Alerts::UpdateAlerts({});
    pages.ShowPage(PageState::Page_Youth);
    pass(1);
  }

  // Counted back from the game clock, not the computer's: setAge(5 * day) puts the creation
  // 432,000 seconds before the game's present.
  static void setAge(qint64 seconds) { DataManager::Instance().CREATED_DATE = gameClock().unixTime() - seconds; }

  void openMenu() {
    tap(*menu.buttonMenu);
    pass(0.5);
  }

  const MenuEntry& fans() { return menu.Panel().entryTo(PageState::Page_Fan_Menu); }

  // Declared before menu, which is initialised from it; members are set up in the order of their
  // declaration.
  PageManager& pages = PageManager::Instance();
  BurgerMenu& menu = *pages.burgerMenu;
};

TEST_F(MenuTest, LiesAboveWhatAPageHasLifted) {
  // This item covers the whole canvas and takes taps, so the entry can be reached only if the menu
  // lies above topView.
  auto* lifted = new SceneItem(pages.topView);
  lifted->takesTaps = true;
  lifted->setSize(Stage::canvasSize);
  openMenu();
  tap(*fans().button);
  pass(1);
  EXPECT_EQ(pages.CurrentPageState, PageState::Page_Fan_Menu);
  lifted->destroy();
}

TEST_F(MenuTest, AdviceAboutThePageWaitsUntilItIsClosed) {
  openMenu();
  ModalConfig::PopStaffModal(0, "The younger, the better");
  // Said twice on purpose; the second call must leave nothing behind.
  for (int i = 0; i < 2; ++i) sayOnce(PlayerPrefsEvent::TACTICS_FULL_ATTACK, 0, "Attack!");
  pass(1);
  EXPECT_TRUE(menu.MenuIsOpen());
  EXPECT_FALSE(Modal::Instance().IsVisible());
  menu.CloseMenuPanel(true);
  // After the menu has closed, the two messages come one after the other: first the staff's
  // advice, then "Attack!" a single time. The third round has to find nothing.
  for (const bool isSaid : {true, true, false}) {
    pass(2);
    EXPECT_EQ(Modal::Instance().IsVisible(), isSaid);
    Modal::Instance().GoBack();
  }

  // The same advice again, but now the entry leads to another page before the menu closes, and the
  // message is dropped instead of following him there.
  openMenu();
  ModalConfig::PopStaffModal(0, "The younger, the better");
  tap(*fans().button);
  pass(2);
  EXPECT_FALSE(Modal::Instance().IsVisible()) << "he is on another page";
}

TEST_F(MenuTest, EachEntryHasAPage) {
  const QList<MenuEntry*> entries = menu.Panel().allEntries();
  // Keeps the loop from passing on a list that is empty or nearly so.
  EXPECT_GE(entries.size(), 13);
  for (const MenuEntry* entry : entries) {
    EXPECT_TRUE(PageConfig::GetPageUIDefinition(entry->page)) << entry->button->labelText->shownText().toStdString();
  }
}

TEST_F(MenuTest, LeadsToPagesAndClosesByTapDragAndBack) {
  openMenu();
  ASSERT_TRUE(menu.MenuIsOpen());
  EXPECT_TRUE(PageManager::IsSlidingBlocked());
  tap(*fans().button);
  pass(1);
  EXPECT_EQ(pages.CurrentPageState, PageState::Page_Fan_Menu);
  EXPECT_FALSE(menu.Panel().isActive());
  EXPECT_FALSE(PageManager::IsSlidingBlocked());

  openMenu();
  // A slow drag of 40 leaves the menu open, while a quick one of 400 closes it.
  drag({200, 0}, {240, 0}, 2);  // too short
  EXPECT_TRUE(menu.MenuIsOpen());
  drag({0, 0}, {400, 0}, 0.3);
  EXPECT_FALSE(menu.MenuIsOpen());
  // The menu gets time to finish closing before it is opened again.
  pass(0.5);
  openMenu();
  tap({-500, -100});
  EXPECT_FALSE(menu.MenuIsOpen());
}

TEST_F(MenuTest, AScreenStillToComeSaysSo) {
  pages.ShowPage(PageState::Page_Club_Own_History);
  pass(1);
  // The page before stays the current one, and a message opens above it.
  EXPECT_EQ(pages.CurrentPageState, PageState::Page_Youth);
  EXPECT_TRUE(Modal::Instance().IsVisible());
}

TEST_F(MenuTest, OpensWithWhatTheUserHasLearnt) {
  // Progress is changed while the menu is closed and has to show at the next opening. A tap on a
  // locked entry does nothing, not even close the menu.
  TutorialProgress::MarkEventAsUncompleted(FIRST_MATCH_DONE);
  openMenu();
  EXPECT_TRUE(fans().isLocked());
  tap(*fans().button);
  pass(0.5);
  EXPECT_TRUE(menu.MenuIsOpen());
  menu.CloseMenuPanel(false);
  pass(0.5);

  // With these lessons still to do, an arrow appears and the tactics stay open to him while the
  // squad is barred.
  for (const TutorialEvent lesson : {TACTICS_LONGPRESS_TUTORIAL_A, TACTICS_LONGPRESS_TUTORIAL_B, RETENTION_DAY1_ISON}) {
    TutorialProgress::MarkEventAsUncompleted(lesson);
  }
  openMenu();
  EXPECT_TRUE(menu.Panel().tutorialArrow->isActive());
  EXPECT_TRUE(menu.Panel().entryTo(PageState::Page_Tactics).button->IsInteractable());
  EXPECT_FALSE(menu.Panel().entryTo(PageState::Page_Squad).button->IsInteractable());
}

TEST_F(MenuTest, BadgesShowWhatTheServerReports) {
  EXPECT_FALSE(menu.exclamationMark->isActive());
  // shop3 counts as Shop. The inbox at 0, the tactics at 2 and the unknown key raise nothing.
  Alerts::UpdateAlerts({{"cashinject", 1}, {"shop3", 1}, {"inbox", 0}, {"tactics", 2}, {"unheard_of", 1}});
  EXPECT_EQ(Alerts::currentAlerts, (std::set{Alert::CashInject, Alert::Shop}));
  EXPECT_FALSE(menu.exclamationMark->isActive()) << "these two have their badges in sight";

  Alerts::UpdateAlerts({{"sponsor", 1}, {"stadium", 1}});
  EXPECT_TRUE(menu.exclamationMark->isActive());
  // Sponsor and stadium share the slot of the club, so it stays lit until both are gone.
  Alerts::HideStadiumNotif();
  EXPECT_TRUE(Alerts::IsAt(Alerts::Slot::Club));
  Alerts::UpdateAlerts({{"sponsor", 0}});
  EXPECT_FALSE(Alerts::IsAt(Alerts::Slot::Club));
  EXPECT_FALSE(menu.exclamationMark->isActive());
}

TEST_F(MenuTest, TutorialAndAgeAddAlertsOfTheirOwn) {
  // With this event open, the server's 1 is not enough: at five days the alert is held back, at
  // six it comes.
  TutorialProgress::MarkEventAsUncompleted(MINIGAME_EASYSCORE3);
  setAge(5 * day);
  Alerts::UpdateAlerts({{"training_camp", 1}});
  EXPECT_FALSE(Alerts::currentAlerts.contains(Alert::TrainingCamp));
  setAge(6 * day);
  Alerts::UpdateAlerts({{"training_camp", 1}});
  EXPECT_TRUE(Alerts::currentAlerts.contains(Alert::TrainingCamp));

  TutorialProgress::MarkEventAsUncompleted(TRANSFER_AFTER_TUT_DONE_COMPLETED);
  // An empty answer does not bring up the tutorial's own transfer alert; one with any key does,
  // even if that key counts for nothing.
  Alerts::UpdateAlerts(Json::object());
  EXPECT_FALSE(Alerts::currentAlerts.contains(Alert::Transfer));
  Alerts::UpdateAlerts({{"anything", 0}});
  EXPECT_TRUE(Alerts::currentAlerts.contains(Alert::Transfer));
  // Hiding this alert also completes the event behind it, so it does not return with the next
  // answer.
  Alerts::HideTransferNotif();
  EXPECT_TRUE(TutorialProgress::IsEventCompleted(TRANSFER_AFTER_TUT_DONE_COMPLETED));
  EXPECT_FALSE(Alerts::currentAlerts.contains(Alert::Transfer));

  for (const TutorialEvent event :
       {SQUAD_CHECK_SELLPLAYER_EVENT, SQUAD_CHECK_SELLPLAYER_EVENT_OPENCARD, SQUAD_CHECK_SELLPLAYER_NOTIF}) {
    TutorialProgress::MarkEventAsUncompleted(event);
  }
  // The squad alert has a window: half an hour after the start is too early, two hours is within
  // it and 73 hours is too late.
  for (const auto& [age, isShown] : {std::pair(0.5, false), std::pair(2.0, true), std::pair(73.0, false)}) {
    setAge(qint64(age * 3600));
    Alerts::UpdateAlerts({});
    EXPECT_EQ(Alerts::currentAlerts.contains(Alert::Squad), isShown) << age << " hours";
  }
}

TEST_F(MenuTest, TheClockAddsAlerts) {
  TimeChecker checker;
  // A negative number gives a time to come: ago(-60) is a minute ahead.
  const auto ago = [](qint64 seconds) { return gameClock().utcNow().addSecs(-seconds).toString(Qt::ISODate); };
  Reminders::stadiumLevel = 1;
  // All three reminders fall due in 60 seconds: the stadium is one minute short of a day, the
  // youth search ends in a minute, and 100 of the 160 seconds for the staff are over. The text
  // that is no date must not raise an alert.
  Reminders::stadiumSince = ago(day - 60);
  Reminders::setYouthSearchAt(0, "no date");
  Reminders::setYouthSearchAt(3, ago(-60));
  PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent::FORCED_ALERT_ON_STAFF_SHOWN);
  Reminders::staffSince = ago(100);
  Reminders::secondsToNextStaff = 160;
  checker.RunAllChecksNow();
  EXPECT_TRUE(Alerts::currentAlerts.empty());

  // One second past the mark: the stadium is now at 86,401 seconds, the staff at 161 of 160.
  gameClock().setWallTime(gameClock().utcNow().addSecs(61));
  checker.RunAllChecksNow();
  EXPECT_EQ(Alerts::currentAlerts, (std::set{Alert::Stadium, Alert::Youth_Academy, Alert::Personnel_LevelUp}));
}

TEST_F(MenuTest, ListsTheMatchesThatAreBeingPlayed) {
  const Zarvo::LiveMatch match{.id = 7, .homeKit = {}, .awayKit = {}, .homeName = "Thorn<b>field", .awayName = "Foo"};
  menu.LiveMatchNotif({match, match});
  EXPECT_TRUE(menu.spinningBallIcon->isActive());
  openMenu();
  pass(0.5);
  // Two matches make three cells, so the list holds one cell more than matches. The cast below
  // makes sure that index 1 is a match.
  ASSERT_EQ(menu.Panel().liveMatchScroller->scroller->GetNumberOfCells(), 3);
  auto* cell = qobject_cast<TopBarLiveMatchesCellView*>(menu.Panel().liveMatchScroller->scroller->CellViewAt(1));
  ASSERT_TRUE(cell);
  EXPECT_EQ(cell->labelA->shownText(), "THO");
  EXPECT_EQ(cell->labelB->shownText(), "Foo");

  menu.TurnLiveMatchOff();
  EXPECT_FALSE(menu.spinningBallIcon->isActive());
}
