/*
 * Walks through the closing of an account from the modal's two taps to the server's answer, and
 * checks what the client then keeps. SetUp signs in with a token that lies both in memory and in
 * the preferences, and opens the modal. The tests differ in what happens to the deletion: it
 * succeeds, is refused, never arrives, or is carried out while its answer is lost. The stored
 * token tells the outcomes apart: it goes only with a closed account.
 */
#include "Online.h"
#include "account/DataManager.h"
#include "app/AccountClosing_ModalContent.h"
#include "app/AppManager.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"

class AccountClosingTest : public Online {
 protected:
  void SetUp() override {
    AppManager::Instance();
    DataManager::ApiToken() = "my-account";
    preferences().setText("user_login_token", "my-account");
    const auto signIn = [](const Json& reply) {
      Members{reply.at("data")}("user", "id", DataManager::Instance().USERID);
    };
    APICallManager::Instance().Ask({"public/connect"}, {owner, signIn});
    // An id of 0 stands for nobody, so the modal opens only after the sign-in was answered.
    ASSERT_TRUE(passUntil([] { return DataManager::Instance().USERID != 0; }));
    openModal(AccountClosingModal{AccountClosingModal::ConfirmType::CLOSE});
    pass(1);
  }

  // Looks the modal up anew at each call and dereferences it, so the closing modal has to be on
  // top.
  MainButton& confirm() { return *onTop<AccountClosing_ModalContent>()->confirmButton; }
  void confirmTwice() {
    tap(confirm());
    pass(1);
    // The first tap must not send anything yet; only the second one does.
    EXPECT_TRUE(server.requests("user/delete-user").empty());
    tap(confirm());
    ASSERT_TRUE(passUntil([this] { return !server.requests("user/delete-user").empty(); }));
    pass(1);
  }
};

TEST_F(AccountClosingTest, LeavesNothingOfTheUserOnTheDevice) {
  confirmTwice();
  ASSERT_TRUE(passUntil([] { return !preferences().has("user_login_token"); }));
  EXPECT_TRUE(DataManager::ApiToken().isEmpty());
  EXPECT_EQ(DataManager::Instance().USERID, 0);
  EXPECT_TRUE(Modal::Instance().IsVisible());
}

/// The page below his last message goes on asking.
TEST_F(AccountClosingTest, NobodyIsSignedInToANewOne) {
  confirmTwice();
  ASSERT_TRUE(passUntil([] { return DataManager::ApiToken().isEmpty(); }));
  QString end;
  APICallManager::Instance().Ask({"user/get-settings"}, {}, {owner, [&](const QString& reason) { end = reason; }});
  EXPECT_TRUE(passUntil([&] { return end == APICallManager::stopped; }));
  pass(3);
  // The one request is that of SetUp. A second would mean that the page's question had signed him
  // in to a new account.
  EXPECT_EQ(server.requests("public/connect").size(), 1u);
  takeLog();
}

TEST_F(AccountClosingTest, WhoeverIsLedAwayMeanwhileReadsThatItIsClosed) {
  server.fail("user/delete-user", {.body = R"({"data": {"success": true}})", .delay = 300});
  confirmTwice();
  // The answer is still delayed at this moment, so the page changes while the deletion is under
  // way.
  PageManager::Instance().ShowPage(PageState::Page_Inbox);  // a tapped message
  ASSERT_TRUE(passUntil([] { return !preferences().has("user_login_token"); }));
  EXPECT_EQ(server.requests("user/delete-user").size(), 1u);
  const auto told = opened<AccountClosing_ModalContent>();
  ASSERT_TRUE(told);
  EXPECT_EQ(told->mainLabel->text(), text("Users/account_closed"));
}

TEST_F(AccountClosingTest, WithoutALineHeMayLeaveAndHearsLaterThatItHasNotArrived) {
  server.fail(PracticeServer::everyPath, {.isCut = true}, PracticeServer::always);
  confirmTwice();
  pass(12);  // until he needn't wait any longer
  // Several modals may lie above each other. The bound of three ends the loop even if one of them
  // doesn't close.
  for (int layers = 0; layers < 3 && Modal::Instance().IsVisible(); ++layers) {
    pressKey(Qt::Key_Escape);
    pass(1);
  }
  EXPECT_FALSE(Modal::Instance().IsVisible());
  // A count of 0 replaces the cut that was set for always, so requests get through again.
  server.fail(PracticeServer::everyPath, {}, 0);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Orders/Not sent"));
  EXPECT_EQ(preferences().getText("user_login_token"), "my-account");
  takeLog();
}

TEST_F(AccountClosingTest, ALostAnswerChangesNothing) {
  // The rework sees an answer after the request was carried out: here the account is gone and only
  // the news of it is lost. The client has to find that out without a second deletion.
  server.rework([](const Request& request, Answer answer) {
    answer.isCut = request.path.endsWith("user/delete-user");
    return answer;
  });
  confirmTwice();
  EXPECT_TRUE(passUntil([] { return !preferences().has("user_login_token"); }));
  EXPECT_EQ(server.requests("user/delete-user").size(), 1u);
  takeLog();
}

TEST_F(AccountClosingTest, WhoWasNotHeardReadsSoAndStays) {
  // Here the request itself is lost, so the account still exists and the token has to stay.
  server.fail("user/delete-user", {.isCut = true});
  confirmTwice();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Orders/Not sent"));
  EXPECT_EQ(preferences().getText("user_login_token"), "my-account");
  takeLog();
}

TEST_F(AccountClosingTest, ARefusalTouchesNothing) {
  // An answer with an error is a decision of the server: he is told, and his token stays.
  server.fail("user/delete-user", {.body = R"({"error": "not_now"})"});
  confirmTwice();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_EQ(preferences().getText("user_login_token"), "my-account");
}
