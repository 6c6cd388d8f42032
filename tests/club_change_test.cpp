/*
 * Plays a manager who gives up his club for another, in the client against a practice server, and
 * compares screens, client data and the server's books afterwards. The fixture fixes his credits
 * and remembers his first club, so that a payment or a change shows as a difference. The usual
 * path is askFromSettings, agree, goToLastQuestion and found, in this order, because each helper
 * starts on the screen that the one before it has reached. Other tests use changeElsewhere, which
 * alters the server alone and leaves the client with an outdated club until an answer corrects it.
 */
#include "AtTheHub.h"
#include "OrderOfThePlayer.h"
#include "account/ChosenName.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "club/achievements/AchievementUnlocked_ModalContent.h"
#include "club/achievements/ClubAchievements_Slide.h"
#include "club/identity/ClubSettings_Slide.h"
#include "club/identity/SettingsChangeClub_ModalContent.h"
#include "core/config/PageState.h"
#include "fans/league/FanLeague_Slide.h"
#include "first_steps/found_club/CreateClub_Slide.h"
#include "first_steps/welcome/ConfirmClub.h"
#include "match_screens/next_match/NextMatch_Slide.h"
#include "new_client.h"
#include "practice_server/world/World.h"
#include "ui/chrome/Reminders.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/LoadingSpinner.h"

namespace {

// The way taps nextObject three times, just as goToLastQuestion does, so a step added to the
// wizard or taken from it concerns both places.
const NewOrder clubChange{{.call = "user/create-club-2",
                           .way = {"page Page_Settings", "tap clubChange", "tap buttonConfirmZarvo", "tap startButton",
                                   "tap nextObject", "tap nextObject", "tap nextObject", "tap btnConfirm"},
                           .staysOpen = true,
                           .worse = {{"franchise_change_price", 60}},
                           .toldLater = "Staff/Staff_modals/Welcome to the club"}};

/// A manager with a club founds another one, for a price, and goes on with that.
class ClubChangeTest : public HubTest {
 protected:
  // The balance that paid() counts from. A test that sets other credits has to put this amount
  // back before it asks what was paid.
  static constexpr qint64 credits = 1000;

  void SetUp() override {
    // The base comes first: inHisBooks looks the user up by the client's token, and first_ is
    // taken from the club that the client holds.
    HubTest::SetUp();
    inHisBooks([](World&, User& user) { user.credits = credits; });
    first_ = ownClub();
  }

  // The user is looked up anew by the current token at each call, and the result is dereferenced
  // unchecked, so the client must hold a token that the world knows.
  void inHisBooks(const std::function<void(World&, User&)>& change) {
    server.change([&](World& world) { change(world, *world.user(DataManager::ApiToken())); });
  }
  // Derived from the balance instead of from any recorded payment: 940 credits left give 1000 -
  // 940 = 60, and an untouched balance gives 0.
  qint64 paid() {
    qint64 paid = 0;
    inHisBooks([&](World&, const User& user) { paid = credits - user.credits; });
    return paid;
  }

  /// On another device. Tells the new club.
  qint64 changeElsewhere() {
    // Nothing is charged and the client isn't told, so paid() stays 0 and ownClub() still names
    // the old club right after this call.
    qint64 chosen = 0;
    inHisBooks([&](World& world, User& user) {
      world.leaveClub(user);
      world.giveClub(user, true);
      chosen = world.clubOf(user).id();
    });
    return chosen;
  }

  static Found<SettingsChangeClub_ModalContent> question() { return onTop<SettingsChangeClub_ModalContent>(); }
  // Tests for the question first, so that it can serve as a condition for passUntil while nothing
  // has opened yet.
  static bool isAsked() { return question() && question()->buttonConfirmZarvo->isActive(); }
  static Found<CreateClub_Slide> wizard() { return shown<CreateClub_Slide>(); }
  // Searches all that the modal holds, not just what is on top. The check for visibility keeps a
  // dialog that a hidden modal still holds from counting.
  static Found<ConfirmClub> lastQuestion() {
    return Modal::Instance().IsVisible() ? Modal::Instance().findChild<ConfirmClub*>() : nullptr;
  }

  void press(MainButton& button) {
    tap(button);
    live(0.5);
  }
  // An ASSERT that fails in here leaves only this helper; the calling test runs on.
  void agree() {
    ASSERT_TRUE(passUntil(isAsked));
    pass(1);
    tap(*question()->buttonConfirmZarvo);
    // The wizard can be on screen before its button does anything, so this waits for the click
    // handler too. It doesn't look at the step, and therefore also works when the wizard reopens
    // in the middle of a draft.
    ASSERT_TRUE(passUntil([] { return wizard() && wizard()->startButton->ButtonClick; }));
    pass(1);
  }
  void askFromSettings() { tap(*open<ClubSettings_Slide>(PageState::Page_Settings)->clubChange); }
  // Expects the wizard at its greeting: one press starts it and three more pass its steps. A test
  // that has already pressed nextObject has to press the remaining ones itself.
  void goToLastQuestion() {
    press(*wizard()->startButton);
    for (int step = 0; step < 3; ++step) press(*wizard()->nextObject);
    ASSERT_TRUE(passUntil([] { return bool(lastQuestion()); }));
    pass(1);
  }
  // Returns right after the tap, without waiting for an answer, so that a test can look at the
  // time between. The name is the one that expectNewClub compares.
  void found() {
    lastQuestion()->playerName->setText("Ada Bell");
    tap(*lastQuestion()->btnConfirm);
  }
  /// Where the president of the new club greets him.
  bool isWelcomed() {
    // Both conditions are needed, because a StaffSpeech also opens on other pages, for instance
    // when the credits don't suffice.
    return passUntil([]() -> bool {
      return PageManager::Instance().CurrentPageState == PageState::Page_Landing_Page && opened<StaffSpeech>();
    });
  }
  // Waits for the welcome first, as the other values are settled only then. It demands exactly one
  // order and the full price, so tests where the order is repeated or the club was changed
  // elsewhere check their results singly.
  void expectNewClub() {
    EXPECT_TRUE(isWelcomed());
    EXPECT_NE(ownClub().id, first_.id);
    EXPECT_EQ(ownClub().managerName, "Ada Bell");
    EXPECT_EQ(DataManager::Instance().User.managerName, "Ada Bell");
    EXPECT_EQ(paid(), Rules::clubChangePrice);
    EXPECT_EQ(server.requests("user/create-club-2").size(), 1u);
    EXPECT_FALSE(PageManager::Instance().HistoryExists()) << "nothing leads back into the old club";
  }

  Zarvo::Club first_;
};

TEST_F(ClubChangeTest, EachDoorLeadsToTheQuestion) {
  askFromSettings();
  EXPECT_TRUE(passUntil(isAsked));
  pass(1);
  tap(*question()->buttonCancel);
  live(0.5);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Settings);

  // A match whose "l" is null makes the page offer buttonRelegated, the second way to the
  // question.
  server.alter("match/get-next-match", {{"data", {{"match", {{"l", nullptr}}}}}});
  const auto next = open<NextMatch_Slide>(PageState::Page_Next_Match);
  Modal::Instance().Reset();  // advice for the first visit
  tap(*next->buttonRelegated);
  EXPECT_TRUE(passUntil(isAsked));
  Modal::Instance().Reset();

  // Changed in the client only, just before the page opens, to get the waiting panel with its
  // other way out.
  DataManager::Instance().Club.franchiseId = 0;
  tap(*open<FanLeague_Slide>(PageState::Page_Fan_League)->waiting->otherWay);
  EXPECT_TRUE(passUntil(isAsked));
}

TEST_F(ClubChangeTest, LeadsIntoANewClubAndLeavesNothingOfTheOldOne) {
  // This name, the reminder and the letter are the leftovers of the old club. None of them may
  // show once the new one is founded.
  ChosenName::keep("Old Name");
  Reminders::stadiumLevel = 4;
  PushService::Message letter;
  letter.Body = "A letter for " + first_.name;
  letter.Data = {{"p", "Page_Inbox"}};
  // Taken before the change: club is his index in world.clubs(), which finds the old club again
  // after he has left it, and level is the experience that the new one must start with.
  int club = 0, level = 0;
  inHisBooks([&](World& world, const User& user) {
    club = user.club();
    level = world.clubOf(user).experience;
  });
  askFromSettings();
  agree();
  goToLastQuestion();
  EXPECT_TRUE(lastQuestion()->btnConfirm->labelText->text().contains(QString::number(Rules::clubChangePrice)));
  found();
  EXPECT_EQ(DataManager::Instance().User.managerName, first_.managerName) << "the server hasn't agreed yet";
  ASSERT_TRUE(passUntil([] { return wizard() && wizard()->celebration->isActive(); }));
  // The letter comes twice during the celebration, first merely received and then clicked. Neither
  // the click, which asks for the inbox, nor Escape may keep him from the welcome.
  AppManager::Instance().OnPushMessageReceived(letter);
  letter.Clicked = true;
  AppManager::Instance().OnPushMessageReceived(letter);
  pressKey(Qt::Key_Escape);
  expectNewClub();
  EXPECT_EQ(Reminders::stadiumLevel, 0);
  EXPECT_FALSE(opened<StaffSpeech>()->mainLabel->text().contains(first_.name));
  inHisBooks([&](World& world, const User& user) {
    EXPECT_EQ(world.clubOf(user).experience, level);
    EXPECT_FALSE(world.clubs()[std::size_t(club)].isManaged) << "the computer goes on with it";
  });
  Modal::Instance().Hide();
  live(1);
  EXPECT_TRUE(open<ManagerHub_Slide>(PageState::Page_ManagerHub));
}

TEST_F(ClubChangeTest, WhoDoesNotWaitIsOfferedNoOldClubToKeep) {
  server.rework([](const Request& request, Answer answer) {
    // Held back long enough for the loading overlay to offer its abort button.
    if (request.path.endsWith("user/create-club-2")) answer.delay = 60'000;
    return answer;
  });
  askFromSettings();
  agree();
  goToLastQuestion();
  found();
  const LoadingSpinner& overlay = *PageManager::Instance().loadingSpinner;
  ASSERT_TRUE(passUntil([&] { return overlay.abortButton->isActiveInScene(); }));
  tap(*overlay.abortButton);
  pass(1);
  EXPECT_EQ(lastQuestion()->btnCancel->labelText->text(), text("Misc/Buttons/Back"));
  tap(*lastQuestion()->btnCancel);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Settings);
  // Going back hasn't withdrawn the order: he stands in the settings again, yet is still led to
  // the new club, and the order was sent just once.
  expectNewClub();
}

TEST_F(ClubChangeTest, WorksForAClubWithoutALeague) {
  inHisBooks([](World& world, User& user) { world.clubOf(user).tour.toLeague = 2; });
  askFromSettings();
  agree();
  goToLastQuestion();
  found();
  expectNewClub();
}

TEST_F(ClubChangeTest, WhoCannotPayHearsItBeforeHeFoundsTheClub) {
  // One credit short is the highest balance that must be refused, so this catches a comparison
  // that is off by one.
  inHisBooks([](World&, User& user) { user.credits = Rules::clubChangePrice - 1; });
  askFromSettings();
  ASSERT_TRUE(passUntil(isAsked));
  pass(1);
  tap(*question()->buttonConfirmZarvo);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(),
            text("Staff/Staff_modals/We do not have credits for this transaction"));
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Settings);
}

TEST_F(ClubChangeTest, WhoHasSpentHisCreditsMeanwhileKeepsHisDraftAndHisName) {
  askFromSettings();
  agree();
  goToLastQuestion();
  // The credits vanish after the question was agreed to, so the refusal can only come once the
  // order is placed.
  inHisBooks([](World&, User& user) { user.credits = 0; });
  found();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();
  live(0.5);
  Modal::Instance().Hide();  // the shop
  live(0.5);
  EXPECT_EQ(ownClub().id, first_.id);
  EXPECT_EQ(DataManager::Instance().User.managerName, first_.managerName);
  // Back to the full amount, since paid() subtracts from it.
  inHisBooks([](World&, User& user) { user.credits = credits; });
  ASSERT_TRUE(lastQuestion());
  EXPECT_EQ(lastQuestion()->property("clubMistake"), "") << "he may have bought some";
  // Confirmed without typing the name again: the dialog has to be usable as he left it.
  tap(*lastQuestion()->btnConfirm);
  EXPECT_TRUE(isWelcomed());
  EXPECT_EQ(paid(), Rules::clubChangePrice);
}

TEST_F(ClubChangeTest, TheWayBackLeadsWhereHeWas) {
  // The first round leaves by the button, the second by Escape. In both, an earlier Escape only
  // goes from the first step back to the greeting.
  for (const bool byButton : {true, false}) {
    askFromSettings();
    agree();
    EXPECT_TRUE(wizard()->alreadyHaveTeamButton->labelText->text().contains(first_.name));
    press(*wizard()->startButton);
    pressKey(Qt::Key_Escape);
    live(0.5);
    EXPECT_EQ(wizard()->step(), CreateClub_Slide::Hello);
    byButton ? tap(*wizard()->alreadyHaveTeamButton) : pressKey(Qt::Key_Escape);
    EXPECT_TRUE(passUntil([] { return shown<ClubSettings_Slide>(); }));
    live(1);
  }
  // After two trips through the wizard, one Escape must lead from the settings to the hub, so no
  // wizard page may remain in the history.
  pressKey(Qt::Key_Escape);
  EXPECT_TRUE(passUntil([this] { return hub(); }));
}

TEST_F(ClubChangeTest, GoesOnAfterAnExpiredLogin) {
  askFromSettings();
  agree();
  goToLastQuestion();
  server.fail("user/create-club-2", {.status = 403, .body = R"({"status": 403})"});
  // He taps once only. Since he is welcomed despite the 403, the client itself has to log in and
  // send the order again.
  found();
  EXPECT_TRUE(isWelcomed());
  EXPECT_NE(ownClub().id, first_.id);
  EXPECT_EQ(paid(), Rules::clubChangePrice);
  takeLog();
}

TEST_F(ClubChangeTest, TellsOfNoAchievementAgain) {
  const auto readsOfOne = [this] {
    open<ClubAchievements_Slide>(PageState::Page_Achievements);
    const bool isTold = bool(onTop<AchievementUnlocked_ModalContent>());
    Modal::Instance().Reset();
    return isTold;
  };
  inHisBooks([](World& world, const User& user) { world.clubOf(user).deeds["play_ball"] = 10; });
  // Shows that ten are enough for an announcement; without this the last check would pass even if
  // nothing were ever announced.
  EXPECT_TRUE(readsOfOne());
  askFromSettings();
  agree();
  goToLastQuestion();
  found();
  ASSERT_TRUE(isWelcomed());
  Modal::Instance().Hide();
  live(1);
  EXPECT_FALSE(readsOfOne());
}

TEST_F(ClubChangeTest, AnExpiredLoginLeavesWhatHeHasChosen) {
  askFromSettings();
  agree();
  press(*wizard()->startButton);
  press(*wizard()->nextObject);
  wizard()->clubNameInput->setText("Harbour Rovers");
  // This request fails in the same way as the order above, but here he is told that it was not
  // sent, and the wizard with its draft must survive.
  server.fail("public/get-random-club-name", {.status = 403, .body = R"({"status": 403})"});
  press(*wizard()->randomNameButton);
  ASSERT_TRUE(passUntil([] { return wizard() && opened<StaffSpeech>(); }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Orders/Not sent"));
  Modal::Instance().Hide();
  live(1);
  EXPECT_EQ(wizard()->clubNameInput->text(), "Harbour Rovers");
  // Two presses instead of three, because one step was passed before the name was typed.
  for (int step = 0; step < 2; ++step) press(*wizard()->nextObject);
  ASSERT_TRUE(passUntil([] { return bool(lastQuestion()); }));
  pass(1);
  found();
  expectNewClub();
  EXPECT_EQ(ownClub().name, "Harbour Rovers");
}

TEST_F(ClubChangeTest, AMessageThatLeadsAwayLeavesWhatHeHasChosen) {
  askFromSettings();
  agree();
  press(*wizard()->startButton);
  press(*wizard()->nextObject);
  wizard()->clubNameInput->setText("Harbour Rovers");
  // Leaves the wizard halfway by opening the settings, then enters again by the usual question. It
  // must resume at the name step, not at the greeting.
  askFromSettings();
  agree();
  EXPECT_EQ(wizard()->step(), CreateClub_Slide::Name);
  EXPECT_EQ(wizard()->clubNameInput->text(), "Harbour Rovers");
}

/// The game was closed while the offer was being checked.
TEST_F(ClubChangeTest, WhatHasNeverArrivedLeadsToWhereHeCanAskAgain) {
  askFromSettings();
  agree();
  goToLastQuestion();
  // While this answer is held up the program ends, so the old club is still his at the next start.
  server.fail("user/get-settings", {.delay = 3000});
  found();
  endProgram();
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(passUntil([this] { return hub() && onTop<StaffModal_ModalContent>(); }));
  pass(1);
  tap(*onTop<StaffModal_ModalContent>()->mainButton);
  EXPECT_TRUE(passUntil([] { return shown<ClubSettings_Slide>(); }));
  EXPECT_EQ(ownClub().id, first_.id);
}

TEST_F(ClubChangeTest, WhoClosesTheGameDuringTheCelebrationIsGreetedAtTheNextStart) {
  askFromSettings();
  agree();
  goToLastQuestion();
  found();
  ASSERT_TRUE(passUntil([] { return wizard() && wizard()->celebration->isActive(); }));
  // The server has already made the change, but the greeting is still due and must not be lost
  // with the program.
  endProgram();
  AppManager::Instance().GoToLoginPage();
  EXPECT_TRUE(isWelcomed());
  EXPECT_NE(ownClub().id, first_.id);
}

/// He puts the question off until he has founded the club.
TEST_F(ClubChangeTest, WhomAMessageHasLedHereIsAskedAndKeepsHisNames) {
  PushService::Message invitation;
  invitation.Clicked = true;
  invitation.Data = {{"p", "Page_ClubCreate"}};
  AppManager::Instance().OnPushMessageReceived(invitation);
  ASSERT_TRUE(passUntil(isAsked));
  pass(1);
  // Cancelling leaves him in the wizard, but only postpones the question: it returns after the
  // last step, before the dialog that founds the club.
  tap(*question()->buttonCancel);
  live(0.5);
  press(*wizard()->startButton);
  press(*wizard()->nextObject);
  wizard()->clubNameInput->setText("Harbour Rovers");
  for (int step = 0; step < 2; ++step) press(*wizard()->nextObject);
  ASSERT_TRUE(passUntil(isAsked));
  pass(1);
  tap(*question()->buttonConfirmZarvo);
  ASSERT_TRUE(passUntil([] { return bool(lastQuestion()); }));
  pass(1);
  found();
  expectNewClub();
  EXPECT_EQ(ownClub().name, "Harbour Rovers");
}

TEST_F(ClubChangeTest, WhoIsRefusedAnotherClubIsToldAndKeepsHisDraft) {
  askFromSettings();
  agree();
  goToLastQuestion();
  server.fail("user/create-club-2", {.body = R"({"error": "already_has_club"})"});
  found();
  EXPECT_TRUE(
      passUntil([] { return lastQuestion() && lastQuestion()->property("clubMistake") == text("Game/Refused/any"); }));
  // A dialog that stayed busy would keep him from trying again.
  EXPECT_FALSE(lastQuestion()->IsBusy());
  EXPECT_EQ(ownClub().id, first_.id);
}

/// He may leave it on another device, or just before the game is closed.
TEST_F(ClubChangeTest, NobodyIsRemindedOfTheOldClubAtTheNextStart) {
  const auto startAgain = [] {
    LoginManager::ResetLoginManager();
    DataManager::ResetDataManagerInstance();
    AppManager::Instance().GoToLoginPage();
  };
  Reminders::stadiumLevel = 4;
  // A restart without a change must keep the reminder. This shows that the 0 at the end comes from
  // the new club and not from starting again.
  startAgain();
  ASSERT_TRUE(passUntil([this] { return hub(); }));
  EXPECT_EQ(Reminders::stadiumLevel, 4);
  changeElsewhere();
  startAgain();
  EXPECT_TRUE(isWelcomed());
  EXPECT_EQ(Reminders::stadiumLevel, 0);
}

/// Another device has been quicker: this one must not give up the club that he has chosen there.
TEST_F(ClubChangeTest, WhoHasANewClubAlreadyIsLedToIt) {
  askFromSettings();
  agree();
  goToLastQuestion();
  // Changed after the last question has opened, so the confirmation is sent from a client that
  // still believes in the old club.
  const qint64 chosen = changeElsewhere();
  found();
  EXPECT_TRUE(isWelcomed());
  EXPECT_EQ(ownClub().id, chosen);
  EXPECT_EQ(paid(), 0);
}

TEST_F(ClubChangeTest, WhoWantsToLeaveAClubThatHeHasNoMoreIsLedToHisOwn) {
  // Opened before the change, so that the button belongs to a page which knows only the old club.
  const auto settings = open<ClubSettings_Slide>(PageState::Page_Settings);
  const qint64 chosen = changeElsewhere();
  tap(*settings->clubChange);
  EXPECT_TRUE(isWelcomed());
  EXPECT_EQ(ownClub().id, chosen);
}

/// The old one stands in the bar of a device that has stayed open, until an answer tells of the new one.
TEST_F(ClubChangeTest, ANameThatWasChosenElsewhereStandsInTheBar) {
  const auto rename = [this](const char* name) {
    inHisBooks([name](World& world, const User& user) { world.clubOf(user).card["name_medium"] = name; });
  };
  const auto shown = [] { return PageManager::Instance().topAppBar->clubName->text(); };
  int number = 0;
  for (const PageState page : {PageState::Page_ManagerHub, PageState::Page_Settings, PageState::Page_Tournaments}) {
    // Each round has its own name, "Harbour 1" to "Harbour 3", so a name left by the page before
    // can't pass for this page's answer.
    const QString name = "Harbour " + QString::number(++number);
    rename(qPrintable(name));
    EXPECT_NE(shown(), name);
    PageManager::Instance().ShowPage(page);
    EXPECT_TRUE(passUntil([&] { return shown() == name; })) << number;
  }
}

TEST_F(ClubChangeTest, HomeShowsTheNameAndTheShirtThatHeHasChosenElsewhere) {
  // Without matches in the answer, the name at the next match can't come from one of them.
  server.alter("club/get-manager-hub", {{"data", {{"matches", Json::array()}}}});
  inHisBooks([](World& world, const User& user) {
    Json& card = world.clubOf(user).card;
    card["name"] = "Harbour Rovers";
    card["kit"]["shirt_color_1"] = "ABCDEF";
  });
  PageManager::Instance().ReloadPage();
  EXPECT_TRUE(passUntil([this] { return hub() && hub()->nextMatch->ownClub->text() == "Harbour Rovers"; }));
  EXPECT_EQ(ownKit().shirt_color_1, "ABCDEF");
}

TEST_F(ClubChangeTest, WhoWakesTheGameIsLedToTheClubThatHeHasChosenElsewhere) {
  open<ClubSettings_Slide>(PageState::Page_Settings);
  const qint64 chosen = changeElsewhere();
  // An hour passes on the game's clock and no page is opened, so it is the resume that has to
  // discover the new club.
  gameClock().setWallTime(gameClock().utcNow().addSecs(3600));
  AppManager::Instance().CheckAppResume();
  EXPECT_TRUE(isWelcomed());
  EXPECT_EQ(ownClub().id, chosen);
}

TEST_F(ClubChangeTest, HomeLeadsToTheClubThatHeHasChosenElsewhere) {
  const qint64 chosen = changeElsewhere();
  PageManager::Instance().ReloadPage();
  EXPECT_TRUE(isWelcomed());
  EXPECT_EQ(ownClub().id, chosen);
}

}  // namespace
