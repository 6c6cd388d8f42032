#include "NewDevice.h"
#include "account/ChosenLanguage.h"
#include "account/ChosenName.h"
#include "account/OwnClub.h"
#include "account/TokenStores.h"
#include "app/Connecting_Slide.h"
#include "core/config/PageState.h"
#include "core/sound/SoundManager.h"
#include "new_client.h"
#include "platform/Translations.h"
#include "practice_server/world/World.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageConfig.h"

/// The road from the start of the client into the game.
class LoginTest : public NewDevice {
 protected:
  LoginTest() {
    PageConfig::AddPage({PageState::Page_ClubCreate, "DemoPage"});
    AppManager::Instance();
  }

  Found<Connecting_Slide> connecting() { return shown<Connecting_Slide>(); }
  bool failureIsShown() {
    return passUntil([this] { return connecting() && connecting()->retryBtn->IsInteractable(); });
  }
};

TEST_F(LoginTest, TheFirstStartMakesATokenAndTheNextOneKnowsTheUser) {
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  const QString token = server.requests("public/connect").front()["token"];
  EXPECT_EQ(token.size(), 36);
  EXPECT_EQ(preferences().getText("user_login_token"), token);
  EXPECT_EQ(preferences().getText("token_store_uuid"), token);
  const qint64 club = ownClub().id;
  EXPECT_GT(club, 0);
  EXPECT_GT(DataManager::Instance().CASH, 0);

  LoginManager::ResetLoginManager();
  start();
  ASSERT_TRUE(passUntil([&] { return server.requests("public/connect").size() == 2; }));
  EXPECT_EQ(server.requests("public/connect").back()["token"], token);
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  EXPECT_EQ(ownClub().id, club);
}

TEST_F(LoginTest, AClubOfOnesOwnIsSentWithItsKit) {
  server.change([](World& world) { world.signup = World::FoundsClub; });
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ClubCreate));
  server.fail("user/create-club-2", {.body = R"({"data": {"club": {"id": 12, "name": "Harbour Rovers"}}})"}, 1);
  Zarvo::Club club;
  club.name = "Harbour Rovers";
  club.managerName = "Bo";
  club.kit = Zarvo::ClubKit::CreateDefault();
  club.kit->shirt_color_1 = "AA0000";
  std::optional<bool> isMade;
  LoginManager::Instance().CreateClub(club,
                                      {LoginManager::Instance(), [&](bool made, const QString&) { isMade = made; }});
  ASSERT_TRUE(passUntil([&] { return isMade.has_value(); }));
  EXPECT_TRUE(*isMade);
  EXPECT_EQ(ownClub().id, 12);
  const Request sent = server.requests("user/create-club-2").front();
  EXPECT_EQ(sent["club_name"], "Harbour Rovers");
  EXPECT_EQ(sent["manager_name"], "Bo");
  EXPECT_EQ(Json::parse(sent["kit"].toStdString())["shirt_color_1"], "AA0000");
}

TEST_F(LoginTest, ATokenOnlyInTheStoreIsTakenFromThere) {
  preferences().setText("token_store_uuid", "stored-token");
  EXPECT_EQ(OrvaneGames::TokenStores::ChooseToken(), "stored-token");
  EXPECT_EQ(preferences().getText("user_login_token"), "stored-token");
}

TEST_F(LoginTest, WithTheServerAwayTheUserCanTryAgain) {
  server.fail("public/connect", {.isCut = true}, 1);
  start();
  ASSERT_TRUE(failureIsShown());
  EXPECT_EQ(server.requests("public/connect").size(), 1u);
  tap(*connecting()->retryBtn);
  EXPECT_TRUE(comesTo(PageState::Page_ManagerHub));
}

TEST_F(LoginTest, AfterHalfAReplyTheUserCanTryAgain) {
  const auto answerWith = [this](const char* club) {
    server.fail("public/connect", {.body = QByteArray(R"({"data": {"user": {"id": 7}, "club": )") + club + "}}"});
  };
  answerWith(R"("Rovers")");
  start();
  for (const char* next : {R"({"id": 0})", R"({"name": {}})", ""}) {
    ASSERT_TRUE(failureIsShown());
    EXPECT_EQ(takeLog().size(), 1);
    if (*next) answerWith(next);
    tap(*connecting()->retryBtn);
  }
  EXPECT_TRUE(comesTo(PageState::Page_ManagerHub));
}

TEST_F(LoginTest, AServerInTroubleIsNotCalledALostConnection) {
  server.fail("public/connect", {.status = 500});
  start();
  ASSERT_TRUE(failureIsShown());
  EXPECT_EQ(connecting()->errorText->text(), text("Game/Error/An Error occured when loading"));
}

TEST_F(LoginTest, ARefusedLoginStopsInsteadOfTurningInCircles) {
  server.fail("public/connect", {.status = 403, .body = R"({"status": 403})"}, 100);
  start();
  ASSERT_TRUE(failureIsShown());
  EXPECT_EQ(connecting()->errorText->text(), text("Game/Error/auth_failed"));
  pass(5);
  EXPECT_EQ(server.requests("public/connect").size(), 1u);
}

TEST_F(LoginTest, ALostLoginLogsInAgain) {
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  PageManager::Instance().ShowPage(PageState::Page_Tournaments);
  ASSERT_TRUE(comesTo(PageState::Page_Tournaments));
  server.fail("user/get-resume", {.status = 403, .body = R"({"status": 403})"});
  APICallManager::Instance().Ask({.path = "user/get-resume", .tellsUser = true});
  EXPECT_TRUE(passUntil([&] { return server.requests("public/connect").size() == 2; }));
  EXPECT_TRUE(comesTo(PageState::Page_ManagerHub));
  PageManager::Instance().GoBackHistory(true);
  EXPECT_TRUE(comesTo(PageState::Page_Tournaments)) << "where he was";
}

TEST_F(LoginTest, APageThatIsAskedForMeanwhileOpensAtItsSlide) {
  constexpr PageState pageOfThree = PageState::Page_ClubCreate;
  start();
  PageManager::Instance().ShowPage(pageOfThree, {}, true, 2);
  ASSERT_TRUE(comesTo(pageOfThree));
  pass(1);
  EXPECT_EQ(PageManager::Instance().CurrentSlideIndex, 2);
}

TEST_F(LoginTest, NothingLeadsBackIntoTheGameWithoutALogin) {
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  PageManager::Instance().ShowPage(PageState::Page_Tournaments);
  ASSERT_TRUE(comesTo(PageState::Page_Tournaments));
  server.fail("public/connect", {.isCut = true}, 1);
  start();
  ASSERT_TRUE(failureIsShown());
  pressKey(Qt::Key_Escape);
  live(1);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Connecting);
  EXPECT_TRUE(opened<ExitApp_ModalContent>());
  pressKey(Qt::Key_Escape);
  live(1);
  tap(*connecting()->retryBtn);
  EXPECT_TRUE(comesTo(PageState::Page_ManagerHub));
}

TEST_F(LoginTest, EachExpiredLoginIsRenewedSilently) {
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  for (int day = 0; day < 2; ++day) {
    beAway(86'400);
    const std::size_t logins = server.requests("public/connect").size() + 1;
    server.fail("user/get-promo-code", {.status = 403, .body = R"({"status": 403})"}, 2);
    for (int call = 0; call < 2; ++call)
      APICallManager::Instance().Ask({.path = "user/get-promo-code", .tellsUser = true});
    ASSERT_TRUE(passUntil([&] { return server.requests("public/connect").size() == logins; }));
    ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
    EXPECT_FALSE(opened<DataError_MoadalContent>());
  }
}

TEST_F(LoginTest, MaintenanceIsSaidByTheStaffAndTriedAgainFromThere) {
  server.fail("public/connect", {.body = R"({"backup": 1})"});
  start();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_TRUE(connecting()->retryBtn->IsInteractable());
}

TEST_F(LoginTest, AnOldVersionIsToldSoAndNotLeftConnecting) {
  server.fail("public/connect", {.body = R"({"version_deprecated": 1})"});
  start();
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  EXPECT_TRUE(connecting()->retryBtn->IsInteractable());
}

TEST_F(LoginTest, AnAccountWithoutAClubMakesOne) {
  server.change([](World& world) { world.signup = World::FoundsClub; });
  start();
  EXPECT_TRUE(comesTo(PageState::Page_ClubCreate));
}

TEST_F(LoginTest, ALoginThatChangesNothingIsTriedOnce) {
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  server.fail("club/get-manager-hub", {.status = 403, .body = R"({"status": 403})"}, 100);
  PageManager::Instance().ReloadPage();
  ASSERT_TRUE(passUntil([&] { return server.requests("public/connect").size() == 2; }));
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  live(10);
  EXPECT_EQ(server.requests("public/connect").size(), 2u);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_ManagerHub) << "where he reads why";
}

TEST_F(LoginTest, WhoLosesHisClubCanFoundAnother) {
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  server.alter("public/connect", {{"data", {{"club", nullptr}, {"signup_version", 2}}}});
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ClubCreate));
  EXPECT_EQ(ownClub().id, 0);
  EXPECT_TRUE(LoginManager::Instance().noClub);
  EXPECT_NE(DataManager::Instance().USERID, 0);
}

TEST_F(LoginTest, ANewcomerKeepsHisLanguageWhenTheFirstAnswerIsLost) {
  translations().setLanguage("de-DE");
  server.alter("public/connect", {{"data", {{"new_user", false}, {"user", {{"language", "en-GB"}}}}}});
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  EXPECT_EQ(translations().language(), "de-DE");
  EXPECT_TRUE(passUntil([&] { return !server.requests("user/set-language").empty(); })) << "the server learns it";
  translations().setLanguage(Translations::fallbackLanguage);
}

TEST_F(LoginTest, ALanguageChosenDuringAnOutageIsKept) {
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  load();
  server.fail("user/set-language", {.isCut = true}, 4);
  ChosenLanguage::tell("de-DE");
  translations().setLanguage("de-DE");
  live(10);
  endProgram();
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  EXPECT_EQ(translations().language(), "de-DE");
  EXPECT_TRUE(passUntil([] { return !ChosenLanguage::isUntold(); }));
  translations().setLanguage(Translations::fallbackLanguage);
}

TEST_F(LoginTest, ANameThatSomebodyElseHasChosenIsNotTaken) {
  DataManager::Instance().USERID = 7;
  ChosenName::keep("Somebody Else");
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  live(2);
  EXPECT_TRUE(server.requests("user/set-manager-name").empty());
  EXPECT_NE(ownClub().managerName, "Somebody Else");
}

TEST_F(LoginTest, AfterAFailedChangeOfAccountTheMusicComesBack) {
  start();
  ASSERT_TRUE(comesTo(PageState::Page_ManagerHub));
  live(8);
  const double before = SoundManager::Instance().musicSource.volume();
  server.fail("public/connect", {.isCut = true});
  LoginManager::Instance().ConnectAs("somebody else");
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  live(2);
  EXPECT_DOUBLE_EQ(SoundManager::Instance().musicSource.volume(), before);
}
