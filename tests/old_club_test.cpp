/*
 * Follows a player back to a club that he has on another device, through Facebook or the games
 * service. The fixture plays the first device and remembers its club and token; takeAnotherDevice
 * then wipes the client while the server keeps its world. OldClubTest asks for the old club during
 * the choice of a team, whereas TwoClubs already has a club on the new device and must decide
 * between both. Success means that the club and the token are the remembered ones.
 */
#include "NewManager.h"
#include "account/OwnClub.h"
#include "app/FacebookConnectionSystem.h"
#include "core/config/PageState.h"
#include "first_steps/old_club/SelectClub_ModalContent.h"
#include "first_steps/old_club/TeamSelectAlreadyHaveClub_ModalContent.h"
#include "services/accounts/GamesService.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/accounts/Orvane_FBModule.h"
#include "settings/GameSettings_Slide.h"
#include "settings/GoogleLink.h"

namespace {

/// Somebody who has a club on another device.
class OldClubTest : public NewManager {
 protected:
  // Must reach the hub before club and token are read, for hasOldClub compares with these two.
  void SetUp() override {
    start();
    ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
    live(1);
    club = ownClub().id;
    token = DataManager::ApiToken();
  }
  // These services are singletons and would carry their login into the next test.
  void TearDown() override {
    OrvaneGames::GooglePlayGames::Instance().SetNotAuthenticated();
    GamesService::Instance().answer = PracticeAnswer::Success;
    Orvane_FBModule::Instance().Orvane_LogOut();
  }

  void linkWithNetwork() {
    FacebookConnectionSystem::FacebookConnect();
    ASSERT_TRUE(passUntil([] { return !DataManager::Instance().FACEBOOK_ID.isEmpty(); }));
    ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  }
  void keepWithGamesService() {
    // Signs in, stores the token and signs out again, so that the button pressed later has to
    // fetch it. The short waits give each call time to finish.
    OrvaneGames::GooglePlayGames::Instance().Authenticate([](bool) {});
    pass(0.2);
    OrvaneGames::GooglePlayGames::Instance().SaveToken(token);
    pass(0.2);
    OrvaneGames::GooglePlayGames::Instance().SetNotAuthenticated();
  }
  void takeAnotherDevice(World::Signup signup) {
    // Said before start(), because the server decides at the signup whether the newcomer gets a
    // club or chooses a team.
    expect(signup);
    Orvane_FBModule::Instance().Orvane_LogOut();
    preferences().removeAll();
    // The login and the data held in memory have to go as well as the preferences, or the old
    // token would still be known.
    LoginManager::ResetLoginManager();
    DataManager::ResetDataManagerInstance();
    start();
  }
  void askForOldClub() {
    takeAnotherDevice(World::ChoosesTeam);
    ASSERT_TRUE(comesTo(PageState::Page_Login_Select_Team));
    pass(2);
    tap(*shown<TeamSelect_Slide>()->bar->existingClub);
    ASSERT_TRUE(passUntil([] { return onTop<TeamSelectAlreadyHaveClub_ModalContent>(); }));
    pass(0.5);
  }

  bool hasOldClub() {
    // Waits for the club first and then compares the token, so a club shown under another login
    // doesn't pass.
    return passUntil([this] { return ownClub().id == club; }) && DataManager::ApiToken() == token;
  }

  qint64 club = 0;
  QString token;
};

TEST_F(OldClubTest, ComesBackThroughTheNetwork) {
  linkWithNetwork();
  askForOldClub();
  tap(*onTop<TeamSelectAlreadyHaveClub_ModalContent>()->facebookButton);
  EXPECT_TRUE(hasOldClub());
  ASSERT_TRUE(entersTheGame());
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), "Welcome back!") << "he is no newcomer";
}

TEST_F(OldClubTest, IsSafeThoughTheAnswerIsLost) {
  server.rework([isNext = true](const Request& request, Answer answer) mutable {
    // The exchange gives true once and false from then on: the first answer is lost, the repeated
    // request gets through.
    if (request.path.endsWith("user/connect-facebook")) answer.isCut = std::exchange(isNext, false);
    return answer;
  });
  linkWithNetwork();
  live(1);
  EXPECT_FALSE(Modal::Instance().IsVisible()) << "nothing has failed";
  takeLog();
}

TEST_F(OldClubTest, ComesBackThroughTheGamesService) {
  keepWithGamesService();
  askForOldClub();
  // The token of the newcomer, whom he leaves behind. It must go along with the reconnection, so
  // that the server can release it.
  const QString left = DataManager::ApiToken();
  tap(*onTop<TeamSelectAlreadyHaveClub_ModalContent>()->googleButton);
  EXPECT_TRUE(hasOldClub());
  EXPECT_TRUE(entersTheGame());
  EXPECT_TRUE(passUntil([&] { return sent("user/reconnect-google", "disconnect_token") == left; }));
}

TEST_F(OldClubTest, WhoHasNoneIsToldSoAndStaysWhereHeIs) {
  // Nothing was linked before, so the network knows no club for him. The message must leave token
  // and page alone.
  askForOldClub();
  const QString own = DataManager::ApiToken();
  tap(*onTop<TeamSelectAlreadyHaveClub_ModalContent>()->facebookButton);
  ASSERT_TRUE(passUntil([] { return onTop<DataError_MoadalContent>(); }));
  EXPECT_EQ(DataManager::ApiToken(), own);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Login_Select_Team);
}

/// What he plays next is another club, which the games service doesn't keep.
TEST_F(OldClubTest, OneThatIsNotFoundOrNotReachedKeepsNoOtherSafe) {
  // First round: nothing is kept, so no club is found. Second round: the token is there, but the
  // connection with it is cut. Neither may leave a link behind.
  for (const bool isKept : {false, true}) {
    SCOPED_TRACE(isKept);
    if (isKept) keepWithGamesService();
    askForOldClub();
    if (isKept) server.fail("public/connect", {.isCut = true});
    tap(*onTop<TeamSelectAlreadyHaveClub_ModalContent>()->googleButton);
    ASSERT_TRUE(passUntil([] { return onTop<DataError_MoadalContent>(); }));
    EXPECT_FALSE(GoogleLink::isMade());
    Modal::Instance().Hide();
    takeLog();
  }
}

/// He has played here, too, before he linked this device.
class TwoClubs : public OldClubTest {
 protected:
  void SetUp() override {
    // The first device is linked before the second one gets a club of its own. Linking that one to
    // the same account brings up the choice.
    OldClubTest::SetUp();
    linkWithNetwork();
    takeAnotherDevice(World::GivesClub);
    ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
    newToken = DataManager::ApiToken();
    FacebookConnectionSystem::FacebookConnect();
    ASSERT_TRUE(passUntil([] { return onTop<SelectClub_ModalContent>(); }));
    pass(1);
  }
  void keep(MainButton& button) {
    pass(1.5);  // each press needs its moment
    // This tap makes the button ask for confirmation, the second one gives it.
    tap(button);
    pass(1.5);
    tap(button);
  }

  QString newToken;
};

TEST_F(TwoClubs, TheOldOneIsKept) {
  const auto choice = onTop<SelectClub_ModalContent>();
  tap(*choice->oldClub->selectButton);
  live(0.5);
  EXPECT_TRUE(server.requests("user/select-from-double-users-facebook").empty()) << "one slip changes nothing";
  keep(*choice->oldClub->selectButton);
  EXPECT_TRUE(hasOldClub());
}

TEST_F(TwoClubs, OnlyTheOneTappedLastAsksWhetherHeIsSure) {
  const auto choice = onTop<SelectClub_ModalContent>();
  const auto asks = [](const ClubSelectionOverview& side) {
    return side.selectButton->labelText->text() == text("Misc/Buttons/Confirm");
  };
  tap(*choice->oldClub->selectButton);
  pass(1);
  EXPECT_TRUE(asks(*choice->oldClub));
  // Asking on one side must take back the question on the other, or a single tap there would
  // decide.
  tap(*choice->newClub->selectButton);
  pass(1);
  EXPECT_TRUE(asks(*choice->newClub));
  EXPECT_FALSE(asks(*choice->oldClub));
}

TEST_F(TwoClubs, WhoGoesOnWithTheOldOneIsBackWhereHeWas) {
  // The page changes beneath the modal, which stays open. After the choice he must find this slide
  // again and not the hub.
  PageManager::Instance().ShowPage(PageState::Page_Settings, {}, true, 1);
  ASSERT_TRUE(passUntil([] { return shown<GameSettings_Slide>(); }));
  keep(*onTop<SelectClub_ModalContent>()->oldClub->selectButton);
  EXPECT_TRUE(hasOldClub());
  live(1);
  EXPECT_TRUE(shown<GameSettings_Slide>());
}

TEST_F(TwoClubs, AMessageTappedMeanwhileDoesNotLoseTheChoice) {
  server.rework([](const Request& request, Answer answer) {
    // Half a second in which the message is tapped, after the choice was sent and before its
    // answer. Both must take effect: the old club and the page named in the message.
    if (request.path.endsWith("user/select-from-double-users-facebook")) answer.delay = 500;
    return answer;
  });
  keep(*onTop<SelectClub_ModalContent>()->oldClub->selectButton);
  PushService::Message tapped;
  tapped.Clicked = true;
  tapped.Data = {{"p", "Page_Inbox"}};
  AppManager::Instance().OnPushMessageReceived(tapped);
  EXPECT_TRUE(hasOldClub());
  live(1);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Inbox);
}

TEST_F(TwoClubs, WhoLeavesTheChoiceIsNotLinked) {
  // Leaves without choosing: the login to the network is dropped, and the token stays that of the
  // new club.
  Modal::Instance().GoBack();
  ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  pass(1);
  EXPECT_FALSE(DataManager::Instance().FacebookIsLoggedIn()) << "or friends of the other club's manager were listed";
  EXPECT_EQ(DataManager::ApiToken(), newToken);
}

TEST_F(TwoClubs, TheNewOneIsKeptAndHasTheLink) {
  keep(*onTop<SelectClub_ModalContent>()->newClub->selectButton);
  // No change of club shows the end of this, so the test waits for the link itself.
  ASSERT_TRUE(passUntil([] { return !DataManager::Instance().FACEBOOK_ID.isEmpty(); }));
  EXPECT_EQ(DataManager::ApiToken(), newToken);
}

TEST_F(TwoClubs, ChoiceStaysOpenWhenItIsRefused) {
  // Refuses one request. The button must become free again with the modal still open, and the
  // second try goes through.
  server.fail("user/select-from-double-users-facebook", {.body = R"({"error": "not_now"})"});
  keep(*onTop<SelectClub_ModalContent>()->oldClub->selectButton);
  ASSERT_TRUE(passUntil([] { return !onTop<SelectClub_ModalContent>()->oldClub->selectButton->isBusy(); }));
  EXPECT_EQ(DataManager::ApiToken(), newToken);
  keep(*onTop<SelectClub_ModalContent>()->oldClub->selectButton);
  EXPECT_TRUE(hasOldClub());
}

TEST_F(TwoClubs, TheChoiceCountsThoughItsAnswerIsLost) {
  server.rework([isNext = true](const Request& request, Answer answer) mutable {
    const bool isChoice = request.path.endsWith("user/select-from-double-users-facebook");
    // Cuts the answer to the first choice alone. The server has already acted on it, and the
    // repeated request must still lead to the old club.
    if (isChoice) answer.isCut = std::exchange(isNext, false);
    return answer;
  });
  keep(*onTop<SelectClub_ModalContent>()->oldClub->selectButton);
  EXPECT_TRUE(hasOldClub());
  takeLog();
}

}  // namespace
