#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "home/CancelQuestModal_ModalContent.h"
#include "new_client.h"
#include "practice_server/world/World.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "services/accounts/Orvane_FBModule.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/FirstMatchReport.h"
#include "ui/modals/Modal.h"

/// With the quests in sight.
class QuestsTest : public HubTest {
 protected:
  std::vector<DailyQuest*> cards() const {
    std::vector<DailyQuest*> found;
    for (QQuickItem* item : hub()->quests->dailyQuestsHolder->childItems()) {
      if (auto* card = qobject_cast<DailyQuest*>(item)) found.push_back(card);
    }
    return found;
  }
};

TEST_F(QuestsTest, ASkippedQuestLeavesAnEmptyCard) {
  ASSERT_EQ(cards().size(), 3u);
  const qint64 skipped = cards()[0]->QuestID();
  tap(*cards()[0]->closeBtn);
  pass(1);
  auto question = onTop<CancelQuestModal_ModalContent>();
  ASSERT_TRUE(question);
  tap(*question->confirmButton);
  pass(0.3);
  tap(*question->confirmButton);
  ASSERT_TRUE(passUntil([&] { return cards().size() == 3 && cards()[0]->QuestID() != skipped; }));
  EXPECT_EQ(server.requests("club/delete-quest").size(), 1u);
  EXPECT_TRUE(cards()[2]->nextQuestAvailableLabel->isActive());
  EXPECT_TRUE(cards()[2]->nextQuestAvailableLabel->text().startsWith("Next quest in "));
}

TEST_F(QuestsTest, OneThatIsFulfilledMeanwhileIsNotSkipped) {
  tap(*cards()[0]->closeBtn);
  pass(1);
  auto question = opened<CancelQuestModal_ModalContent>();
  ASSERT_TRUE(question);
  server.change([](World& world) { world.clubOf(*world.user(DataManager::ApiToken())).deeds["wins"] += 3; });
  tap(*question->confirmButton);
  EXPECT_TRUE(passUntil([this] { return cards()[0]->claimBtn->isActive(); }));
  EXPECT_TRUE(server.requests("club/delete-quest").empty());
}

/// The game hangs, and he closes it.
TEST_F(QuestsTest, OneThatIsFulfilledMeanwhileIsNotSkippedAtTheNextStart) {
  constexpr auto call = "club/delete-quest";
  tap(*cards()[0]->closeBtn);
  pass(1);
  server.fail(call, {.status = 500}, PracticeServer::always);
  tap(*opened<CancelQuestModal_ModalContent>()->confirmButton);
  ASSERT_TRUE(passUntil([&] { return !server.requests(call).empty(); }));
  endProgram();
  server.fail(call, {}, 0);
  server.change([](World& world) { world.clubOf(world.users().begin()->second).deeds["wins"] += 3; });
  SetUp();
  live(3);
  tap(*cards()[0]->claimBtn);
  EXPECT_TRUE(passUntil([] { return opened<BonusPacks_ModalContent>(); })) << "his reward is gone";
  takeLog();
}

TEST_F(QuestsTest, ARewardThatComesAtTheNextStartIsSeenOnItsWayToTheCounter) {
  constexpr auto call = "club/claim-quest";
  const qint64 credits = DataManager::Instance().ZARVO;
  server.fail(call, {.status = 500}, PracticeServer::always);
  tap(*cards()[1]->claimBtn);
  ASSERT_TRUE(passUntil([&] { return !server.requests(call).empty(); }));
  endProgram();
  server.fail(call, {}, 0);
  SetUp();
  ASSERT_TRUE(passUntil([] { return opened<Rewards_ModalContent>(); }));
  ASSERT_TRUE(passUntil([] { return opened<Rewards_ModalContent>()->continueBtn->localScale().x() == 1; }));
  const CurrencyCounter& counter = *topBar().buttonZarvo;
  EXPECT_EQ(counter.currentlyDisplayed(), credits);
  tap(*opened<Rewards_ModalContent>()->continueBtn);
  EXPECT_TRUE(passUntil([&] { return counter.currentlyDisplayed() == credits + 5; }));
  const auto isOffered = [](const DailyQuest* card) { return card->claimBtn->isActiveInScene(); };
  live(8);
  EXPECT_TRUE(std::ranges::none_of(cards(), isOffered)) << "he has it";
  takeLog();
}

TEST_F(QuestsTest, AClaimedQuestIsPaidOnce) {
  const qint64 credits = DataManager::Instance().ZARVO;
  DailyQuest* done = cards()[1];
  ASSERT_TRUE(done->claimBtn->isActive());
  tap(*done->claimBtn);
  tap(*done->claimBtn);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  pass(2);
  EXPECT_EQ(server.requests("club/claim-quest").size(), 1u);
  EXPECT_EQ(DataManager::Instance().ZARVO, credits + 5);
}

TEST_F(QuestsTest, TheyStandStillWhenThePageLooksAgain) {
  const QPointer<DailyQuest> before = cards()[0];
  const auto looks = [this] { return server.requests("club/get-manager-hub").size(); };
  const std::size_t asked = looks();
  for (int step = 0; step < 900 && looks() == asked; ++step) live(0.1);
  ASSERT_GT(looks(), asked) << "it never looked again";
  live(1);
  EXPECT_TRUE(before) << "a new card would fill its bar again";
  for (const DailyQuest* card : cards()) EXPECT_EQ(card->canvas->opacity(), 1);
}

TEST_F(QuestsTest, TheCountdownStaysRightWhileTheProgramIsAway) {
  const Label& countdown = *hub()->nextMatch->matchCountdown;
  gameClock().setWallTime(gameClock().utcNow().addSecs(60));
  pass(1.1);
  EXPECT_TRUE(countdown.text().contains("3:5")) << countdown.text().toStdString();
  gameClock().setWallTime(gameClock().utcNow().addSecs(240));
  pass(1.1);
  EXPECT_EQ(countdown.text(), "");
  EXPECT_EQ(hub()->nextMatch->countdownWords->text(), text("Matches/NextMatch/KickOffSoon"));
  gameClock().setWallTime(gameClock().utcNow().addSecs(3600));
  pass(1.1);
  EXPECT_EQ(countdown.text(), "VS") << "it's over by now";
  EXPECT_EQ(hub()->nextMatch->countdownWords->text(), "");
}

TEST_F(HubTest, AnAccountIsLinkedFromThePanel) {
  const QByteArray offer = R"({"data": {"show_connect": true, "manager_info": {"xp": 1}}})";
  server.fail("club/get-manager-hub", {.body = offer});
  PageManager::Instance().ReloadPage();
  ASSERT_TRUE(passUntil([&] { return hub() && hub()->panel->header->term() == "Users/Facebook"; }));
  pass(1);
  tap(*hub()->panel->button);
  const QString& manager = ownClub().managerName;
  EXPECT_TRUE(passUntil([&] { return hub() && hub()->panel->header->text() == manager; }));
  EXPECT_TRUE(DataManager::Instance().FacebookIsLoggedIn());
  Orvane_FBModule::Instance().Orvane_LogOut();
}

TEST_F(HubTest, TheServerHearsOfTheFirstMatchInTheEnd) {
  constexpr auto report = "tutorial/start-tutorial-retention";
  server.fail(report, {.status = 500});
  FirstMatchReport::send();
  for (const std::size_t heard : {2, 2}) {
    ASSERT_TRUE(passUntil([] { return !isAsking(); }));
    open<ManagerHub_Slide>(PageState::Page_ManagerHub);
    EXPECT_TRUE(passUntil([&] { return server.requests(report).size() == heard && !isAsking(); }));
  }
}
