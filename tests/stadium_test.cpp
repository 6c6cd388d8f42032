/*
 * Orders upgrades on the stadium page and on the list of facilities, and checks what the manager
 * pays, sees and is reminded of, also when answers are lost, late or refused. The practice
 * server's answers are bent with rework() and alter(), and its world is changed directly with
 * change(). Two clocks matter: the game's wall time, which the reminders follow, and the server's
 * world, which is moved on with skip(). A page that is laid out anew is another object, so slide()
 * looks it up on each call, and a QPointer to the old one, taken beforehand, tells when it is
 * gone.
 */
#include "AtTheHub.h"
#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "new_client.h"
#include "platform/Workers.h"
#include "practice_server/world/World.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/messages/ReminderScheduler.h"
#include "stadium/choice/StadiumEdit_ModalContent.h"
#include "stadium/facilities/ClubStadium_Slide.h"
#include "stadium/list/ClubOwnStadium_Slide.h"
#include "ui/chrome/Reminders.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/StaffModal_ModalContent.h"

/// The manager stands before his stadium for the first time.
class StadiumTest : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    open();
  }

  static Found<ClubStadium_Slide> slide() { return shown<ClubStadium_Slide>(); }
  // The page counts as seen only when its world is there and its controls have faded in fully,
  // since a tap before that may miss.
  static bool isSeen() { return slide() && slide()->view->world() && slide()->controls->opacity() == 1; }
  void open() {
    // Becomes null when the old slide is destroyed. Without this the wait could end at once on a
    // stadium page that is about to be replaced.
    const QPointer<Slide> before = PageManager::Instance().CurrentSlide;
    PageManager::Instance().ShowPage(PageState::Page_Club_Stadium);
    ASSERT_TRUE(passUntil([&] { return !before && isSeen(); }));
    live(2);
  }
  /// The page has been laid out anew since.
  void waitForAnother(const QPointer<ClubStadium_Slide>& before) {
    ASSERT_TRUE(passUntil([&] { return !before && isSeen(); }));
  }

  Club& own(World& world) { return *world.findClub(ownClub().id); }
  // Read from the server's world and not from the screen, so it tells what was really paid.
  qint64 cash() {
    qint64 now = 0;
    server.change([&](World& world) { now = own(world).cash; });
    return now;
  }
  /// Pictures take real time, however quickly frames pass here. Signs move with them, until the last one is there.
  void seeLastPicture() {
    // One wait isn't enough, because a frame can order new pictures and move the signs again. Each
    // round waits for the workers and then lets one frame use what they made.
    for (int underWay = 0; underWay < 3; ++underWay) {
      workers().waitForDone();
      frame();
    }
  }
  // The signs have to be at rest before one is tapped, or the tap lands where the sign no longer
  // is.
  void openSeats() {
    seeLastPicture();
    tap(*slide()->LabelOf(UpgradeType::SEATS));
    live(1);
    ASSERT_TRUE(slide()->IsPanelOpen());
  }
  // The first tap asks and the second one confirms. The half second between them lets the button
  // change.
  void upgrade() {
    tap(*slide()->panel->buttonUpgrade);
    pass(0.5);
    tap(*slide()->panel->buttonUpgrade);
  }
  std::size_t upgradesAsked() { return server.requests("club/upgrade-facility").size(); }
  QString doneLabel() const { return slide()->upgradeDoneBanner->label->text(); }
};

TEST_F(StadiumTest, AnUpgradeIsPaidCountedDownSkippedAndCelebrated) {
  // The fixture has opened the page already, and that alone has sent the appearance once.
  EXPECT_EQ(server.requests("club/set-stadium-appearance").size(), 1u) << "the first visit";
  const qint64 before = cash();
  openSeats();
  // Six taps in all, yet only one order may reach the server and only one price be paid.
  for (int i = 0; i < 3; ++i) upgrade();
  ASSERT_TRUE(passUntil([] { return slide()->panel->buttonSkip->isActive(); }));
  EXPECT_EQ(upgradesAsked(), 1u);
  EXPECT_EQ(before - cash(), 20'000);
  // The building takes four minutes: 4:00 or anything from 3:50 to 3:59 will do, as up to ten
  // seconds may have gone by.
  EXPECT_TRUE(slide()->panel->infoText->text().contains(QRegularExpression("4:00|3:5.")));

  const QPointer<ClubStadium_Slide> old(slide());
  tap(*slide()->panel->buttonSkip);
  waitForAnother(old);
  ASSERT_TRUE(passUntil([] { return slide()->upgradeDoneBanner->isActive(); }));
  live(1.5);
  EXPECT_EQ(slide()->LabelOf(UpgradeType::SEATS)->levelText->text(), "2");
  EXPECT_EQ(slide()->banner->boosts->childItems().front()->property("value").value<Label*>()->text(), "+30%");
  // The top bar is blocked while the upgrade is celebrated: still so after 1.5 seconds, and no
  // longer 2 seconds later.
  EXPECT_TRUE(topBar().blockerOfTheTopBar->isActive());
  live(2);
  EXPECT_FALSE(topBar().blockerOfTheTopBar->isActive());
  EXPECT_FALSE(Reminders::areBuildersBusy);
}

TEST_F(StadiumTest, AnOpenPanelKeepsToTheEdgeOfAnotherWindow) {
  QQuickWindow& window = stage().window();
  const QSize before = window.size();
  const FacilityPanel& panel = *slide()->panel;
  // The distance from the slide's right edge to a point x of the panel. On a slide 1000 wide, a
  // panel whose right side lies at 980 gives 20 for x = panel.width(); with x = 0 its left side is
  // measured.
  const auto fromEdge = [&](double x) { return slide()->width() - panel.mapToItem(slide(), {x, 0}).x(); };
  seeLastPicture();
  slide()->Open(UpgradeType::TOILETS);
  for (const QSize size : {QSize(before.height() * 2, before.height()), before}) {
    window.resize(size);  // at first while it opens
    live(1);
    EXPECT_EQ(fromEdge(panel.width()), Look::edge());
  }
  tap(*panel.buttonFullscreen);
  live(1);
  window.resize(before.height() * 2, before.height());
  live(1);
  // The panel's left side lies on the slide's right edge, so the whole panel is outside, and it
  // must stay there in the wider window.
  EXPECT_EQ(fromEdge(0), 0) << "it has stepped aside";
  tap(*panel.buttonFullscreen);
  live(1);
  EXPECT_EQ(fromEdge(panel.width()), Look::edge());
  window.resize(before);
}

TEST_F(StadiumTest, APanelThatIsOpenedWhileItClosesStaysOpen) {
  openSeats();
  pressKey(Qt::Key_Back);
  // Long enough for the closing to begin but not to end. When it ends, it must not hide the panel
  // that was opened meanwhile.
  pass(0.1);
  tap(*slide()->LabelOf(UpgradeType::PARKING));
  live(1);
  EXPECT_TRUE(slide()->IsPanelOpen());
  EXPECT_TRUE(slide()->panel->isActiveInScene());
}

TEST_F(StadiumTest, AllThatAnUpgradeNeedsIsSeenAtOnce) {
  seeLastPicture();
  slide()->Open(UpgradeType::VIP);
  live(1);
  // Four breaks part five lines.
  EXPECT_EQ(slide()->panel->requirements->text().count("<br>"), 4) << "the five first facilities";
  EXPECT_FALSE(slide()->panel->needs->goesOn());
}

TEST_F(StadiumTest, BackClosesThePanelHoweverOftenItIsPressed) {
  openSeats();
  // No time passes between the two presses, so the second must neither open the panel again nor
  // stop it from closing.
  for (int i = 0; i < 2; ++i) pressKey(Qt::Key_Back);  // the second time it is still sliding away
  live(1);
  EXPECT_FALSE(slide()->IsPanelOpen());
}

TEST_F(StadiumTest, WhenTheAnswerIsLostTheStadiumTellsWhetherTheBuildersCame) {
  LocalNotificationHelper::InitLocalNotifications();
  openSeats();
  server.rework([](const Request& request, Answer answer) {
    // The request has been worked on by the time its answer is cut: the server has begun to build
    // and taken the money, and only the game doesn't know. It must find out by itself and not
    // order a second time.
    if (request.path.endsWith("upgrade-facility")) answer.isCut = true;
    return answer;
  });
  upgrade();
  ASSERT_TRUE(passUntil([] { return slide()->panel->buttonSkip->isActive(); }));
  server.rework({});
  EXPECT_EQ(upgradesAsked(), 1u);
  // The lost answer may have brought up a message, which would lie over what comes next.
  if (Modal::Instance().IsVisible()) Modal::Instance().Hide();

  // He is reminded and it is celebrated as if nothing had happened.
  PageManager::Instance().ShowPage(PageState::Page_Club_Own_Hub);
  // The builders have to finish while he is on another page; otherwise open() would have nothing
  // to celebrate.
  ASSERT_TRUE(passUntil([] { return !slide(); }));
  QStringList shown;
  ReminderScheduler::Instance().OnShown.add(owner, [&](const QString&, const QString& text) { shown.append(text); });
  // 300 seconds are more than the 240 of the building. The game's clock and the server's world are
  // moved by the same amount, so that both hold it for finished.
  gameClock().setWallTime(QDateTime::currentDateTimeUtc().addSecs(300));
  server.change([](World& world) { world.skip(300); });
  live(2);
  // The whole list is compared, so a second reminder would fail as well.
  EXPECT_EQ(shown, QStringList(text("Push/stadium_upgraded")));
  // The real time is restored before the page is opened again.
  gameClock().setWallTime({});
  open();
  EXPECT_EQ(doneLabel(), text("Clubs/Upgrade completed"));
}

TEST_F(StadiumTest, WhatWasBuiltWhileTheProgramWasClosedIsToldAndCelebrated) {
  LocalNotificationHelper::InitLocalNotifications();
  openSeats();
  upgrade();
  ASSERT_TRUE(passUntil([] { return slide()->panel->buttonSkip->isActive(); }));
  const auto revenue = [] {
    return slide()->banner->boosts->childItems().front()->property("value").value<Label*>()->text();
  };
  const QString before = revenue();
  EXPECT_NE(before, "+0%");
  endProgram();
  // The listener is added after the restart but before the hub is set up, so that reminders shown
  // during the start are caught too.
  ReminderScheduler::restart();
  QStringList reminders;
  ReminderScheduler::Instance().OnShown.add(owner, [&](const QString&, const QString& text) { reminders << text; });
  gameClock().setWallTime(QDateTime::currentDateTimeUtc().addSecs(300));
  server.change([](World& world) { world.skip(300); });

  // The hub's own SetUp and not that of this fixture, which would open the stadium at once and
  // spoil the check of the reminders.
  HubTest::SetUp();
  live(2);
  EXPECT_EQ(reminders, QStringList(text("Push/stadium_upgraded")));
  PageManager::Instance().ShowPage(PageState::Page_Club_Stadium);
  ASSERT_TRUE(passUntil([] { return slide() && slide()->upgradeDoneBanner->isActive(); }));
  // Read as soon as the banner appears: the old figure must be shown first.
  EXPECT_EQ(revenue(), before) << "it counts up from what he knows";
  EXPECT_EQ(doneLabel(), text("Clubs/Upgrade completed"));
  EXPECT_EQ(slide()->LabelOf(UpgradeType::SEATS)->levelText->text(), "2");
  EXPECT_EQ(upgradesAsked(), 1u);
}

TEST_F(StadiumTest, WhoLeftBeforeTheBuildersAnsweredIsRemindedAllTheSame) {
  server.rework([](const Request& request, Answer answer) {
    // Held back for so long that the program has ended before the answer comes.
    if (request.path.endsWith("upgrade-facility")) answer.delay = 60'000;
    return answer;
  });
  openSeats();
  upgrade();
  // The order must have reached the server before the program ends, or there would be no builders
  // to be reminded of.
  ASSERT_TRUE(passUntil([this] { return upgradesAsked() == 1; }));
  endProgram();
  server.rework({});
  ReminderScheduler::restart();
  HubTest::SetUp();
  LocalNotificationHelper::InitLocalNotifications();
  // The program never got the answer to its order. Opening the stadium lets it learn of the
  // builders, and this has to happen before the clock is moved.
  open();
  QStringList reminders;
  ReminderScheduler::Instance().OnShown.add(owner, [&](const QString&, const QString& text) { reminders << text; });
  gameClock().setWallTime(QDateTime::currentDateTimeUtc().addSecs(300));
  live(2);
  EXPECT_EQ(reminders, QStringList(text("Push/stadium_upgraded")));
}

TEST_F(StadiumTest, WhenTheAnswerToASkipIsLostItIsStillCelebratedAndNobodyIsReminded) {
  LocalNotificationHelper::InitLocalNotifications();
  openSeats();
  upgrade();
  ASSERT_TRUE(passUntil([] { return slide()->panel->buttonSkip->isActive(); }));
  live(0.5);
  server.rework([](const Request& request, Answer answer) {
    if (request.path.endsWith("skip-facility-upgrade-time")) answer.isCut = true;
    return answer;
  });
  const QPointer<ClubStadium_Slide> before(slide());
  tap(*slide()->panel->buttonSkip);
  waitForAnother(before);
  ASSERT_TRUE(passUntil([] { return slide()->upgradeDoneBanner->isActive(); }));
  EXPECT_EQ(server.requests("club/skip-facility-upgrade-time").size(), 1u);

  QStringList reminders;
  ReminderScheduler::Instance().OnShown.add(owner, [&](const QString&, const QString& text) { reminders << text; });
  gameClock().setWallTime(QDateTime::currentDateTimeUtc().addSecs(600));
  live(2);
  // Other reminders may come in these ten minutes, so only this one is ruled out.
  EXPECT_FALSE(reminders.contains(text("Push/stadium_upgraded")));
}

TEST_F(StadiumTest, NothingElseIsOrderedWhileTheBuildersAreOnTheirWay) {
  server.rework([](const Request& request, Answer answer) {
    if (request.path.endsWith("get-stadium-3")) answer.delay = 300;
    return answer;
  });
  openSeats();
  upgrade();
  // The order is placed and the stadium is being fetched for the third time, with its answer
  // delayed. In this gap the game must already refuse a second order.
  ASSERT_TRUE(passUntil([this] { return upgradesAsked() == 1 && server.requests("club/get-stadium-3").size() == 3; }));
  tap(*slide()->panel->buttonClose);
  pass(1);
  seeLastPicture();
  tap(*slide()->LabelOf(UpgradeType::PARKING));
  pass(1);
  upgrade();
  ASSERT_TRUE(passUntil([] { return slide()->Stadium().upgrading().has_value(); }));
  live(1);
  // The order for the parking made in the meantime has never been sent.
  EXPECT_EQ(upgradesAsked(), 1u);
}

TEST_F(StadiumTest, ARefusedUpgradeCostsNothingAndCanBeAskedForAgain) {
  // Far below the 20'000 that the first upgrade of the seats costs, so the server refuses.
  server.change([this](World& world) { own(world).cash = 100; });
  openSeats();
  upgrade();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();
  // Another message may follow when the first is hidden.
  if (Modal::Instance().IsVisible()) Modal::Instance().Hide();
  live(1);
  EXPECT_EQ(cash(), 100);
  // After a refusal the button has to be released again, or the manager couldn't retry once he has
  // the money.
  EXPECT_FALSE(slide()->panel->buttonUpgrade->isBusy());
  EXPECT_TRUE(slide()->panel->buttonUpgrade->IsInteractable());
}

TEST_F(StadiumTest, AnotherRoofAndAnotherNameAreSeenAtOnce) {
  tap(*slide()->banner->buttonEdit);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  live(0.5);
  auto edit = onTop<StadiumEdit_ModalContent>();
  // One letter is too short for a city: the dialog stays open and names the mistake.
  edit->cityField->setText("X");
  tap(*edit->buttonConfirm);
  EXPECT_FALSE(edit->mistake->shownText().isEmpty());
  edit->cityField->setText("xanten");
  live(0.5);
  tap(*edit->buttonConfirm);
  ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  // The name was typed with a small letter and is shown with a capital one.
  EXPECT_EQ(slide()->banner->cityName->text(), "Xanten");

  live(1);
  const QPointer<ClubStadium_Slide> old(slide());
  tap(*slide()->banner->buttonEdit);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  live(0.5);
  edit = onTop<StadiumEdit_ModalContent>();
  edit->nameField->setText("Rose Garden");  // without confirming it
  tap(*edit->buttonRoofType);
  live(0.5);
  tap(*edit->selectionScreen->choice3);
  waitForAnother(old);
  EXPECT_EQ(slide()->Stadium().appearance->grade, int(ROOF_TYPE::CLASSIC));
  // Choosing a roof leaves the dialog without its confirm button, and the name typed before must
  // still be kept.
  EXPECT_TRUE(passUntil([] { return ownClub().stadium == "Rose Garden"; }));
}

TEST_F(StadiumTest, OneFingerTurnsTheWorldAndAStillOneCostsNothing) {
  const auto angle = slide()->view->camera.Horizontal();
  drag({-300, 0}, {300, 0}, 0.3);
  EXPECT_LT(slide()->view->camera.Horizontal(), angle);
  // The turning needs time to run out. Pictures are counted only from then on, as each one drawn
  // during it would be taken for waste.
  live(4);
  seeLastPicture();
  int pictures = 0;
  slide()->view->OnDrawn.add(owner, [&] { ++pictures; });
  live(2);
  seeLastPicture();
  EXPECT_EQ(pictures, 0);
}

TEST_F(StadiumTest, FromEverySideNoSignCoversAnother) {
  Json facilities;
  for (int i = 0; i < upgradeTypes; ++i) {
    // Everything is built high, so that a sign stands at each facility.
    facilities[ConvertUpgradeTypeToString(UpgradeType(i)).toStdString()] = {{"level", 20}};
  }
  server.alter("club/get-stadium-3", {{"data", {{"stadium", {{"facilities", facilities}}}}}});
  const QPointer<ClubStadium_Slide> before(slide());
  PageManager::Instance().ReloadPage();
  waitForAnother(before);
  for (int side = 0; side < 4; ++side) {
    slide()->view->camera.UpdateHorizontalCameraPosition(0, StadiumCamera::CameraHorizontalPostion(side));
    pass(2);
    seeLastPicture();
    // Grows by each sign that has been checked. The third sign is compared with the three controls
    // and two signs, and so each pair is looked at once.
    std::vector<const SceneItem*> seen{slide()->cameraControls, slide()->buttonReload, slide()->buttonToggleControls};
    // Signs and controls may have different parents, so they are compared in the scene's
    // coordinates.
    const auto placeOf = [](const SceneItem* item) { return item->mapRectToScene(item->boundingRect()); };
    for (int i = 0; i < upgradeTypes; ++i) {
      const SceneItem* sign = slide()->LabelOf(UpgradeType(i));
      for (const SceneItem* other : seen) {
        EXPECT_FALSE(placeOf(other).intersects(placeOf(sign))) << side << " " << nameOf(UpgradeType(i)).toStdString();
      }
      seen.push_back(sign);
    }
  }
}

/// The server can send the manager to the list of what can be built.
class StadiumListTest : public HubTest {
 protected:
  static Found<ClubOwnStadium_Slide> slide() { return shown<ClubOwnStadium_Slide>(); }
  // Called by the tests themselves and not by a SetUp, because one of them has to alter the
  // server's answer before the page is loaded.
  void open() {
    const QPointer<Slide> before = PageManager::Instance().CurrentSlide;
    PageManager::Instance().ShowPage(PageState::Page_Club_Own_Stadium);
    ASSERT_TRUE(passUntil([&] { return !before && slide() && slide()->scroller->GetNumberOfCells() == upgradeTypes; }));
    live(1);
  }
};

TEST_F(StadiumListTest, AnUpgradeIsPaidOnceAndCelebratedThoughItsAnswerWasLost) {
  open();
  live(3);  // the pictures come
  EXPECT_TRUE(slide()->infoBox->btnUpgrade->isActiveInScene()) << "the best one is offered";
  tap(*slide()->scroller->CellViewAt(2));
  live(0.2);
  EXPECT_EQ(slide()->infoBox->header->text(), text("Clubs/Stadium/Toilets"));
  server.rework([](const Request& request, Answer answer) {
    if (request.path.endsWith("upgrade-facility")) answer.isCut = true;
    return answer;
  });
  // Belongs to the slide that is open now, so it mustn't be used after the page is left below.
  MainButton& upgrade = *slide()->infoBox->btnUpgrade;
  tap(upgrade);
  live(1);
  EXPECT_EQ(upgrade.labelText->text(), text("Misc/Buttons/Confirm"));
  // Looking at another facility and coming back withdraws the question, so the next tap asks anew
  // and doesn't buy.
  tap(*slide()->scroller->CellViewAt(1));
  tap(*slide()->scroller->CellViewAt(2));
  EXPECT_EQ(upgrade.labelText->text(), text("Misc/Upgrade")) << "he has looked at another one";
  live(1);
  tap(upgrade);
  live(1);
  // The first of these taps confirms. The other two come while the order is under way and must not
  // order again.
  for (int i = 0; i < 3; ++i) tap(upgrade);
  ASSERT_TRUE(passUntil([] { return slide()->infoBox->countdownHolder->isActive(); }));
  server.rework({});
  if (Modal::Instance().IsVisible()) Modal::Instance().Hide();
  EXPECT_EQ(server.requests("club/upgrade-facility").size(), 1u);
  tap(*slide()->scroller->CellViewAt(0));
  live(0.2);
  EXPECT_FALSE(slide()->infoBox->btnUpgrade->isActive()) << "the builders are busy";

  server.change([](World& world) { world.skip(300); });
  PageManager::Instance().ShowPage(PageState::Page_Club_Own_Hub);
  ASSERT_TRUE(passUntil([] { return !slide(); }));
  open();
  EXPECT_EQ(slide()->upgradeDoneBanner->label->text(), text("Clubs/Upgrade completed"));
  // The list opens at what has just been built, though nobody has tapped it.
  EXPECT_EQ(slide()->infoBox->header->text(), text("Clubs/Stadium/Toilets"));
  EXPECT_FALSE(Reminders::areBuildersBusy);
  // The figure counts up, so its end is waited for and not read at once.
  ASSERT_TRUE(passUntil([] {
    const QQuickItem* revenue = slide()->banner->boosts->childItems().front();
    return revenue->property("value").value<Label*>()->text() == "+30%";
  }));
}

TEST_F(StadiumListTest, BeginsWhereTheBuildersAre) {
  const Json building{{"level", 3}, {"upgrade_cost", nullptr}, {"upgrade_finished", 600}};
  // Has to come before open(), which is what fetches the list.
  server.alter("club/getStadium2", {{"data", {{"stadium", {{"facilities", {{"medicalcenter", building}}}}}}}});
  open();
  EXPECT_EQ(slide()->infoBox->header->text(), text("Clubs/Stadium/Medical Center"));
  // The medical center is the last cell, and it must have a view though the test hasn't scrolled.
  EXPECT_TRUE(slide()->scroller->CellViewAt(upgradeTypes - 1));
}
