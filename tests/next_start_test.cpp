/*
 * Plays a game that is closed before the player learned the result of an order, and checks what
 * the next start tells him. The server's answers are altered to lose or delay the reply, closeGame
 * waits until that has happened and ends the program, and a new login must bring the right words.
 * A table covers orders that arrived or didn't, with changes of the world in between; the single
 * tests after it cover rewards, gifts, expired logins and results that were not yet seen.
 */
#include <QDir>

#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/StoredOf.h"
#include "core/config/PageState.h"
#include "home/DailyQuest.h"
#include "market/search/Transfer_Slide.h"
#include "match_screens/full_time/lostMatchAdvice.h"
#include "new_client.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/Squads.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "testing/life_commands.h"
#include "training/result/StatOverlayScript.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"

// The game was closed before the answer to an order came, and the world has gone on since: what the player reads at the
// next start is true all the same.

namespace {

// The player must be in the squad of some club, because the result of the search is used without a
// check.
Club& clubWith(World& world, qint64 id) {
  const auto has = [id](const Club& club) { return std::ranges::count(club.squad, id, &Player::id) > 0; };
  return *std::ranges::find_if(world.clubs(), has);
}

void retires(World& world, qint64 id) {
  Club& club = clubWith(world, id);
  retire(world, club, *std::ranges::find(club.squad, id, &Player::id));
}

// Sells from the club that has him at that moment, which after a purchase that arrived is the
// buyer's own.
void isSoldOnAnotherDevice(World& world, qint64 id) { EXPECT_TRUE(Market::sell(world, clubWith(world, id), id)); }

// One row of the table. With arrives false the order itself is lost, otherwise just its answer.
// The call is the end of the request's path, meanwhile may be null, and told is the term whose
// text he must read.
struct Story {
  const char* name;
  const char* call;
  bool arrives;
  std::vector<const char*> way;  // in the words of tools/life; the last one gives the order
  void (*meanwhile)(World& world, qint64 player);
  const char* told;
};

// GoogleTest finds this by its name and shows the story's name in its messages instead of raw
// bytes.
void PrintTo(const Story& story, std::ostream* stream) { *stream << story.name; }

// The three general outcomes: the order was carried out, it was not, or the state of the world no
// longer shows which.
constexpr auto worked = "Game/Orders/Worked while away", notArrived = "Game/Orders/Not arrived while away",
               unclear = "Game/Orders/Unclear while away";

const std::vector<const char*> buying{"page Page_Transfer", "tap Search", "at 440 300", "live 3", "tap Buy", "live 1",
                                      "tap Confirm"};
const std::vector<const char*> selling{"page Page_Squad", "at 940 330", "live 3",     "tap buttonSlideRight",
                                       "tap Sell",        "live 1",     "tap Confirm"};

// A bought player who retired still counts as worked, while one who was sold since leaves the
// matter unclear: he is missing from the squad, just as if he had not been bought.
const Story stories[]{
    {"TheBankHelpedYesterday",
     "club/buy-cash",
     true,
     {"page Page_Club_Finances", "tap Cash injections", "tap buttonFreeInjection"},
     nullptr,
     unclear},
    {"WhomHeBoughtHasRetired", "player/buy-player", true, buying, retires, worked},
    {"WhomHeBoughtWasSold", "player/buy-player", true, buying, isSoldOnAnotherDevice, unclear},
    {"WhomHeDidNotBuyHasRetired", "player/buy-player", false, buying, retires, notArrived},
    {"WhomHeSoldHasRetired", "player/sell-player", true, selling, retires, "Game/Orders/Sold"},
    {"WhomHeDidNotSellHasRetired", "player/sell-player", false, selling, retires, notArrived},
    {"TheBuildersWereNotPaidToHurry",
     "club/skip-facility-upgrade-time",
     false,
     {"page Page_Club_Stadium", "live 3", "tap Seats", "tap buttonUpgrade", "live 1", "tap Confirm", "live 2",
      "tap buttonSkip"},
     nullptr,
     unclear},
    {"AMatchOfTheWorldTourWaits",
     "world-tour/create-match",
     true,
     {"page Page_New_World_Tour world_tour_is_started 1", "tap buttonKickOff"},
     nullptr,
     "Game/Orders/Match"},
    {"TheFirstYoungstersCame",
     "player/pull-youth2",
     true,
     {"page Page_Youth", "tap First search"},
     nullptr,
     "Players/Youth/Coach after leaving"},
};

class NextStart : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    TutorialProgress::MarkALLEventsAsCompleted();
  }
  void TearDown() override {
    // The handler holds this fixture, so it is taken from the server before the fixture goes.
    server.rework({});
    takeLog();  // tells of the answers that were lost
  }

  /// From the order on no answer comes any more.
  void cutLineWith(const QString& call) {
    server.rework([this, call](const Request& request, Answer answer) {
      if (request.path.endsWith("/" + call)) {
        // Remembered for the changes made to the world later. It is 0 when the request names no
        // player.
        player_ = request["player_id"].toLongLong();
        isLineDead_ = true;
      }
      // Also cuts the answer to the order itself, and to whatever the client asks afterwards.
      if (isLineDead_) answer.isCut = true;
      return answer;
    });
  }
  /// The server doesn't answer the next one.
  void loseLogin() {
    server.rework([this](const Request& request, Answer answer) {
      // Sets both flags: this answer is lost, and closeGame may go on. Other requests are still
      // answered.
      if (request.path.endsWith("public/connect")) isLineDead_ = answer.isCut = true;
      return answer;
    });
  }
  void closeGame() {
    // Waits until the order or the login is on its way. On failure it shows what is on the screen.
    ASSERT_TRUE(passUntil([this] { return isLineDead_.load(); })) << qPrintable(obey("see", *this, QDir()));
    endProgram();
    // Mended after the program has ended, or the old client could still get an answer when it asks
    // again.
    server.rework({});
  }
  void expectToRead(const char* term) {
    constexpr qint64 hour = 3600;
    // The clock goes on by an hour before he comes back.
    beAway(hour);
    AppManager::Instance().GoToLoginPage();
    // Takes what follows the last bracket, or the whole text if there is none: "[x]Hello" gives
    // "Hello".
    const QString words = text(term).section("]", -1);
    const auto isTold = [&] { return obey("see", *this, QDir()).contains(words); };
    // Looks once a second and stops as soon as the words are there, after 20 seconds at the
    // latest.
    for (int seconds = 0; seconds < 20 && !isTold(); ++seconds) live(1);
    EXPECT_TRUE(isTold()) << term << "\n" << qPrintable(obey("see", *this, QDir()));
  }

  /// What is said to him first when he starts the game again.
  QString firstWords() {
    AppManager::Instance().GoToLoginPage();
    // Without a speech the result is empty, so the caller's check fails instead of reading from a
    // null pointer.
    if (!passUntil([] { return opened<StaffSpeech>(); })) return {};
    live(1);
    return opened<StaffSpeech>()->mainLabel->text();
  }

  // Written by the server's handler and read by the test, hence atomic.
  std::atomic<qint64> player_ = 0;
  std::atomic<bool> isLineDead_ = false;
};

class NextStartAfter : public NextStart, public testing::WithParamInterface<Story> {};

TEST_P(NextStartAfter, TellsWhatHasBecomeOfTheOrder) {
  const Story& story = GetParam();
  cutLineWith(story.call);
  // Here the request is lost too, so the world stays as it was before the order.
  if (!story.arrives) server.fail(story.call, {.isCut = true});
  try {
    // A step that can't be carried out throws, which is reported as a failure of this story.
    for (const char* step : story.way) obey(step, *this, QDir());
  } catch (const std::exception& error) {
    FAIL() << error.what();
  }
  closeGame();
  // Happens between the two starts, when no client is there to notice, and uses the player named
  // in the order.
  if (story.meanwhile) server.change([&](World& world) { story.meanwhile(world, player_); });
  expectToRead(story.told);
}

INSTANTIATE_TEST_SUITE_P(Table, NextStartAfter, testing::ValuesIn(stories),
                         [](const auto& story) { return std::string(story.param.name); });

TEST_F(NextStart, TellsOfACampThatWasStillBeingChecked) {
  obey("page Page_Training_Camp", *this, QDir());
  live(2);
  server.rework([this](const Request& request, Answer answer) {
    // Both assignments belong to the condition. The flag lets closeGame go on at once, while the
    // answer about the cost is still 3000 milliseconds away, so the order that would follow it is
    // not sent.
    if (request.path.endsWith("training/get-camp-cost")) isLineDead_ = true, answer.delay = 3000;
    return answer;
  });
  obey("touch buttonTrain", *this, QDir());
  closeGame();
  EXPECT_TRUE(server.requests("training/use-training-camp").empty());
  expectToRead(notArrived);
}

/// His login has expired, and he closes the game before he is signed in again.
TEST_F(NextStart, TellsOfWorkThatWaitedForANewLogin) {
  // Stops before Confirm, because the server must be prepared to refuse the order first.
  const std::vector<const char*> way{"page Page_Club_Stadium", "live 3", "tap Seats", "live 2",
                                     "tap buttonUpgrade",      "live 1"};
  for (const char* step : way) obey(step, *this, QDir());
  // The 403 sends the client to sign in again, and that login gets no answer either.
  server.fail("club/upgrade-facility", {.status = 403, .body = R"({"status": 403})"});
  loseLogin();
  obey("touch Confirm", *this, QDir());
  closeGame();
  expectToRead(notArrived);
}

TEST_F(NextStart, BringsARewardThatWaitedForANewLogin) {
  server.fail("club/claim-quest", {.status = 403, .body = R"({"status": 403})"});
  loseLogin();
  obey("touch claimBtn", *this, QDir());
  closeGame();
  AppManager::Instance().GoToLoginPage();
  EXPECT_TRUE(passUntil([] { return opened<Rewards_ModalContent>(); })) << qPrintable(obey("see", *this, QDir()));
  // One request was refused with 403 before the game closed, the other was made after the new
  // start.
  EXPECT_EQ(server.requests("club/claim-quest").size(), 2u);
}

TEST_F(NextStart, BringsARewardThatWasClaimedDuringMaintenance) {
  // Each path answers like this until the count of 0 below ends it. No line is cut here, so the
  // test ends the program itself instead of using closeGame.
  server.fail(PracticeServer::everyPath, {.body = R"({"backup": true})"}, PracticeServer::always);
  obey("touch claimBtn", *this, QDir());
  ASSERT_TRUE(passUntil([this] { return !server.requests("club/claim-quest").empty(); }));
  live(2);
  endProgram();
  server.fail(PracticeServer::everyPath, {}, 0);
  AppManager::Instance().GoToLoginPage();
  EXPECT_TRUE(passUntil([] { return opened<Rewards_ModalContent>(); })) << qPrintable(obey("see", *this, QDir()));
}

TEST_F(NextStart, IsNotYetThereWhenHeComesHomeForTheFirstTime) {
  endProgram();
  // Set after endProgram, which resets it to Page_Empty.
  AppManager::Instance().FirstPageAfterLogin = PageState::Page_Youth;
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Youth; }));
  live(2);
  obey("tap First search", *this, QDir());
  live(3);
  PageManager::Instance().ShowPage(PageState::Page_ManagerHub);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  live(3);
  // The speech must be alone: the search he has just made and seen is no news from an earlier
  // start.
  EXPECT_EQ(Modal::Instance().Contents().size(), 1u) << qPrintable(obey("see", *this, QDir()));
}

TEST_F(NextStart, NamesTheRewardsThatHaveCome) {
  cutLineWith("club/claim-quest");
  const auto cards = hub()->findChildren<DailyQuest*>();
  const auto isDone = [](const DailyQuest* card) { return card->claimBtn->isActiveInScene(); };
  // The card must be one whose button can be pressed, as its reward is the one expected in
  // brackets.
  const QString reward = (*std::ranges::find_if(cards, isDone))->rewardLabel->text();
  obey("tap claimBtn", *this, QDir());
  closeGame();
  const QString words = firstWords();
  EXPECT_TRUE(words.contains("(" + reward + ")")) << qPrintable(words);
}

TEST_F(NextStart, LeadsToThePlayerWhoWasAGift) {
  server.change([](World& world) {
    // Makes a gift ready in the current round, so that the hub offers a button to claim it.
    User& user = *world.user(DataManager::ApiToken());
    user.profile.hasPlayedFirstMatch = true;
    user.loginGift = {.ready = world.round()};
  });
  cutLineWith("tutorial/claim-gift2");
  obey("page Page_ManagerHub", *this, QDir());
  obey("tap claimButton", *this, QDir());
  closeGame();
  const QString words = firstWords();
  EXPECT_TRUE(words.startsWith("Overview (Day 1): ")) << qPrintable(words);
  obey("tap Take me", *this, QDir());
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Squad; }));
}

TEST_F(NextStart, TellsOfThePresidentsMoneyForADefeat) {
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::MATCH_LOST_2);
  cutLineWith("tutorial/claim-gift2");
  LostMatch::advise(1);
  closeGame();
  expectToRead("Staff/Staff_modals/Heres amount to buy a new player.");

  // He was told but has not closed the speech, so it must come again. After Escape it must not.
  endProgram();  // before he has closed it
  EXPECT_TRUE(firstWords().contains("10M")) << "and how much it is";
  pressKey(Qt::Key_Escape);
  live(1);
  endProgram();
  AppManager::Instance().GoToLoginPage();
  live(5);
  EXPECT_FALSE(opened<StaffSpeech>()) << "he has read it";
}

/// The result is told again when the game was closed before he had left it.
TEST_F(NextStart, DoesNotTakeOneDefeatForTwo) {
  using enum TutorialEvent;
  server.change([](World& world) { world.user(DataManager::ApiToken())->profile.hasDoneTutorial = false; });
  constexpr TutorialEvent isStillTaught = MINIGAME_DRIBBLE;
  // Both lessons about a defeat are open again, and so is one of the tutorial, which SetUp had
  // marked as completed.
  for (const TutorialEvent event : {MATCH_LOST_1, MATCH_LOST_2, isStillTaught}) {
    TutorialProgress::MarkEventAsUncompleted(event);
  }
  constexpr qint64 first = 7, second = 8;
  LostMatch::advise(first);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  pressKey(Qt::Key_Escape);
  live(1);
  endProgram();
  // The base version on purpose: the one of NextStart would complete all the events that were just
  // opened.
  HubTest::SetUp();
  // Defeat 7 again, as after a second telling, must not claim the gift. Defeat 8 below is a new
  // one and must.
  LostMatch::advise(first);
  live(2);
  EXPECT_TRUE(server.requests("tutorial/claim-gift2").empty());
  LostMatch::advise(second);
  EXPECT_TRUE(passUntil([this] { return !server.requests("tutorial/claim-gift2").empty(); }));
}

/// By then the free search is free again, and the goodwill was full before.
TEST_F(NextStart, TellsOfYoungstersWhomHeHasNotSeen) {
  server.change([](World& world) {
    User& user = *world.user(DataManager::ApiToken());
    user.youth.searches.emplace();
    user.youth.goodwill = 50;
  });
  for (const char* step : {"page Page_Youth", "live 1", "tap Search for free", "live 4"}) obey(step, *this, QDir());
  // The answer has arrived here. What he missed is the sight of it, as the program ends at this
  // point.
  ASSERT_EQ(server.requests("player/pull-youth2").size(), 1u);
  endProgram();
  expectToRead("Players/Youth/Coach after leaving");
}

TEST_F(NextStart, TellsOfACampWhoseResultHeHasNotSeen) {
  for (const char* step : {"page Page_Training_Camp", "live 1", "touch buttonTrain"}) obey(step, *this, QDir());
  ASSERT_TRUE(passUntil([] { return PageManager::Instance().findChild<StatOverlayScript*>(); }));
  // Reads the stored entry itself: it must exist while the result is still being shown, and be
  // gone a little later.
  const auto isKept = [] { return StoredOfClub<Json>("orders-untold").isThere(); };
  EXPECT_TRUE(isKept());
  live(3);
  EXPECT_FALSE(isKept()) << "he has seen it by now";
}

TEST_F(NextStart, NamesThePageInTheLanguageThatHeHasChosenSince) {
  cutLineWith("club/claim-quest");
  // Changed on the server after the client has logged in, so the new language reaches it with the
  // next login.
  server.change([](World& world) { world.user(DataManager::ApiToken())->profile.language = "da-DK"; });
  obey("page Page_ManagerHub", *this, QDir());
  obey("tap claimBtn", *this, QDir());
  closeGame();
  const QString words = firstWords();
  EXPECT_TRUE(words.contains("Overblik (")) << qPrintable(words);
}

TEST_F(NextStart, DoesNotBringTheGiftForAMidfielderAgain) {
  using enum TutorialEvent;
  server.change([](World& world) { world.user(DataManager::ApiToken())->profile.hasDoneTutorial = false; });
  constexpr TutorialEvent isStillTaught = MINIGAME_DRIBBLE;
  for (const TutorialEvent event :
       {TRANSFER_AFTER_TUT_DONE_STEP_1_STAFFMODALDONE, TRANSFER_AFTER_TUT_DONE_COMPLETED, isStillTaught}) {
    TutorialProgress::MarkEventAsUncompleted(event);
  }
  cutLineWith("tutorial/claim-gift2");
  // Opening this page is what claims the gift, and the line dies with that request.
  PageManager::Instance().ShowPage(PageState::Page_Transfer);
  closeGame();
  expectToRead("Staff/Messages/MSG_87");
  pressKey(Qt::Key_Escape);
  live(1);
  // The same page again: the lesson must count as done, or the speech and the gift would come
  // twice.
  open<Transfer_Slide>(PageState::Page_Transfer);
  live(3);
  EXPECT_FALSE(opened<StaffSpeech>()) << qPrintable(obey("see", *this, QDir()));
  EXPECT_TRUE(TutorialProgress::IsEventCompleted(TRANSFER_AFTER_TUT_DONE_STEP_1_STAFFMODALDONE));
}

}  // namespace
