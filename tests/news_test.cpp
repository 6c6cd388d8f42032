/*
 * Checks that a reward he was told of is kept until he has read it. The fixture opens one over the
 * hub; the tests then change the page, end the program or change the user before it is read, and
 * look whether it comes back. Once read, it must stay away.
 */
#include "ui/modals/News.h"
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "new_client.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "squad/Squad_Slide.h"
#include "ui/modals/StaffModal_ModalContent.h"

/// What has happened stays until the user has seen it.
class NewsTest : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    openModal(RewardsModal{.data = {{"rewards", {{{"type", "cash"}, {"amount", 500}}}}}, .leadsOn = false});
  }
  bool isTold() {
    return passUntil([] { return opened<Rewards_ModalContent>(); });
  }
  void read() {
    // One press may only lead a step further, so it is repeated until the modal has gone, at most
    // 20 times.
    for (int seconds = 0; seconds < 20 && opened<Rewards_ModalContent>(); ++seconds) {
      pressKey(Qt::Key_Escape);
      live(1);
    }
  }
};

TEST_F(NewsTest, OutliveThePage) {
  open<Squad_Slide>(PageState::Page_Squad);
  EXPECT_TRUE(opened<Rewards_ModalContent>());
  read();
  EXPECT_FALSE(opened<Rewards_ModalContent>()) << "back goes on, to the end";
  EXPECT_FALSE(News::areWaiting());
}

TEST_F(NewsTest, OutliveTheGame) {
  // Ends without read(), so the reward has to come from what the device stored.
  endProgram();
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(isTold());
  read();
  endProgram();
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(passUntil([this] { return hub(); }));
  live(5);
  EXPECT_FALSE(opened<Rewards_ModalContent>()) << "he has seen it";
}

TEST_F(NewsTest, FollowEachOtherAtTheNextStartToo) {
  // Kept after the reward and therefore shown after it.
  News::keep(StaffNews{staffNews(0, "Spend it well!")});
  endProgram();
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(isTold());
  EXPECT_FALSE(opened<StaffModal_ModalContent>()) << "first the reward";
  read();
  EXPECT_TRUE(passUntil([] { return opened<StaffModal_ModalContent>(); }));
}

TEST_F(NewsTest, WaitForTheirUser) {
  const QString account = DataManager::ApiToken();
  // The server treats the other user as one it knows.
  server.alter("public/connect", {{"data", {{"new_user", false}}}});
  LoginManager::Instance().ConnectAs("somebody else");
  ASSERT_TRUE(passUntil([] { return DataManager::ApiToken() == "somebody else"; }));
  live(5);
  EXPECT_FALSE(opened<Rewards_ModalContent>());
  LoginManager::Instance().ConnectAs(account);
  EXPECT_TRUE(isTold());
}
