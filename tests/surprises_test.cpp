/*
 * Checks the welcome, the season's evaluation and the gift that a returning manager finds on the
 * home screen: their order, that none is offered again once taken, and that a failed, late or lost
 * answer does not swallow one. prepare() sets up the server's user and club and the client's own
 * flag, opening the hub starts the sequence, and takeNext() or takeAll() claim what appears and
 * name it, so a test can compare lists of words. Some tests delay or cut the server's answers, or
 * end the program in between and log in again.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "club/hub/ClubOwnHub_Slide.h"
#include "community/friends/FriendsProfile_CellView.h"
#include "community/friends/Friends_Slide.h"
#include "competitions/celebrations/LeagueUnlocked_ModalContent.h"
#include "competitions/hub/Tournaments_Slide.h"
#include "core/config/PageState.h"
#include "home/WelcomeBack_ModalContent.h"
#include "home/gifts/GiftContent.h"
#include "home/season/SeasonEvaluation_Modal.h"
#include "new_client.h"
#include "practice_server/world/World.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/MatchModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

// Lists of these are searched and compared by address, not by letters, so a test has to pass these
// constants and never a path typed again.
constexpr auto welcome = "club/claim-gifts", season = "club/claim-season-evaluation", gift = "tutorial/claim-gift2";

struct Return {
  std::vector<const char*> waiting;
  std::vector<std::string> shown;
  const char* failing = nullptr;
};
// The order is welcome, season, gift, each followed by its reward. The last three rows make one
// claim fail and still expect the list they would give without the failure: {season, gift} with
// gift failing gives season, reward, gift, reward.
const Return returns[]{{{}, {}},
                       {{gift}, {"gift", "reward"}},
                       {{season}, {"season", "reward"}},
                       {{welcome}, {"welcome", "reward"}},
                       {{season, gift}, {"season", "reward", "gift", "reward"}},
                       {{welcome, season, gift}, {"welcome", "reward", "season", "reward", "gift", "reward"}},
                       {{welcome, season, gift}, {"welcome", "reward", "season", "reward", "gift", "reward"}, welcome},
                       {{welcome, season, gift}, {"welcome", "reward", "season", "reward", "gift", "reward"}, season},
                       {{season, gift}, {"season", "reward", "gift", "reward"}, gift}};

}  // namespace

/// Somebody comes back to his club, and takes whatever there is.
class SurprisesTest : public HubTest {
 protected:
  void prepare(const std::vector<const char*>& waiting) {
    const auto has = [&](const char* path) { return std::ranges::count(waiting, path) > 0; };
    server.change([&](World& world) {
      User& user = world.users().begin()->second;
      // The gift and the evaluation are overwritten even when they are not waiting, since tests
      // call this repeatedly in one world and leftovers of the last call would appear in the next.
      user.profile.hasPlayedFirstMatch = has(gift);
      user.loginGift = {.ready = world.round()};
      if (has(welcome)) user.visits.isBack = true;
      world.clubOf(user).evaluation = {};
      if (!has(season)) return;
      const Json reward{{"type", "credits"}, {"amount", 7}};
      world.clubOf(user).evaluation = {{"tournament_status", {{"league", {{"text", "7"}}}}}, {"rewards", {reward}}};
    });
    // The client keeps its own mark for the welcome. It is set here because some tests open the
    // hub without logging in again.
    LoginManager::Instance().hasReturnReward = has(welcome);
  }

  static constexpr int superLeague = 5;  // the world's first league above the normal ones
  void playIn(int league) {
    server.change([=](World& world) { world.clubOf(world.users().begin()->second).league = league; });
  }

  static bool isAnythingOpen() { return !Modal::Instance().IsFree() || opened<StaffSpeech>(); }

  /// What comes next, or nothing when the home screen stays as it is. It is taken and closed.
  std::string takeNext() {
    // Gives the next surprise time to appear. A speech is sent away first, then the content is
    // recognised by its type. What is none of the three and no error message counts as a reward.
    live(1.5);
    if (!isAnythingOpen()) return {};
    if (opened<StaffSpeech>()) {
      pressKey(Qt::Key_Escape);
      live(0.5);
    }
    SceneItem* content = Modal::Instance().CurrentContent();
    const auto claim = [&](MainButton& button, const char* name) {
      // The place is kept because the button may be gone after the first tap. The second tap
      // checks that a hasty finger neither claims twice nor hits what follows.
      const QPointF place = button.worldPosition();
      tap(place);
      tap(place);
      EXPECT_TRUE(passUntil([&] { return Modal::Instance().CurrentContent() != content; })) << name;
      return name;
    };
    if (auto* back = qobject_cast<WelcomeBack_ModalContent*>(content)) return claim(*back->claimButton, "welcome");
    if (auto* over = qobject_cast<SeasonEvaluation_Modal*>(content)) return claim(*over->claimButton, "season");
    if (auto* given = qobject_cast<GiftContent*>(content)) return claim(*given->claimButton, "gift");
    const bool isMessage = qobject_cast<DataError_MoadalContent*>(content);
    Modal::Instance().Hide();
    return isMessage ? "message" : "reward";
  }
  std::vector<std::string> takeAll() {
    std::vector<std::string> taken;
    // Stops at nine entries so that a surprise which keeps coming back ends in a failed comparison
    // and not in an endless loop; the longest list expected here has six.
    for (std::string next = takeNext(); !next.empty() && taken.size() < 9; next = takeNext()) taken.push_back(next);
    return taken;
  }
};

TEST_F(SurprisesTest, FollowEachOtherAndWhatFailedComesAgain) {
  for (const Return& one : returns) {
    SCOPED_TRACE(testing::PrintToString(one.shown));
    prepare(one.waiting);
    // An error modal would be taken as "message" and spoil the comparison, so the failed claim has
    // to be repeated quietly.
    if (one.failing) server.fail(one.failing, {.status = 500});
    open<ManagerHub_Slide>(PageState::Page_ManagerHub);
    EXPECT_EQ(takeAll(), one.shown);
    open<ManagerHub_Slide>(PageState::Page_ManagerHub);
    EXPECT_EQ(takeAll().size(), 0u) << "later";
    EXPECT_FALSE(LoginManager::Instance().hasReturnReward);
  }
}

/// The game slept in his pocket, and goes on without a login.
TEST_F(SurprisesTest, TheWelcomeComesToWhoHasLeftTheGameOpenForWeeks) {
  live(2);
  constexpr qint64 weeks = 14 * 86'400;
  beAway(weeks);
  EXPECT_TRUE(passUntil([] { return LoginManager::Instance().hasReturnReward; }));
  std::vector<std::string> taken = takeAll();
  EXPECT_EQ(std::ranges::count(taken, "welcome"), 1) << testing::PrintToString(taken);
}

TEST_F(SurprisesTest, WhatIsPutAwayComesAgainWithTheNextVisit) {
  prepare({welcome, gift});
  for (int visit = 0; visit < 2; ++visit) {
    open<ManagerHub_Slide>(PageState::Page_ManagerHub);
    std::set<std::string> putAway;
    for (int minute = 0; minute < 3; ++minute) {
      for (live(2); isAnythingOpen(); live(2)) {
        const SceneItem* content = Modal::Instance().CurrentContent();
        // The set begins empty with each visit and holds what was closed in it. A class name that
        // is already there means the same content returned within the visit; on the second visit
        // both must come again, because neither was claimed.
        EXPECT_TRUE(putAway.insert(content->metaObject()->className()).second) << "it is back";
        pressKey(Qt::Key_Escape);
      }
      live(60, 0.5);
    }
    EXPECT_EQ(putAway.size(), 2u);
  }
}

TEST_F(SurprisesTest, ASeasonThatWasNotSeenToItsEndIsToldAtTheNextStart) {
  prepare({season});
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  live(2);
  ASSERT_TRUE(opened<SeasonEvaluation_Modal>());
  endProgram();
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(passUntil([&] { return hub() && isAnythingOpen(); }));
  // The 7 credits are already in the account, but the counter holds them back until the reward is
  // shown.
  EXPECT_LT(topBar().buttonZarvo->currentlyDisplayed(), DataManager::Instance().ZARVO) << "the reward is yet to come";
  EXPECT_EQ(takeAll(), (std::vector<std::string>{"season", "reward"}));
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  EXPECT_EQ(takeAll().size(), 0u);
}

/// The game hangs while it asks for the season, and he closes it.
TEST_F(SurprisesTest, ASeasonThatNobodyHasHeardOfIsToldAtTheNextStart) {
  prepare({season});
  server.fail(season, {.status = 500}, PracticeServer::always);
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  // The call must have reached the server before the program ends, otherwise nothing would be
  // interrupted.
  ASSERT_TRUE(passUntil([this] { return !server.requests(season).empty(); }));
  endProgram();
  server.fail(season, {}, 0);
  prepare({welcome, season});
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(passUntil([&] { return hub() && isAnythingOpen(); }));
  EXPECT_EQ(takeAll(), (std::vector<std::string>{"welcome", "reward", "season", "reward"}));
  takeLog();
}

TEST_F(SurprisesTest, AGiftThatHasNotComeIsOfferedOnceAtTheNextStart) {
  for (const char* call : {welcome, gift}) {
    SCOPED_TRACE(call);
    prepare({call});
    server.fail(call, {.status = 500}, PracticeServer::always);
    open<ManagerHub_Slide>(PageState::Page_ManagerHub);
    ASSERT_TRUE(passUntil([] { return isAnythingOpen(); }));
    live(2);
    // The claim is under way and refused when the program ends, so the next start has to offer it
    // again, and only once.
    tap(*(call == welcome ? opened<WelcomeBack_ModalContent>()->claimButton : opened<GiftContent>()->claimButton));
    ASSERT_TRUE(passUntil([&] { return !server.requests(call).empty(); }));
    endProgram();
    server.fail(call, {}, 0);
    AppManager::Instance().GoToLoginPage();
    ASSERT_TRUE(passUntil([&] { return hub() && isAnythingOpen(); }));
    EXPECT_EQ(takeAll(), (std::vector<std::string>{call == welcome ? "welcome" : "gift", "reward"}));
  }
  takeLog();
}

TEST_F(SurprisesTest, ASeasonThatEndsWhileTheLastOneIsReadFollowsIt) {
  prepare({season});
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  live(2);
  ASSERT_TRUE(opened<SeasonEvaluation_Modal>());
  // A second evaluation is put at the server while the first is still open. It must queue behind
  // it, so the pair season, reward comes twice.
  prepare({season});
  comesDueIn(0);
  EXPECT_EQ(takeAll(), (std::vector<std::string>{"season", "reward", "season", "reward"}));
}

TEST_F(SurprisesTest, TheBackKeySkipsNoNews) {
  Zarvo::PostMatch earned;
  earned.enteringLeague = true;
  openModal(PostMatchModal{.earned = earned, .clubs = {}});
  live(1);
  // Escape closes the match's modal, yet the news of the new league it carries must still be
  // shown.
  pressKey(Qt::Key_Escape);
  live(1);
  EXPECT_TRUE(opened<LeagueUnlocked_ModalContent>());
  Modal::Instance().Hide();

  prepare({season});
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  live(2);
  // Each pass closes one layer: the first Escape sends away the speech while the league is still
  // hidden, the second closes the evaluation itself, and the reward is left.
  for (const char* closed : {"the secretary", "the season"}) {
    const auto told = opened<SeasonEvaluation_Modal>();
    ASSERT_TRUE(told) << closed;
    EXPECT_EQ(told->league->isVisible(), closed == QString("the season"))
        << "nothing is given away behind the greeting";
    pressKey(Qt::Key_Escape);
    live(1);
  }
  EXPECT_TRUE(Modal::Instance().IsVisible()) << "what it has brought";
}

TEST_F(SurprisesTest, WhoHasGoneUpFindsHisNewLeague) {
  prepare({season});
  playIn(superLeague);
  server.alter("club/get-manager-hub",
               {{"data", {{"achievement", {{"type", "up_rising"}, {"league_type", "pd"}, {"league_division", 1}}}}}});
  const auto home = open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  EXPECT_EQ(home->panel->property("progressText").toString(), "SL4 / PD") << "what he could reach next";
  takeAll();
  const auto tournaments = open<Tournaments_Slide>(PageState::Page_Tournaments);
  ASSERT_TRUE(tournaments);
  EXPECT_EQ(tournaments->buttonLeague->labelText->text(), "Super League");
  EXPECT_FALSE(tournaments->buttonSuperLeague->isActive()) << "he needn't look up to it";
}

TEST_F(SurprisesTest, TheSeasonMayEndWhileHeIsElsewhere) {
  // Three pages, each opened after the league was set at the server, to 5, then 4, then 5 again.
  // No page may rely on the league the client knew before.
  playIn(superLeague);
  const auto tournaments = open<Tournaments_Slide>(PageState::Page_Tournaments);
  EXPECT_TRUE(passUntil([&] { return tournaments->buttonLeague->labelText->text() == "Super League"; }));
  playIn(superLeague - 1);
  const auto club = open<ClubOwnHub_Slide>(PageState::Page_Club_Own_Hub);
  EXPECT_TRUE(passUntil([&] { return club->leagueBadge->sprite() == "icons/normalLeague"; }));
  playIn(superLeague);
  const auto friends = open<Friends_Slide>(PageState::Page_Friends_Center);
  const auto& own = dynamic_cast<const FriendsProfile_ScrollerData&>(*friends->friendList->GetRows().front()).club;
  EXPECT_EQ(own.LeagueLevelTypeAbbr, "sl");
}

TEST_F(SurprisesTest, WhoSignsInAfterTheSeasonKnowsHisLeagueAlready) {
  prepare({season});
  DataManager::ResetDataManagerInstance();  // the program starts
  AppManager::Instance().GoToLoginPage();
  // Two connections: the one from the fixture's start and the one from this login. Waiting for the
  // hub alone could be satisfied by the old one.
  ASSERT_TRUE(passUntil([&] { return server.requests("public/connect").size() == 2 && hub(); }));
  EXPECT_EQ(takeAll().size(), 2u);
  EXPECT_TRUE(server.requests("tournament/get-league-2").empty());
}

TEST_F(SurprisesTest, AGiftThatBecomesReadyWaitsForWhatIsOpen) {
  server.alter("club/get-manager-hub", {{"data", {{"gifts", {{"type", "DAY_2"}, {"countdown", 2}}}}}});
  TutorialProgress::MarkEventAsCompleted(TutorialEvent::NEXTMATCH_REWARD_DAY2_CHECK);
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  ModalConfig::PopFailure();
  // The countdown is 2 seconds and the clock jumps 3, so the gift is ready while the modal opened
  // by PopFailure() is still there. It may only come up after that is hidden.
  gameClock().setWallTime(gameClock().utcNow().addSecs(3));
  EXPECT_TRUE(passUntil([this] { return hub()->giftPanel->isReady(); }));
  EXPECT_FALSE(onTop<GiftContent>());
  Modal::Instance().Hide();
  live(1);
  EXPECT_TRUE(onTop<GiftContent>());
}

TEST_F(SurprisesTest, TheFirstGiftTakesThePlaceOfItsNotice) {
  server.alter("club/get-manager-hub", {{"data", {{"gifts", {{"type", "DAY_1"}, {"countdown", 7200}}}}}});
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::NEXTMATCH_REWARD_CHECK);
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  // Notice and gift are the same type of content; only the gift has a claim button, and that tells
  // them apart.
  const auto isOpen = [](bool isReady) {
    const auto gift = onTop<GiftContent>();
    return gift && bool(gift->claimButton) == isReady;
  };
  ASSERT_TRUE(passUntil([&] { return isOpen(false); }));
  gameClock().setWallTime(gameClock().utcNow().addSecs(7200));
  EXPECT_TRUE(passUntil([&] { return isOpen(true); }));
}

TEST_F(SurprisesTest, WhatIsClaimedIsSeenHoweverLateTheAnswerComes) {
  prepare({season, gift});
  server.rework([](const Request& request, Answer answer) {
    if (request.path.contains("claim-")) answer.delay = 3000;
    return answer;
  });
  const auto isOver = [] { return !isAsking(); };
  PageManager& pages = PageManager::Instance();
  pages.ShowPage(PageState::Page_ManagerHub);
  ASSERT_TRUE(passUntil([this] { return !server.requests(season).empty(); }));
  // The hub is left while the season's claim is on its way. The answer must not open anything on
  // the squad page, nor leave the counter waiting; the season is told when the hub is opened
  // again.
  pages.ShowPage(PageState::Page_Squad);
  ASSERT_TRUE(passUntil([this] { return !hub(); }));
  ASSERT_TRUE(passUntil(isOver));
  EXPECT_FALSE(isAnythingOpen());
  EXPECT_FALSE(pages.topAppBar->delayZarvoCount);

  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  EXPECT_EQ(takeNext(), "season");
  EXPECT_EQ(takeNext(), "reward");
  live(1);
  auto given = onTop<GiftContent>();
  ASSERT_TRUE(given);
  tap(*given->claimButton);
  pressKey(Qt::Key_Escape);
  ASSERT_TRUE(passUntil([this] { return !server.requests(gift).empty(); }));
  ASSERT_TRUE(passUntil(isOver));
  EXPECT_EQ(takeNext(), "reward");
  EXPECT_FALSE(hub()->giftPanel->isReady());
}

/// He takes it, is led to another page, and comes back before the answer.
TEST_F(SurprisesTest, AWelcomeThatIsOnItsWayIsNotOfferedAgain) {
  prepare({welcome});
  open<ManagerHub_Slide>(PageState::Page_ManagerHub);
  live(2);
  server.rework([](const Request& request, Answer answer) {
    if (request.path.contains("claim-")) answer.delay = 5000;
    return answer;
  });
  tap(*opened<WelcomeBack_ModalContent>()->claimButton);
  // Both changes of page happen before the delayed answer. The reopened hub must offer nothing, so
  // in the end only the reward is left.
  for (const PageState page : {PageState::Page_Squad, PageState::Page_ManagerHub}) {
    PageManager::Instance().ShowPage(page);
    live(1);
  }
  EXPECT_FALSE(isAnythingOpen());
  ASSERT_TRUE(passUntil([] { return !isAsking(); }));
  EXPECT_EQ(takeAll(), std::vector<std::string>{"reward"});
}

TEST_F(SurprisesTest, ASeasonIsSaidToHavePaidThoughTheServersWordsAreLost) {
  constexpr int mostClaims = 5;
  for (const int lost : {1, mostClaims}) {
    SCOPED_TRACE(lost);
    prepare({season});
    const auto left = std::make_shared<std::atomic<int>>(lost);
    server.rework([left](const Request& request, Answer answer) {
      // Only the answer is lost, not the claim. The count falls for season claims alone: with lost
      // = 1 the first is cut (1 > 0), a second gets through (0 > 0 is false) and leaves -1, which
      // is why the wait below asks for <= 0.
      answer.isCut = request.path.endsWith(season) && (*left)-- > 0;
      return answer;
    });
    open<ManagerHub_Slide>(PageState::Page_ManagerHub);
    ASSERT_TRUE(passUntil([&] { return *left <= 0; }));
    live(2);
    // With all five answers lost, the hub is opened again before the speech is expected to tell of
    // the payment.
    if (lost == mostClaims) open<ManagerHub_Slide>(PageState::Page_ManagerHub);
    live(1.5);
    EXPECT_TRUE(opened<StaffSpeech>());
    pressKey(Qt::Key_Escape);
    EXPECT_EQ(takeNext(), "");
  }
  takeLog();
}
