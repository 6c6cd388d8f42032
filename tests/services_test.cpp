/*
 * Runs the game together with practice versions of the store, social network, saved games, push
 * messages, reminders, videos and support, and checks that they agree with the game server. Most
 * tests log in, cause something at a service, let time pass and then compare the balance, the open
 * windows, the server's recorded requests or the files that reports are written to. Purchases are
 * the core: the store keeps one until it is settled, so it may be validated again after a failure
 * or restart, but must be rewarded once. Services are shared by the tests, so changed answers,
 * clocks and environment variables are put back.
 */
#include <QDesktopServices>
#include <QFile>

#include "NewDevice.h"
#include "account/OwnClub.h"
#include "account/Stored.h"
#include "account/TokenStores.h"
#include "app/FacebookConnectionSystem.h"
#include "app/OutsideServices.h"
#include "club/achievements/AchievementUnlocked_ModalContent.h"
#include "core/config/PageState.h"
#include "new_client.h"
#include "platform/Translations.h"
#include "platform/device/DataFolder.h"
#include "platform/scene/childrenOf.h"
#include "practice_server/world/World.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "services/Device.h"
#include "services/accounts/GamesService.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/accounts/Orvane_FBModule.h"
#include "services/accounts/SocialNetwork.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/messages/PushService.h"
#include "services/messages/ReminderScheduler.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "services/offers/OffersManager.h"
#include "services/offers/VideoAds.h"
#include "services/reports/Orvane_Analytics.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "services/store/Store.h"
#include "services/support/AppRating.h"
#include "services/support/Helpshift_ModalContent.h"
#include "services/support/Orvane_Helpshift.h"
#include "services/support/RateApp_ModalContent.h"
#include "services/support/storePage.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageValues.h"
#include "ui/widgets/refreshWhenDue.h"

/// The services outside of the game, together with it.
class ServicesTest : public NewDevice {
 protected:
  // Does not start the game: some tests must first leave a message or change an answer, and call
  // logIn() when they are ready.
  void SetUp() override {
    PageConfig::AddPage({PageState::Page_Inbox, "DemoPage"});
    OutsideServices::Instance();
    // Tied to the test's owner, since the shop is shared and the handler counts in this test's own
    // member.
    ShopManager::Instance().OnPurchaseComplete.add(owner, [this](const auto&, const Json&) { ++settled; });
  }

  bool logIn() {
    start();
    return comesTo(PageState::Page_ManagerHub);
  }
  // The products are known only some time after the login, and a purchase needs one that exists.
  bool shopIsOpen() {
    return passUntil([] { return ShopManager::Instance().ProductExists("credits_100"); });
  }
  /// A message arrives from afar.
  void push(const char* message) {
    // The service reads its messages from a file. They are appended, so that earlier ones are not
    // lost.
    QFile messages(PushService::file());
    ASSERT_TRUE(messages.open(QIODevice::Append));
    messages.write(message);
  }
  bool isAskedAt(const char* decisionPoint) {
    const auto asked = server.requests("delta-dna/request-engagement");
    return std::ranges::any_of(asked, [&](const Request& one) { return one["decision_point"] == decisionPoint; });
  }
  /// How often it was told to those who count where players come from.
  static int reports(const char* event) {
    // The file outlives a single test, so callers compare with an earlier count or remove the file
    // first. Without a file the count is 0.
    QFile sent(dataFolder() + "/attribution.jsonl");
    return sent.open(QIODevice::ReadOnly) ? int(sent.readAll().count(event)) : 0;
  }
  std::size_t validations() { return server.requests("shop/validate-payment").size(); }

  /// What the end of the program leaves behind, and a new start finds.
  bool startAnew() {
    // Store and login forget what they held in memory, while the server's world, the stored
    // settings and the written files remain. Whatever is found again after this was really saved.
    Store::restart();
    LoginManager::ResetLoginManager();
    return logIn() && shopIsOpen();
  }

  int settled = 0;  // purchases that the store need not keep any longer
};

TEST_F(ServicesTest, APurchaseOutlivesTheProgramAndIsRewardedOnce) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  const qint64 before = DataManager::Instance().ZARVO;

  ShopManager::Instance().BuyProductID("credits_100");
  EXPECT_TRUE(ShopManager::Instance().IsPurchaseInProgress());
  // The program ends here: it is paid, and nobody has asked the server yet.
  ASSERT_TRUE(startAnew());
  // The store still holds the paid purchase and hands it out again after the restart, which leads
  // to the first validation.
  ASSERT_TRUE(passUntil([&] { return settled == 1; }));
  const Request asked = server.requests("shop/validate-payment").front();
  EXPECT_EQ(asked["platform"], "googleplay");
  EXPECT_EQ(asked["localized_price"], "0.99");
  EXPECT_EQ(asked["iso_currency_code"], "EUR");

  ASSERT_TRUE(startAnew());
  pass(1);
  // Settled purchases are not handed out again, so the second restart asks nothing and adds
  // nothing to the 100 credits.
  EXPECT_EQ(validations(), 1u);
  EXPECT_EQ(DataManager::Instance().ZARVO, before + 100);
}

TEST_F(ServicesTest, APurchaseOfTheStoresTestModeIsReportedLikeAnyOther) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  const int before = reports(R"("event":"purchase")");
  // Without a receipt there is nothing the server could validate, yet the purchase must be settled
  // and reported.
  Store::Instance().givesReceipts = false;
  ShopManager::Instance().BuyProductID("credits_100");
  ASSERT_TRUE(passUntil([&] { return settled == 1; }));
  // Put back for the tests that follow.
  Store::Instance().givesReceipts = true;
  EXPECT_EQ(validations(), 0u);
  EXPECT_EQ(reports(R"("event":"purchase")"), before + 1);
}

TEST_F(ServicesTest, TwoPurchasesOfOneStartAreBothShown) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  for (const char* product : {"credits_100", "credits_200"}) ShopManager::Instance().BuyProductID(product);
  // Both are paid and neither is settled, so both come back at the same start; the second reward
  // must not replace the first.
  ASSERT_TRUE(startAnew());
  ASSERT_TRUE(passUntil([&] { return settled == 2; }));
  const auto isReward = [](const SceneItem* content) { return content->inherits("Rewards_ModalContent"); };
  EXPECT_EQ(std::ranges::count_if(Modal::Instance().Contents(), isReward), 2);
}

TEST_F(ServicesTest, APurchaseWhoseRewardWasNotHeardOfIsSettledWithoutASecondOne) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  const qint64 before = DataManager::Instance().ZARVO;
  ShopManager& shop = ShopManager::Instance();
  // The program ends between the server's answer and the store.
  bool isRewarded = false;
  // For this one purchase the usual handler is swapped for one that asks the server but never
  // tells the store. The server has paid by then, and the store still believes the purchase is
  // open.
  const auto validate = std::exchange(shop.OnPurchaseProcess, [&](const auto& receipt, const auto&) {
    APICallManager::Instance().Ask(
        {.path = "shop/validate-payment", .fields = {{"payload", receipt["Payload"]}}, .isSentOnce = true},
        {owner, [&](const Json&) { isRewarded = true; }});
  });
  shop.BuyProductID("credits_100");
  EXPECT_TRUE(passUntil([&] { return isRewarded; }));
  // Must be back before the restart, so that the open purchase is validated in the usual way.
  shop.OnPurchaseProcess = validate;

  ASSERT_TRUE(startAnew());
  ASSERT_TRUE(passUntil([&] { return settled == 1; }));
  // The server has rewarded this payload already, so the player reads that his order is done and
  // gets no second reward.
  const auto told = opened<StaffModal_ModalContent>();
  ASSERT_TRUE(told);
  const QString bought = "Shop (" + shop.GetLocalizedPriceString("credits_100") + ")";
  EXPECT_EQ(told->mainLabel->shownText().trimmed(), text("Game/Orders/Done").replace("[page]", bought));
  ASSERT_TRUE(startAnew());
  pass(1);
  // One validation came from the swapped handler and one from the first restart. The second
  // restart adds none, since the purchase is settled by then.
  EXPECT_EQ(validations(), 2u);
  EXPECT_EQ(DataManager::Instance().ZARVO, before + 100);
}

TEST_F(ServicesTest, ARefusedPurchaseIsExplainedAndTriedAgainAtTheNextStart) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  server.fail("shop/validate-payment",
              {.body = R"({"error": "store_away", "data": {"purchase": {"success": false}}})"});
  ShopManager::Instance().BuyProductID("credits_500");
  const auto message = [] { return opened<DataError_MoadalContent>(); };
  ASSERT_TRUE(passUntil(message));
  pass(0.5);
  const QString told = message()->errorMsg->text();
  // The player gets a text in his language; the server's own code for the refusal must not show up
  // in it.
  EXPECT_TRUE(told.contains(text("Game/Refused/invalid_receipt")) && !told.contains("store_away")) << qPrintable(told);
  // A refusal also has to end the running purchase and release the credit counter, or the shop and
  // the top bar would stay blocked.
  EXPECT_FALSE(ShopManager::Instance().IsPurchaseInProgress());
  EXPECT_FALSE(topBar().delayZarvoCount);
  ASSERT_TRUE(startAnew());
  // The refusal did not settle the purchase, so the store offers it again: one validation before
  // the restart, one after.
  EXPECT_TRUE(passUntil([&] { return validations() == 2; }));
}

TEST_F(ServicesTest, WhoHasPaidWhenMaintenanceBeganGetsItAtItsEnd) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  server.fail(PracticeServer::everyPath, {.body = R"({"backup": true})"}, PracticeServer::always);
  ShopManager::Instance().BuyProductID("credits_500");
  ASSERT_TRUE(passUntil([&] { return validations() == 1; }));
  pass(1);
  // A count of zero lifts the maintenance that was set for every path.
  server.fail(PracticeServer::everyPath, {}, 0);
  live(30);
  // The second validation comes without a restart or a tap, within the half minute that passes
  // here.
  EXPECT_EQ(validations(), 2u);
  EXPECT_TRUE(opened<Rewards_ModalContent>());
}

TEST_F(ServicesTest, WhoHasPaidIsReassuredAndGetsItWhenHeOpensTheShop) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  constexpr int attempts = 5;  // until an order is given up
  // Fails exactly as often as the client tries, so the order is given up and the next one
  // succeeds.
  server.fail("shop/validate-payment", {.status = 500}, attempts);
  ShopManager::Instance().BuyProductID("credits_500");
  const auto message = [] { return opened<DataError_MoadalContent>(); };
  ASSERT_TRUE(passUntil(message));
  pass(0.5);
  EXPECT_EQ(message()->errorMsg->text(),
            text("Game/Error/No Connection") + "\n" + text("Game/Shop/If you have problems"));
  Modal::Instance().Reset();

  openModal(ShopModal{ShopSection::CREDITS});
  // Opening the shop and the returning network both ask for open purchases at nearly the same
  // time. Only one request may result: 5 + 1 = 6 in all.
  ShopManager::Instance().CheckOpenPurchases();  // the network is back as well
  EXPECT_TRUE(passUntil([&] { return settled == 1; }));
  EXPECT_EQ(validations(), attempts + 1u) << "one check at a time";
}

TEST_F(ServicesTest, WhoHasPaidAndBuysAgainPaysOnce) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  const qint64 before = DataManager::Instance().ZARVO;
  const auto isToldOfAProblem = [] { return opened<DataError_MoadalContent>() != nullptr; };
  const Answer refusal{.body = R"({"error": "store_away"})"};
  for (int attempt = 0; attempt < 2; ++attempt) {
    // Prescribed anew in each round, so both attempts are refused and only the third is accepted.
    server.fail("shop/validate-payment", refusal);
    ShopManager::Instance().BuyProductID("credits_500");
    ASSERT_TRUE(passUntil(isToldOfAProblem)) << "attempt " << attempt;
    Modal::Instance().Reset();
  }
  ShopManager::Instance().BuyProductID("credits_500");
  // The three attempts are for one product that is already paid. Buying again must take up the
  // open purchase, so one is settled and 500 credits arrive, not 1500.
  ASSERT_TRUE(passUntil([&] { return settled == 1; }));
  // A restart would bring up anything that the refused attempts had left in the store.
  ASSERT_TRUE(startAnew());
  pass(1);
  EXPECT_EQ(settled, 1);
  EXPECT_EQ(DataManager::Instance().ZARVO, before + 500);
}

TEST_F(ServicesTest, MaintenanceDuringAPurchaseFreezesNoCounter) {
  ASSERT_TRUE(logIn() && shopIsOpen());
  server.fail("shop/validate-payment", {.body = R"({"backup": 1})"}, PracticeServer::always);
  ShopManager::Instance().BuyProductID("credits_500");
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  // The counter is held while a purchase runs. Maintenance breaks off the purchase without a
  // reward, so the hold must end all the same.
  EXPECT_TRUE(passUntil([] { return !topBar().delayZarvoCount; }));
}

TEST_F(ServicesTest, ATappedMessageOpensItsPage) {
  // It has started the game.
  push(R"({"clicked": true, "data": {"p": "Page_Inbox", "o": "club_id:7,odd,group:odd", "s": "two"}})");
  // The message was there before the start, so the login has to lead to its page and not to the
  // hub.
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(comesTo(PageState::Page_Inbox));
  // The options are read one by one: club_id gives 7, the piece without a value is skipped, and a
  // group that is no number becomes 0.
  EXPECT_EQ(PageManager::Instance().GetPageOptions().Get<ClubPage>().club, 7);
  EXPECT_EQ(PageManager::Instance().GetPageOptions().Get<LeaguePage>().group, 0);

  // When the login has expired, the page waits for the next one.
  server.fail("user/get-settings", {.status = 403, .body = R"({"status": 403})"});
  PageManager::Instance().ShowPage(PageState::Page_Settings, {}, true, 1);
  ASSERT_TRUE(comesTo(PageState::Page_Connecting));
  // It arrives while nobody is logged in. The page must be remembered until the connection is
  // back, and then be opened.
  push(R"({"clicked": true, "data": {"p": "Page_Squad"}})");
  EXPECT_TRUE(comesTo(PageState::Page_Squad));
  EXPECT_TRUE(LoginManager::Instance().isConnected);
}

TEST_F(ServicesTest, AMessageDuringTheGameIsToldByTheSecretary) {
  ASSERT_TRUE(logIn());
  push(R"({"title": "Scout", "body": "A <b>letter</b>", "data": {"p": "99999"}})");
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  auto said = opened<StaffModal_ModalContent>();
  ASSERT_TRUE(said);
  // The tags are shown as they were sent: the text of a message is not taken as markup.
  EXPECT_EQ(said->mainLabel->shownText().trimmed(), "Scout\nA <b>letter</b>");
  EXPECT_EQ(said->mainButton->labelText->text(), "Thanks!");  // the page is none
  said->Close();
  pass(1);

  push(R"({"title": "Scout", "body": "A letter", "data": {"p": "Page_Club", "o": "club_id:7"}})");
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  // The program ends while the message is still open. It counts as unread, so the next start has
  // to show it again with its page and options.
  endProgram();
  ASSERT_TRUE(logIn());
  ASSERT_TRUE(passUntil([] { return opened<StaffModal_ModalContent>(); })) << "he hasn't read it";
  opened<StaffModal_ModalContent>()->mainButton->ButtonClick();
  ASSERT_TRUE(comesTo(PageState::Page_Club));
  EXPECT_EQ(PageManager::Instance().GetPageOptions().Get<ClubPage>().club, 7);

  // When the login has expired meanwhile, his answer leads on after the next one.
  server.fail("user/get-settings", {.status = 403, .body = R"({"status": 403})"});
  PageManager::Instance().ShowPage(PageState::Page_Settings, {}, true, 1);
  ASSERT_TRUE(comesTo(PageState::Page_Connecting));
  push(R"({"title": "Scout", "body": "A letter", "data": {"p": "Page_Squad"}})");
  ASSERT_TRUE(passUntil([] { return opened<StaffModal_ModalContent>(); }));
  // The click falls into the time without a login, so the page it leads to has to wait as well.
  opened<StaffModal_ModalContent>()->mainButton->ButtonClick();
  EXPECT_TRUE(comesTo(PageState::Page_Squad));
  EXPECT_TRUE(LoginManager::Instance().isConnected);
}

TEST_F(ServicesTest, RemindersOutliveTheProgram) {
  using Type = LocalNotificationHelper::NotificationType;
  ASSERT_TRUE(logIn());
  gameClock().setWallTime(QDateTime::currentDateTimeUtc());
  LocalNotificationHelper::Schedule(Type::STADIUM_UPGRADE_DONE, 3600, 4);
  LocalNotificationHelper::Schedule(Type::SPONSOR_EXPIRED, 3600, 5);
  LocalNotificationHelper::Schedule(Type::DAY_2_GIFT_READY, 7200);
  // The last argument of Schedule is the id that a reminder is cancelled by; this takes back the
  // sponsor's.
  LocalNotificationHelper::CancelSheduledNotification(5);

  // From here on, reminders can only come from what was stored. The handler is added afterwards,
  // since it belongs to the new instance.
  ReminderScheduler::restart();
  QStringList shown;
  ReminderScheduler::Instance().OnShown.add(owner, [&](const QString&, const QString& text) { shown.append(text); });
  pass(2);
  EXPECT_TRUE(shown.isEmpty());
  gameClock().setWallTime(gameClock().utcNow().addSecs(3600));
  pass(2);
  // After an hour the stadium's reminder is due, the sponsor's was cancelled, and the gift's has
  // another hour to go.
  EXPECT_EQ(shown, QStringList(text("Push/stadium_upgraded")));
  gameClock().setWallTime({});
}

TEST_F(ServicesTest, WhoCancelsTheLoginStaysWhereHeIs) {
  SocialNetwork::Instance().answer = PracticeAnswer::Cancel;
  ASSERT_TRUE(logIn());
  const QString token = DataManager::ApiToken();
  FacebookConnectionSystem::FacebookConnect();
  pass(1);
  SocialNetwork::Instance().answer = PracticeAnswer::Success;
  // The login dialog must not leave the game slowed down or stopped after it is cancelled.
  EXPECT_EQ(gameClock().timeScale(), 1);
  EXPECT_EQ(DataManager::ApiToken(), token);
  EXPECT_TRUE(DataManager::Instance().FACEBOOK_ID.isEmpty());
}

TEST_F(ServicesTest, TheAccountChangesOnlyWithItsLogin) {
  ASSERT_TRUE(logIn());
  const QString token = DataManager::ApiToken();
  const qint64 club = ownClub().id;
  // The connection breaks before an answer arrives, so the client cannot know the other account
  // and must keep the old token, in memory and in the settings.
  server.fail("public/connect", {.isCut = true});
  LoginManager::Instance().ConnectAs("another-account");
  ASSERT_TRUE(passUntil([] {
    const auto message = onTop<DataError_MoadalContent>();
    return message && message->errorMsg->text() == text("Game/Error/An Error occured when loading");
  }));
  EXPECT_EQ(DataManager::ApiToken(), token);
  EXPECT_EQ(preferences().getText("user_login_token"), token);

  LoginManager::Instance().ConnectAs("another-account");
  ASSERT_TRUE(passUntil([&] { return ownClub().id != club; }));
  EXPECT_EQ(DataManager::ApiToken(), "another-account");
  // The stored token changes along with the one in memory; otherwise the next start would return
  // to the old club.
  EXPECT_EQ(preferences().getText("user_login_token"), "another-account");
}

TEST_F(ServicesTest, TheNetworkHearsThatItsMemberPlays) {
  const auto activations = [] {
    QFile sent(dataFolder() + "/social_network.jsonl");
    return sent.open(QIODevice::ReadOnly) ? sent.readAll().count("activation") : 0;
  };
  const auto before = activations();
  Orvane_FBModule& network = Orvane_FBModule::Instance();
  // Nobody waits for the login here; only the report to the network matters.
  network.OnFBLogIn = nullptr;
  network.InitializeAndLogin();
  EXPECT_TRUE(passUntil([&] { return activations() == before + 1; }));
}

TEST_F(ServicesTest, ARefusedLinkIsNoLink) {
  ASSERT_TRUE(logIn());
  // One refusal comes as a readable error, the other as a failed request; neither may leave the
  // account marked as linked.
  for (const Answer& refusal : {Answer{.body = R"({"error": "refused"})"}, Answer{.status = 500}}) {
    server.fail("user/connect-facebook", refusal, 9);  // however often it is asked
    FacebookConnectionSystem::FacebookConnect();
    ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); })) << "the refusal is told";
    EXPECT_FALSE(DataManager::Instance().FacebookIsLoggedIn());
    Modal::Instance().Reset();
  }
}

TEST_F(ServicesTest, NobodyIsToldOfWhatFailsBehindAHomeThatWorks) {
  ASSERT_TRUE(logIn());
  FacebookConnectionSystem::FacebookConnect();
  ASSERT_TRUE(passUntil([] { return !DataManager::Instance().FACEBOOK_ID.isEmpty(); }));
  for (const char* call : {"public/get-facebook-user", "user/update-facebook-friends"}) {
    // Requests are counted over the whole test, so the wait below needs the number from before the
    // restart.
    const std::size_t before = server.requests(call).size();
    server.fail(call, {.status = 500});
    ASSERT_TRUE(startAnew());
    ASSERT_TRUE(passUntil([&] { return server.requests(call).size() > before; })) << call;
    load();
    // These calls run in the background of a home page that works, so their failure stays without
    // a window.
    EXPECT_FALSE(Modal::Instance().IsVisible()) << call;
  }
}

TEST_F(ServicesTest, TheSavedGameHoldsTheTokenOfWhoeverIsSignedIn) {
  using namespace OrvaneGames;
  using Status = GooglePlayGames::TokenStatus;
  GooglePlayGames& games = GooglePlayGames::Instance();
  std::vector<std::pair<Status, QString>> loaded;
  games.OnTokenLoaded.add(owner, [&](Status status, const QString& token) { loaded.emplace_back(status, token); });
  // LoadToken answers through OnTokenLoaded, not by its return value, so the latest entry is read
  // after a short wait.
  const auto load = [&] {
    games.LoadToken();
    pass(0.1);
    return loaded.back();
  };
  EXPECT_EQ(load(), std::pair(Status::NO_TOKEN, QString()));
  games.Authenticate([](bool isSignedIn) { EXPECT_TRUE(isSignedIn); });
  pass(0.1);
  EXPECT_FALSE(games.IsAuthenticated()) << "nobody knows yet which club is kept there";
  // Being signed in is not enough: only after this call are tokens kept in the saved game.
  games.SetAuthenticated();
  TokenStores::SaveToken("a token");
  pass(0.1);
  EXPECT_EQ(load(), std::pair(Status::SUCCESS, QString("a token")));
  GamesService::Instance().answer = PracticeAnswer::Failure;
  // A failed load must differ from an empty one, or a token that cannot be reached for now would
  // pass for one that does not exist.
  EXPECT_EQ(load(), std::pair(Status::LOAD_ERROR, QString()));
  GamesService::Instance().answer = PracticeAnswer::Success;
  games.SetNotAuthenticated();
}

TEST_F(ServicesTest, AVideoThatTheServerOffersIsRewardedOnce) {
  OffersManager& offers = OffersManager::Instance();
  pass(31);  // what another test asked for is over
  ASSERT_TRUE(logIn());
  // The hub asks for an offer of its own. It is awaited, and given time to run out, before the
  // test asks for a video.
  ASSERT_TRUE(passUntil([this] { return isAskedAt("manager_hub"); }));
  const qint64 before = DataManager::Instance().ZARVO;
  pass(31);
  using namespace Zarvo;
  DeltaDNA_Engage::Engage(DeltaDNA_Engage::DecisionPoints::REWARDED_VIDEOS);
  ASSERT_TRUE(passUntil([&] { return offers.VideoOfferable(); }));
  ASSERT_TRUE(offers.IsVideoAvailable());

  // The server is told of the watched video with the transaction of its offer.
  offers.OnVideoRewarded.add(owner,
                             [&](const QString&, int) { Orvane_DeltaDNA::ClaimEngagement(offers.TransactionId); });
  offers.ShowVideo();
  // One second before the end nothing is paid yet, and no second video can be started.
  pass(PracticeVideo::length - 1);
  EXPECT_FALSE(offers.IsVideoAvailable());
  EXPECT_EQ(DataManager::Instance().ZARVO, before);
  // The balance must reach exactly five more; a reward paid twice at once would miss this value.
  EXPECT_TRUE(passUntil([&] { return DataManager::Instance().ZARVO == before + 5; }));
  EXPECT_TRUE(offers.IsVideoAvailable());
  offers.SetVideoOfferable(false);
}

TEST_F(ServicesTest, ATaskOfTheWallBringsOnceWhatItSays) {
  OffersManager& offers = OffersManager::Instance();
  ASSERT_TRUE(logIn());
  PageManager::Instance().ShowPage(PageState::Page_Offers);
  ASSERT_TRUE(passUntil([this] { return isAskedAt("offer_wall"); }));
  pass(1);
  ASSERT_TRUE(offers.IsOfferwallAvailable());
  const qint64 before = DataManager::Instance().ZARVO;
  const auto tasks = [] {
    // Needs the wall to be open. Finished tasks may still be children of the list but are
    // inactive, so they are left out of the count.
    std::vector<MainButton*> shown = childrenOf<MainButton>(*opened<PracticeWall_ModalContent>()->tasks);
    std::erase_if(shown, [](const MainButton* task) { return !task->isActive(); });
    return shown;
  };
  offers.ShowOfferwall();
  ASSERT_EQ(tasks().size(), 3u);
  pass(1);
  tap(*tasks().front());
  // The first task brings 2 credits; afterwards two of the three tasks remain.
  ASSERT_TRUE(passUntil([&] { return DataManager::Instance().ZARVO == before + 2; }));
  EXPECT_TRUE(passUntil([] { return opened<Rewards_ModalContent>(); }));
  Modal::Instance().Reset();
  pass(1);
  offers.ShowOfferwall();
  EXPECT_EQ(tasks().size(), 2u);
}

TEST_F(ServicesTest, TheNextDayHasNewTasksForWhoStaysOnThePage) {
  OffersManager& offers = OffersManager::Instance();
  ASSERT_TRUE(logIn());
  server.change([](World& world) {
    for (const char* credits : {"-2", "-3", "-5"}) {
      // Marks the day's three tasks as done. The key holds the day, so on day 12 the first is
      // "task-12-2", and on day 13 it no longer matches.
      world.user(DataManager::ApiToken())->shop.videos["task-" + std::to_string(world.day()) + credits] = true;
    }
  });
  PageManager::Instance().ShowPage(PageState::Page_Offers);
  ASSERT_TRUE(passUntil([this] { return isAskedAt("offer_wall"); }));
  pass(1);
  ASSERT_FALSE(offers.IsOfferwallAvailable());
  server.change([](World& world) { world.skipDays(1); });
  // The player stays on the page, so its own refresh has to fetch the new tasks.
  comesDueIn(0);
  EXPECT_TRUE(passUntil([&] { return offers.IsOfferwallAvailable(); }));
}

TEST_F(ServicesTest, EachLoginDayIsReportedOnceAndWithoutTheToken) {
  // Removed first, since the counts below take the files as a whole.
  QFile::remove(dataFolder() + "/analytics.jsonl");
  QFile::remove(dataFolder() + "/attribution.jsonl");
  ASSERT_TRUE(logIn());
  // 228 hours are nine and a half days: the one file gets LoginDay9, the other LoginDay5.
  DataManager::Instance().CREATED_DATE = gameClock().unixTime() - 228 * 3600;
  Orvane_Analytics::LogLoginDays();
  // The second call on the same day must add no line to either file.
  Orvane_Analytics::LogLoginDays();
  const auto linesOf = [](const char* name) {
    QFile file(dataFolder() + name);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
  };
  EXPECT_EQ(linesOf("/analytics.jsonl").count("LoginDay5"), 1);
  EXPECT_EQ(linesOf("/attribution.jsonl").count("LoginDay9"), 1);
  EXPECT_EQ(linesOf("/attribution.jsonl").count('\n'), 1);
  EXPECT_FALSE(
      (linesOf("/analytics.jsonl") + linesOf("/attribution.jsonl")).contains(DataManager::ApiToken().toUtf8()));
}

TEST_F(ServicesTest, WhatEveryGameCountsIsReported) {
  const auto count = [](const char* event) {
    QFile file(dataFolder() + "/analytics.jsonl");
    // Searched with its quotation marks, so that a longer name containing "login" is not counted
    // as "login".
    return file.open(QIODevice::ReadOnly) ? file.readAll().count('"' + QByteArray(event) + '"') : 0;
  };
  // Pairs an event with what causes it. The login stands first, because the later cases need a
  // running game.
  const struct {
    const char* event;
    std::function<void()> happens;
  } cases[]{
      {"login", [this] { EXPECT_TRUE(logIn()); }},
      {"sign_up", [] { LoginManager::Instance().OnClubMade.raise(); }},
      {"tutorial_begin",
       [this] {
         PageManager::Instance().ShowPage(PageState::Page_Landing_Page);
         pass(1);
       }},
      {"unlock_achievement", [] { openModal(AchievementUnlockedModal{.type = "powerhouse", .reachedLevel = 1}); }}};
  for (const auto& [event, happens] : cases) {
    const auto before = count(event);
    happens();
    EXPECT_EQ(count(event), before + 1) << event;
  }
}

TEST_F(ServicesTest, TheServerHearsWhoMadeTheDevice) {
  ASSERT_TRUE(logIn());
  const auto isDevice = [](const Request& event) { return event["name"] == "clientDevice"; };
  const auto events = server.requests("delta-dna/send-event");
  const auto device = std::ranges::find_if(events, isDevice);
  // Checked before the iterator is used, since the end of the list must not be read.
  ASSERT_NE(device, events.end());
  EXPECT_EQ((*device)["params[manufacturer]"], Device::manufacturer());
}

TEST_F(ServicesTest, AFaultInACallbackIsReportedWithItsPlace) {
  ASSERT_TRUE(logIn());
  // at() throws for a missing member, so the callback fails in the middle of handling a good
  // reply.
  APICallManager::Instance().Ask({"club/get-club"}, {owner, [](const Json& reply) { reply.at("no such member"); }});
  ASSERT_TRUE(passUntil([&] { return !server.requests("public/log-error").empty(); }));
  const QString stack = server.requests("public/log-error").front()["stack"];
  // The stack names this very test, so it was taken where the fault arose and not where it was
  // caught.
  EXPECT_TRUE(stack.contains("AFaultInACallback")) << qPrintable(stack);
  EXPECT_TRUE(takeLog().join("").contains("no such member"));
}

/// What the game opens in other programs.
class OpenedLinks : public QObject {
  Q_OBJECT

 public:
  // Links to https come here for as long as the object lives. The handler is found by the name of
  // its slot, which is why the class needs Q_OBJECT.
  OpenedLinks() { QDesktopServices::setUrlHandler("https", this, "open"); }
  ~OpenedLinks() override { QDesktopServices::unsetUrlHandler("https"); }

  QUrl last;

 public Q_SLOTS:
  void open(const QUrl& link) { last = link; }
};

TEST_F(ServicesTest, TheSupportHearsWhoAsks) {
  OpenedLinks links;
  qputenv("ZYK_SUPPORT_URL", "https://support.example");
  ASSERT_TRUE(logIn());
  Orvane_Helpshift::Login(42, "Salt & Pepper");
  Orvane_Helpshift::ShowHelp();
  // The address is no longer set when the button is clicked, so it must have been read by then.
  qunsetenv("ZYK_SUPPORT_URL");
  const auto choice = opened<Helpshift_ModalContent>();
  ASSERT_TRUE(choice);
  choice->bug->ButtonClick();
  // The name is encoded: its space becomes %20 and its ampersand %26, which would otherwise begin
  // a new field.
  EXPECT_EQ(links.last.toString(QUrl::FullyEncoded),
            "https://support.example/a/zyk/?contact=1&userId=42&userName=Salt%20%26%20Pepper");
}

TEST_F(ServicesTest, TheTenthTransferIsReportedOnce) {
  QFile::remove(dataFolder() + "/attribution.jsonl");
  ASSERT_TRUE(logIn());
  int reached = 0;
  // A new object is made each time, so the count has to come from storage. Of twelve calls only
  // the tenth returns true; the last two report nothing.
  for (int i = 0; i < 12; ++i) reached += StoredMilestone("TransferBought10", "10_transfer_purchases").count();
  EXPECT_EQ(reached, 1);
  EXPECT_EQ(reports("10_transfer_purchases"), 1);
}

TEST_F(ServicesTest, WhoComesBackThreeDaysInARowIsAskedForARating) {
  using OrvaneGames::AppRating;
  const std::unique_ptr<AppRating> prompt(AppRating::Create(stage().canvas()));
  prompt->dailyResumesInARow = 3;
  QDateTime day = QDateTime::currentDateTimeUtc();
  // Moves the date on, starts the prompt as a new day would, and returns whether it asks.
  const auto comesBack = [&](int daysLater) {
    day = day.addDays(daysLater);
    gameClock().setWallTime(day);
    prompt->Init();
    return prompt->Run("ZYK", "xx-XX");
  };
  EXPECT_FALSE(comesBack(0));
  EXPECT_FALSE(comesBack(1));
  // The gap starts the row again at one. The next two days make it two and three, and only then is
  // the rating asked for.
  EXPECT_FALSE(comesBack(2));  // a day was left out
  EXPECT_FALSE(comesBack(1));
  ASSERT_TRUE(comesBack(1));
  EXPECT_EQ(prompt->headerText->text(), "Rate ZYK");
  std::optional<AppRating::Response> response;
  prompt->OnRespond = [&](AppRating::Response said) { response = said; };
  pass(0.1);
  tap(*prompt->rateBtn);
  pass(1);
  EXPECT_EQ(response, AppRating::Response::YES);
  EXPECT_FALSE(prompt->isActive());
  // Four more days in a row would be enough to ask again, had the answer not been remembered.
  for (int i = 0; i < 4; ++i) EXPECT_FALSE(comesBack(1)) << "he has answered";
  gameClock().setWallTime({});
}

TEST_F(ServicesTest, FiveStarsLeadToTheAppsOwnPageInTheStoreItCameFrom) {
  // Without a setting the link goes to Google's store; the variable below turns it to Amazon's.
  EXPECT_EQ(storePageOf("game.zyk"), QUrl("market://details?id=game.zyk"));
  qputenv("ZYK_ANDROID_STORE", "AMAZON");
  EXPECT_EQ(storePageOf("game.zyk"), QUrl("amzn://apps/android?p=game.zyk"));
  qunsetenv("ZYK_ANDROID_STORE");
  // An app without an id has no page, so the link stays empty.
  EXPECT_TRUE(storePageOf({}).isEmpty());
}

TEST_F(ServicesTest, AFewStarsCountWithoutAWord) {
  ASSERT_TRUE(logIn());
  openModal(Zarvo::DeltaDNA_Engage::RateAppModal{});
  live(0.5);
  const auto rating = onTop<RateApp_ModalContent>();
  // The slider counts from zero, so its value 1 is sent as a rating of 2.
  rating->slider->setValue(1);
  tap(*rating->buttonRateSubmit);
  live(0.5);
  // The rating is sent only after this second step, where a comment could be written; leaving it
  // empty is allowed.
  tap(*rating->buttonSubmitConfirm);
  live(0.5);
  const auto sent = server.requests("user/save-rating");
  ASSERT_EQ(sent.size(), 1u);
  EXPECT_EQ(sent[0]["rating"], "2");
  EXPECT_EQ(sent[0]["comment"], "");
  EXPECT_TRUE(rating->thanksView->isActive());
}

#include "services_test.moc"
