/*
 * Checks the account page of the settings from outside: buttons are tapped, time is let pass, and
 * then the page and the requests that the practice server noted are read. The fixture opens the
 * page and waits for its data; slide() finds it afresh for each step, as a step may replace it.
 * The games service and the server are made to refuse or to answer late, which shows in what order
 * the login is looked up, saved and linked.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "first_steps/old_club/SelectClub_ModalContent.h"
#include "practice_server/world/World.h"
#include "services/accounts/GamesService.h"
#include "services/accounts/GooglePlayGames.h"
#include "settings/GameSettings_Slide.h"
#include "settings/SettingsEmail_ModalContent.h"
#include "ui/modals/LanguageSelect_ModalContent.h"
#include "ui/modals/SystemMessages.h"

/// Where the account is kept safe.
class SettingsTest : public HubTest {
 protected:
  // The hub has to run before the page can be shown. A fatal failure in openAccount() leaves just
  // that function, yet the framework then skips the test body, too.
  void SetUp() override {
    HubTest::SetUp();
    openAccount();
  }
  void openAccount() {
    PageManager::Instance().ShowPage(PageState::Page_Settings, {}, true, 1);
    ASSERT_TRUE(passUntil([] { return slide() && slide()->waiting->stage() == Waiting::Stage::Done; }));
    live(0.5);
  }
  // Both services are singletons that outlive the test: a login or a Cancel left behind would
  // decide how the next test's linking goes.
  void TearDown() override {
    OrvaneGames::GooglePlayGames::Instance().SetNotAuthenticated();
    GamesService::Instance().answer = PracticeAnswer::Success;
  }

  static Found<GameSettings_Slide> slide() { return shown<GameSettings_Slide>(); }

  void keepInGamesService(const QByteArray& token) {
    GamesService::Instance().save("zarvo_token", token, "of another device", [](bool) {});
    pass(0.1);
  }
  // The content comes through a callback, so time passes before it is read. "nothing" stands for
  // no content at all, which tells it from a token that was saved empty.
  QByteArray keptInGamesService() {
    std::optional<QByteArray> kept;
    GamesService::Instance().load("zarvo_token", [&kept](const auto& content) { kept = content; });
    pass(0.1);
    return kept.value_or("nothing");
  }
  void linkGoogle() {
    tap(*slide()->google->button);
    load();
  }
};

// Three rounds on one page: the service refuses, then the server does, then both agree. Only the
// last may count as safe, and it has to replace the useless login by the club's own.
TEST_F(SettingsTest, TheGamesServiceKeepsTheLoginOfThisClub) {
  const QByteArray own = DataManager::ApiToken().toUtf8();
  keepInGamesService({});
  GamesService::Instance().answer = PracticeAnswer::Cancel;
  linkGoogle();
  EXPECT_FALSE(slide()->isSafe());
  EXPECT_TRUE(onTop<SceneItem>()) << "it is told";
  Modal::Instance().Hide();
  live(0.5);

  GamesService::Instance().answer = PracticeAnswer::Success;
  server.fail("user/connect-google", {.body = R"({"error": "auth_failed"})"});
  linkGoogle();
  EXPECT_FALSE(slide()->isSafe());
  Modal::Instance().Hide();
  live(0.5);

  keepInGamesService("a login that leads nowhere");
  linkGoogle();
  EXPECT_TRUE(slide()->isSafe());
  EXPECT_EQ(keptInGamesService(), own);
}

TEST_F(SettingsTest, WhatTheGamesServiceCouldNotSaveIsNotSafe) {
  keepInGamesService("a login that leads nowhere");
  // The delay opens a gap in which the kept login has been looked up but nothing is saved yet.
  // Switching to Cancel there makes the saving fail, and the last check shows that linking waits
  // for it.
  server.fail("user/get-double-users-google", {.body = R"({"data": {}})", .delay = 300});
  tap(*slide()->google->button);
  ASSERT_TRUE(passUntil([this] { return !server.requests("user/get-double-users-google").empty(); }));
  GamesService::Instance().answer = PracticeAnswer::Cancel;
  load();
  EXPECT_FALSE(slide()->isSafe());
  EXPECT_TRUE(onTop<SceneItem>()) << "it is told";
  EXPECT_TRUE(server.requests("user/connect-google").empty());
}

TEST_F(SettingsTest, WhoHasAnotherClubThereChooses) {
  server.change([](World& world) { world.addUser("on another device"); });
  keepInGamesService("on another device");
  linkGoogle();
  ASSERT_TRUE(onTop<SelectClub_ModalContent>());
  EXPECT_EQ(keptInGamesService(), "on another device") << "nothing is lost before the choice";
  Modal::Instance().GoBack();
  live(1);
  EXPECT_FALSE(slide()->isSafe()) << "the service leads to the other club";
  linkGoogle();
  for (int press = 0; press < 2; ++press) {  // it asks whether he is sure
    tap(*onTop<SelectClub_ModalContent>()->newClub->selectButton);
    live(1.5);
  }
  ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  EXPECT_EQ(keptInGamesService(), DataManager::ApiToken().toUtf8());
}

TEST_F(SettingsTest, AnAddressIsSentOnceAndARefusalIsNoSuccess) {
  // Return is pressed twice on purpose: one request after the second address means that the second
  // press did nothing.
  const auto submit = [this](const QString& address) {
    tap(*slide()->emailButton);
    live(0.5);
    onTop<SettingsEmail_ModalContent>()->inputField->setText(address);
    pressKey(Qt::Key_Return);
    pressKey(Qt::Key_Return);
    live(1);
  };
  submit("");
  EXPECT_TRUE(server.requests("user/set-user-email").empty());
  submit("boss@harbour.example");
  EXPECT_EQ(server.requests("user/set-user-email").size(), 1u);
  EXPECT_EQ(slide()->email->text(), "boss@harbour.example");
  server.fail("user/set-user-email", {.body = R"({"error": "invalid"})"});
  submit("nowhere");
  ASSERT_TRUE(onTop<SettingsEmail_ModalContent>());
  EXPECT_FALSE(onTop<SettingsEmail_ModalContent>()->errorText->text().isEmpty());
}

TEST_F(SettingsTest, LeavingTheSocialNetworkIsAskedFirst) {
  const auto isMember = [] { return DataManager::Instance().FacebookIsLoggedIn(); };
  tap(*slide()->facebook->button);
  ASSERT_TRUE(passUntil([&] { return isMember() && slide() && slide()->isSafe(); })) << "he stays where he is";
  live(1);
  tap(*slide()->facebook->button);
  live(0.5);
  EXPECT_TRUE(isMember());
  ASSERT_TRUE(onTop<ConfirmModal_ModalContent>());
  tap(*onTop<ConfirmModal_ModalContent>()->confirmButton);
  live(0.5);
  EXPECT_FALSE(isMember());
  EXPECT_FALSE(slide()->facebook->isLinked());
}

TEST_F(SettingsTest, TheTabStaysWhenTheLanguageChanges) {
  tap(*slide()->languageButton);
  live(1);
  // Turns null when the old page is deleted, so the wait below can't be met by the page that is
  // about to go.
  const QPointer<GameSettings_Slide> before(slide());
  const QList<FlagButton*> offered = onTop<LanguageSelect_ModalContent>()->findChildren<FlagButton*>();
  const auto german = std::ranges::find(offered, "Deutsch", [](auto* button) { return button->labelText->text(); });
  ASSERT_NE(german, offered.end());
  tap(**german);
  ASSERT_TRUE(passUntil([&] { return !before && slide() && slide()->waiting->stage() == Waiting::Stage::Done; }));
  EXPECT_EQ(slide()->languageButton->labelText->text(), "Deutsch");
  EXPECT_FALSE(Modal::Instance().IsVisible());
}
