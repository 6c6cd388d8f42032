/*
 * Places orders with a practice server that delays, cuts off or replaces its answers, and checks
 * that an order is carried out once and that the player is told the truth about it. A test sets up
 * the disturbance first, then calls placeOrder, whose callbacks fill granted_ and refused_.
 * Waiting on those two tells when the client has made up its mind; the server's own request list
 * and credits then tell what really happened. The later tests also end the program and go back to
 * the login page, to see what is still known of an open order at the next start.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/StoredOf.h"
#include "new_client.h"
#include "platform/device/DataFolder.h"
#include "practice_server/world/World.h"
#include "testing/life_commands.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

/// Carried out if the credits have gone.
OrderProof proofFromCredits(qint64 price) {
  // The answer's own content is ignored: the look at user/session-info serves to bring the purse
  // up to date, and the purse decides.
  return proofFrom<Json>({"user/session-info"},
                         [price](const Json&, const Purse& purse) { return purse.hasPaid(price); });
}

/// The shop has declared one.
const OrderProof declared;

/// The server's word, or what the client knows by itself.
QString nameOf(const Order::Refusal& refusal) {
  using enum Order::Refusal::Why;
  // Kinds that aren't listed here fall through to the server's own word, so a test can compare
  // both sorts with plain strings.
  static const std::map<Order::Refusal::Why, QString> own{{NotArrived, "not arrived"}, {Changed, "changed"},
                                                          {Overtaken, "overtaken"},    {NoAnswer, "no answer"},
                                                          {Unclear, "unclear"},        {Told, "told"}};
  const auto name = own.find(refusal.why);
  return name == own.end() ? refusal.word : name->second;
}

// Counts outcomes over a whole test. Nothing resets the counters between two orders, so a test
// with several must wait for the exact count or take entries out.
class OrderTest : public HubTest {
 protected:
  static constexpr auto path = "shop/claim-timed-offer";
  static constexpr qint64 price = 45;  // of the first chest

  /// The next answer is lost on its way, or so late.
  void disturb(const Answer& how, int times = 1) {
    // Shared, because the handler captures by value and its copies have to count down the same
    // number.
    auto left = std::make_shared<int>(times);
    server.rework([=](const Request& request, Answer answer) {
      // The path is compared first, so requests to other paths don't use up the count. With times
      // = 1 the first order finds 1 and is disturbed; the next finds 0 and gets its true answer.
      if (!request.path.endsWith(path) || (*left)-- <= 0) return answer;
      answer.isCut = how.isCut;
      answer.delay = how.delay;
      // With status 200 the server's own body is kept, so the order has been carried out and just
      // its answer suffers. Any other status replaces the answer as a whole.
      if (how.status != 200) answer = how;
      return answer;
    });
  }

  // Has neither a look at the offer beforehand nor a shown figure. What the order brings and the
  // grant itself are counted apart, so that a test can see each happen once.
  void buy(const char* chest, OrderProof ifLost) {
    placeOrder({.call = {path, {{"type", chest}}},
                .ifLost = std::move(ifLost),
                .button = hub()->panel->findChild<MainButton*>(),
                .brings = [this](const Json&) { ++revealed_; },
                .onGranted = {owner, [this](const Json&) { ++granted_; }},
                .onRefused = {owner, [this](const Order::Refusal& refusal) { refused_ << nameOf(refusal); }}});
  }
  /// As the shop does it.
  void buyAtItsPrice(bool isAsCheap = true) {
    // The proof is merely declared here, and the order leaves only if the look at the shop agrees.
    // With isAsCheap = false it is refused as "changed".
    placeOrder({.call = {path, {{"type", "chest1"}}},
                .ifLost = declared,
                .onlyIf = proofFrom<Json>({"shop/get-shop"}, [=](const Json&) { return isAsCheap; }),
                .shownFigure = price,
                .onGranted = {owner, [this](const Json&) { ++granted_; }},
                .onRefused = {owner, [this](const Order::Refusal& refusal) { refused_ << nameOf(refusal); }}});
  }
  /// After a login.
  bool isToldThatItHasWorked() {
    // Only what follows the first ": " is looked for, since the part before it is left out of the
    // comparison.
    const QString words = text("Game/Orders/Worked while away").section(": ", 1);
    const auto isTold = [&] { return obey("see", *this, QDir()).contains(words); };
    for (int seconds = 0; seconds < 60 && !isTold(); ++seconds) live(1);
    return isTold();
  }
  // True as soon as one order has ended either way. After an earlier grant or refusal it returns
  // at once, so a second order needs a condition of its own.
  bool isOver() {
    return passUntil([this] { return granted_ + refused_.size() > 0; });
  }
  std::size_t sent() const { return server.requests(path).size(); }
  // The server's balance, not the one the client holds. It is read for the account of the current
  // token, so it changes its subject when another account logs in.
  qint64 credits() {
    qint64 left = 0;
    server.change([&](World& world) { left = world.user(DataManager::ApiToken())->credits; });
    return left;
  }

  int revealed_ = 0, granted_ = 0;
  QStringList refused_;
  // Prices in the order in which they were granted.
  QList<qint64> paid_;
};

TEST(Refusal, IsReadFromEveryFormOfAnswer) {
  struct Case {
    const char *reply, *refusal;  // "" when it was granted
  };
  const Case cases[]{{R"({"data": {"player": 5}})", ""},
                     {R"({"data": [{"type": "cash", "amount": 5}]})", ""},
                     {R"({"data": true})", ""},
                     {R"({"rewards": []})", ""},
                     {R"({"data": {"success": false}})", "(without a word)"},
                     {R"({"error": "too_late"})", "too_late"},
                     {R"({"data": {"error": "no_boosters"}})", "no_boosters"},
                     {R"({"error": {"ladder_max_reached": 5}})", "ladder_max_reached"}};
  for (const auto& [reply, refusal] : cases) {
    const auto told = Order::Refusal::in(Json::parse(reply));
    // Three outcomes: no refusal gives an empty string, a refusal with an empty word gives
    // "(without a word)", and otherwise the word counts. For {"error": {"ladder_max_reached": 5}}
    // the word is the key, and the 5 is dropped.
    const QString word = told && told->word.isEmpty() ? "(without a word)" : told ? told->word : QString();
    EXPECT_EQ(word, refusal) << reply;
  }
}

TEST_F(OrderTest, IsSentOnceHoweverOftenItIsTapped) {
  // The delay keeps the first order open while the other two taps come in.
  disturb({.delay = 300});
  for (int taps = 0; taps < 3; ++taps) buy("chest1", proofFromCredits(price));
  ASSERT_TRUE(isOver());
  // Goes on a little after the end, so that a second order that was merely late would still be
  // counted.
  pass(0.5);
  EXPECT_EQ(sent(), 1u);
  EXPECT_EQ(revealed_, 1);
  EXPECT_EQ(granted_, 1);
}

TEST_F(OrderTest, IsPaidOnceThoughItsAnswerIsLost) {
  const qint64 before = credits();
  // The server carries the order out and takes the 45 credits; just the answer is cut. The client
  // has to find out from the balance, without sending again.
  disturb({.isCut = true});
  buy("chest1", proofFromCredits(price));
  ASSERT_TRUE(isOver());
  EXPECT_EQ(sent(), 1u);
  EXPECT_EQ(credits(), before - price);
  EXPECT_EQ(granted_, 1);
  EXPECT_TRUE(opened<StaffSpeech>());
  takeLog();
}

/// The game may be killed as soon as the order has left.
TEST_F(OrderTest, LeavesWhenTheDeviceHasWrittenItDown) {
  QByteArray written;
  // The handler runs when the request has reached the server, so it sees the file as it was at
  // that moment. Reading it after the answer would prove nothing about the order of the two steps.
  server.rework([&](const Request& request, Answer answer) {
    QFile file(dataFolder() + "/preferences.json");
    if (request.path.endsWith(path) && file.open(QIODevice::ReadOnly)) written = file.readAll();
    return answer;
  });
  buyAtItsPrice();
  ASSERT_TRUE(isOver());
  // The backslashes belong to the text: the order is kept as JSON inside a JSON string, so its
  // quotes are escaped in the file.
  EXPECT_TRUE(written.contains(path) && written.contains(R"(\"is_sent\":true)")) << written.constData();
}

TEST_F(OrderTest, ChecksAnOfferAgainThatHasEndedMeanwhile) {
  constexpr auto question = "shop/get-shop";
  // Delays the first look at the shop alone. The path stands before the exchange, so a request for
  // something else doesn't use up the flag.
  server.rework([isFirst = true](const Request& request, Answer answer) mutable {
    if (request.path.endsWith(question) && std::exchange(isFirst, false)) answer.delay = 5000;
    return answer;
  });
  comesDueIn(3);
  // Counted just before the order, so that looks made by the hub itself beforehand don't matter.
  const std::size_t before = server.requests(question).size();
  buyAtItsPrice();
  ASSERT_TRUE(isOver());
  // The first look comes back after the offer has fallen due and is worth nothing by then; the
  // second one lets the order go.
  EXPECT_EQ(server.requests(question).size() - before, 2u);
  EXPECT_EQ(sent(), 1u);
}

TEST_F(OrderTest, LooksAgainWhenTheServerTakesItsOfferForAnOldOne) {
  const Answer over{.body = R"({"error": "offer_over"})"};
  // Refuses once. The order looks at the shop again and is sent a second time, which makes one
  // grant and two requests.
  server.fail(path, over);
  buyAtItsPrice();
  ASSERT_TRUE(isOver());
  EXPECT_EQ(granted_, 1);
  EXPECT_EQ(sent(), 2u);
  server.fail(path, over, PracticeServer::always);
  buyAtItsPrice();
  // isOver() would be true at once here, because the first half has already left granted_ at 1.
  ASSERT_TRUE(passUntil([this] { return !refused_.isEmpty(); }));
  EXPECT_EQ(refused_, QStringList{"offer_over"}) << "not for ever";
}

/// He has gone on to something else, such as one player after the other, while a slow line carries his order.
TEST_F(OrderTest, SwallowsNoTapThatIsMeantForSomethingElse) {
  disturb({.delay = 2'000});
  const BurgerMenu& menu = *PageManager::Instance().burgerMenu;
  buyAtItsPrice();
  // Tapped while the order is still under way. The menu must open, and must still be open when the
  // answer has come.
  tap(*menu.buttonMenu);
  ASSERT_TRUE(isOver());
  ASSERT_TRUE(menu.MenuIsOpen());
  tap(*menu.buttonMenu);
  EXPECT_FALSE(menu.MenuIsOpen());
}

/// The day ends while a slow line carries his order, and it is sent again.
TEST_F(OrderTest, HoldsUpNobodyWhoHasChosenNotToWait) {
  // The first sending is refused after a long wait, which leaves time for the abort button to
  // appear. The repeat then runs while he no longer waits.
  server.fail(path, {.body = R"({"error": "offer_over"})", .delay = 13'000});
  placeOrder({.call = {path, {{"type", "chest1"}}},
              .ifLost = declared,
              .onlyIf = proofFrom<Json>({"shop/get-shop"}, [](const Json&) { return true; }),
              .blocksTaps = true,
              .onGranted = {owner, [this](const Json&) { ++granted_; }}});
  const LoadingSpinner& overlay = *PageManager::Instance().loadingSpinner;
  ASSERT_TRUE(passUntil([&] { return overlay.abortButton->isActiveInScene(); }));
  tap(*overlay.abortButton);
  // Ends on whichever comes first, the overlay's return or the grant; the next check tells them
  // apart.
  EXPECT_TRUE(passUntil([&] { return overlay.IsShown() || granted_ > 0; }));
  EXPECT_FALSE(overlay.IsShown());
  EXPECT_EQ(sent(), 2u);
}

TEST_F(OrderTest, ThatHasNotLeftTheDeviceIsKnownToHaveFailed) {
  server.plug(false);
  buy("chest1", proofFromCredits(price));
  EXPECT_TRUE(passUntil([this] { return refused_ == QStringList{"not arrived"}; }));
  server.plug(true);
  // Once the line is back, an order already reported as failed must not leave after all.
  pass(2);
  EXPECT_EQ(sent(), 0u);
  takeLog();
}

TEST_F(OrderTest, LooksWhatHoldsWhenTheAnswerSaysNothing) {
  // An empty object is neither a grant nor a refusal. The credits are looked at instead, and as
  // none have gone, the order counts as not arrived.
  server.fail(path, {.body = "{}"});
  buy("chest1", proofFromCredits(price));
  ASSERT_TRUE(isOver());
  EXPECT_EQ(refused_, QStringList{"not arrived"}) << "nothing was bought";
}

TEST_F(OrderTest, OutlastsMaintenanceThatBeginsWhileItsAnswerIsLost) {
  const qint64 before = credits();
  disturb({.isCut = true});
  buy("chest1", proofFromCredits(price));
  // Maintenance may begin only when the server has taken the credits. Otherwise the order itself
  // could meet it, and nothing would have been paid.
  ASSERT_TRUE(passUntil([&] { return credits() < before; }));
  server.fail(PracticeServer::everyPath, {.body = R"({"backup": true})"}, PracticeServer::always);
  // Several looks in a row have met the maintenance by now, and the order still hasn't given up.
  ASSERT_TRUE(passUntil([this] { return server.requests("user/session-info").size() > 4; }));
  EXPECT_EQ(Modal::Instance().Contents().size(), 1u) << "the notice says it all";
  // Zero times takes the failure back, so the next look gets a true answer.
  server.fail(PracticeServer::everyPath, {}, 0);
  ASSERT_TRUE(isOver());
  EXPECT_EQ(granted_, 1) << "it was paid";
  takeLog();
}

TEST_F(OrderTest, WaitsForTheEndOfATunnel) {
  qputenv("ZYK_PROBE_URL", "http://127.0.0.1:9");  // nothing answers there
  constexpr int longTunnel = 30;                   // calls
  // Thirty answers in a row are cut. A claim is simply sent again, so the 31st request is the
  // first whose answer gets through.
  disturb({.isCut = true}, longTunnel);
  buy("gift1", Order::claimAgain(isInClub));
  ASSERT_TRUE(passUntil([this] { return sent() > longTunnel; }));
  ASSERT_TRUE(isOver());
  EXPECT_EQ(granted_, 1);
  EXPECT_TRUE(refused_.isEmpty()) << "it has worked";
  qunsetenv("ZYK_PROBE_URL");
  takeLog();
}

TEST_F(OrderTest, IsNotTakenForPaidWhenAnotherOneWas) {
  server.change([](World& world) { world.clubOf(*world.user(DataManager::ApiToken())).tour.tickets = 0; });
  // Unlike disturb(), this answers in the server's place, so the chest is not bought and costs
  // nothing.
  server.fail(path, {.isCut = true});
  buy("chest1", proofFromCredits(price));
  const qint64 before = credits();
  // Brings the balance down by 10 while the chest's fate is open. A proof that accepted just any
  // fall would take the chest for paid.
  placeOrder({.call = {"world-tour/buy-tickets", {{"amount", "1"}}},
              .ifLost = proofFromCredits(10),
              .onlyIf = proofFrom<Json>({"shop/get-shop"}, [](const Json&) { return true; })});
  // The tickets have no callbacks, so this waits for the chest alone.
  ASSERT_TRUE(isOver());
  EXPECT_LT(credits(), before);
  EXPECT_EQ(refused_, QStringList{"not arrived"});
  takeLog();
}

TEST_F(OrderTest, IsNotTakenForUnpaidWhenAnEarlierOneEnds) {
  const qint64 before = credits();
  const char* const earlier = "club/search";
  // Hides the fixture's isOver() in this test. Shared and atomic, since the server's handler reads
  // what the client's callback sets.
  const auto isOver = std::make_shared<std::atomic<bool>>(false);
  server.rework([=](const Request& request, Answer answer) {
    if (request.path.endsWith(earlier)) answer.delay = 300;
    const bool isLook = request.path.endsWith("user/session-info");
    // The chest's answers are cut throughout, and the looks at the balance until the earlier order
    // has ended. So the chest can't be settled before that.
    if (request.path.endsWith(path) || (isLook && !*isOver)) answer.isCut = true;
    return answer;
  });
  placeOrder({.call = {earlier},
              .ifLost = Order::sendAgain,
              .onlyIf = proofFrom<Json>({"shop/get-shop"}, [](const Json&) { return true; }),
              .onGranted = {owner, [=](const Json&) { *isOver = true; }}});
  // The earlier order must have reached the server before the chest is bought, or it wouldn't be
  // the one that ends in between.
  ASSERT_TRUE(passUntil([&] { return !server.requests(earlier).empty(); }));
  buy("chest1", proofFromCredits(price));
  ASSERT_TRUE(passUntil([&] { return credits() < before; }));
  APICallManager::Instance().Ask({"shop/get-shop"});  // the page asks, too
  // The client learns of the lower balance from the shop's answer, while both orders are still
  // open. When the earlier one ends, this fall must not be lost to the chest's proof.
  ASSERT_TRUE(passUntil([&] { return DataManager::Instance().ZARVO < before; }));
  EXPECT_FALSE(*isOver);
  // Spelled out because the local isOver hides the method.
  ASSERT_TRUE(passUntil([&] { return granted_ + refused_.size() > 0; }));
  EXPECT_EQ(refused_, QStringList()) << "it was paid";
  server.rework({});
  takeLog();
}

TEST_F(OrderTest, IsNotTakenForClaimedWhenTheSquadIsFull) {
  server.fail(path, {.isCut = true});
  server.rework([](const Request& request, Answer answer) {
    // The first answer is cut and left as it is; the repeat gets the refusal. That a claim was
    // sent before is no reason to take a refusal of the second sending for success.
    if (request.path.endsWith(path) && !answer.isCut) answer.body = R"({"error": "squad_is_full"})";
    return answer;
  });
  buy("gift1", Order::claimAgain(isInClub));
  ASSERT_TRUE(isOver());
  EXPECT_EQ(refused_, QStringList{"squad_is_full"});
  EXPECT_EQ(sent(), 2u);
  takeLog();
}

TEST_F(OrderTest, ThatSetsAValueWaitsForTheOneBefore) {
  const auto rename = [this](const char* name) {
    placeOrder({.call = {"user/set-manager-name", {{"manager_name", name}}},
                .ifLost = Order::sendAgain,
                .onGranted = {owner, [this](const Json&) { ++granted_; }}});
  };
  // The first "Ada" is lost and has to be sent again. If "Bea" left in the meantime, the repeat
  // would overwrite the newer name.
  server.fail("user/set-manager-name", {.isCut = true});
  rename("Ada");
  rename("Bea");
  ASSERT_TRUE(passUntil([this] { return granted_ == 2; }));
  server.change([](World& world) { EXPECT_EQ(world.user(DataManager::ApiToken())->profile.name, "Bea"); });
  takeLog();
}

TEST_F(OrderTest, ThatSetsAValueIsNotSentAgainWhenANewerOneMayHold) {
  placeOrder({.call = {"user/set-manager-name", {{"manager_name", "Ada"}}},
              .ifLost = Order::setAgain,
              .onRefused = {owner, [this](const Order::Refusal& refusal) { refused_ << nameOf(refusal); }}});
  // The order is placed just before the line goes dead, and the tunnel is long enough for the name
  // to be set from elsewhere.
  server.plug(false);
  constexpr int aLongTunnel = 90;  // seconds
  live(aLongTunnel, 0.5);
  server.change([](World& world) { world.user(DataManager::ApiToken())->profile.name = "Bea"; });
  server.plug(true);
  live(60, 0.5);
  // With setAgain the client gives up its claim to know rather than repeat "Ada" so late, and
  // "Bea" stands.
  EXPECT_EQ(refused_, QStringList{"unclear"});
  server.change([](World& world) { EXPECT_EQ(world.user(DataManager::ApiToken())->profile.name, "Bea"); });
  takeLog();
}

TEST_F(OrderTest, ALateAnswerDoesNotBringBackTheOldBalance) {
  disturb({.delay = 300});
  buy("chest1", proofFromCredits(price));
  // The server must have dealt with the order before the credits rise, so that its answer is older
  // than the new balance.
  ASSERT_TRUE(passUntil([this] { return sent() > 0; }));
  server.change([](World& world) { world.user(DataManager::ApiToken())->credits += 1000; });
  APICallManager::Instance().Ask({"user/session-info"});
  ASSERT_TRUE(passUntil([this] { return DataManager::Instance().ZARVO == credits(); }));
  ASSERT_TRUE(isOver());
  // Compared once more after the late answer: the client has to end at the balance that includes
  // the 1000.
  EXPECT_TRUE(passUntil([this] { return DataManager::Instance().ZARVO == credits(); }));
}

TEST_F(OrderTest, LooksFirstWhetherTheOfferStands) {
  const APICallManager::Call shop{"shop/get-shop"};
  const auto order = [&](bool isAsGood) {
    placeOrder({.call = {path, {{"type", "chest1"}}},
                .ifLost = proofFromCredits(price),
                .onlyIf = proofFrom<Json>(shop, [=](const Json&) { return isAsGood; }),
                .onGranted = {owner, [this](const Json&) { ++granted_; }},
                .onRefused = {owner, [this](const Order::Refusal& refusal) { refused_ << nameOf(refusal); }}});
  };
  // The look comes first and says no, so the order ends as "changed" and doesn't leave the device.
  order(false);
  ASSERT_TRUE(passUntil([&] { return !refused_.isEmpty(); }));
  EXPECT_EQ(refused_.takeFirst(), "changed");

  server.fail(shop.path, {.status = 500});
  order(true);
  ASSERT_TRUE(passUntil([&] { return !refused_.isEmpty(); }));
  // takeFirst() empties the list again, which the wait above and isOver() below rely on.
  EXPECT_EQ(refused_.takeFirst(), "not arrived") << "nothing has arrived";
  EXPECT_EQ(sent(), 0u);

  // The failure of the shop was for one request, so this look succeeds and the order is sent for
  // the first time.
  order(true);
  ASSERT_TRUE(isOver());
  EXPECT_EQ(granted_, 1);
  takeLog();
}

TEST_F(OrderTest, AtTheNextPriceIsAFurtherOne) {
  // The call is the same at both prices; only the shown figure differs.
  const auto order = [this](qint64 cost) {
    placeOrder({.call = {path, {{"type", "chest1"}}},
                .ifLost = proofFromCredits(price),
                .shownFigure = cost,
                .onGranted = {owner, [this, cost](const Json&) { paid_ << cost; }}});
  };
  disturb({.delay = 300});
  order(20);
  ASSERT_TRUE(passUntil([this] { return sent() == 1; }));
  // Two taps at 40 make one order, but 40 after 20 makes a second one. It waits until the first is
  // known, which gives two requests and the grants 20, 40.
  for (int taps = 0; taps < 2; ++taps) order(40);
  pass(0.1);
  EXPECT_EQ(sent(), 1u) << "the first one isn't known yet";
  ASSERT_TRUE(passUntil([this] { return paid_.size() == 2; }));
  pass(0.5);
  EXPECT_EQ(paid_, (QList<qint64>{20, 40}));
  EXPECT_EQ(sent(), 2u);
}

TEST_F(OrderTest, ASearchThatHeNoLongerWaitsForExcludesTheNext) {
  const auto search = [this](const char* type) {
    placeOrder({.call = {path, {{"type", type}}},
                .ifLost = proofFromCredits(price),
                .onlyIf = proofFrom<Json>({"shop/get-shop"}, [](const Json&) { return true; }),
                .blocksTaps = true,
                .onGranted = {owner, [this](const Json&) { ++granted_; }},
                .onRefused = {owner, [this](const Order::Refusal& refusal) { refused_ << nameOf(refusal); }}});
  };
  disturb({.delay = 300});
  // Both go to the same path and block taps. The second is held back, and once the first is
  // granted it ends as "overtaken" without being sent.
  search("chest1");
  search("chest2");
  ASSERT_TRUE(passUntil([this] { return !refused_.isEmpty(); }));
  EXPECT_EQ(refused_, QStringList{"overtaken"});
  EXPECT_EQ(granted_, 1);
  EXPECT_EQ(sent(), 1u);

  // If the first is refused, nothing stands in the second one's way: it is sent and granted, which
  // brings granted_ from 1 to 2.
  server.fail(path, {.body = R"({"error": "not_available"})"});
  search("chest1");
  search("chest2");
  ASSERT_TRUE(passUntil([this] { return granted_ == 2; })) << "the first one came to nothing";
  EXPECT_EQ(refused_.last(), "not_available");
}

/// A paid camp hangs, and he trains for free meanwhile.
TEST_F(OrderTest, AnotherKindOfOfferIsNotExcluded) {
  disturb({.delay = 300});
  placeOrder({.call = {path, {{"type", "chest1"}}},
              .ifLost = proofFromCredits(price),
              .onlyIf = proofFrom<Json>({"shop/get-shop"}, [](const Json&) { return true; }),
              .blocksTaps = true,
              .onGranted = {owner, [this](const Json&) { ++granted_; }}});
  // Same path and also blocking, but a gift that is claimed rather than paid for. Neither order
  // shuts the other out.
  placeOrder({.call = {path, {{"type", "gift1"}}},
              .ifLost = Order::claimAgain(isInClub),
              .blocksTaps = true,
              .onGranted = {owner, [this](const Json&) { ++granted_; }}});
  EXPECT_TRUE(passUntil([this] { return granted_ == 2; }));
}

TEST_F(OrderTest, IsOverThoughItsScreenFails) {
  const auto search = [this](const char* type) {
    placeOrder({.call = {path, {{"type", type}}},
                .ifLost = proofFromCredits(price),
                .onlyIf = proofFrom<Json>({"shop/get-shop"}, [](const Json&) { return true; }),
                .blocksTaps = true,
                .onGranted = {owner, [](const Json&) { throw std::runtime_error("what is this?"); }},
                .onRefused = {owner, [this](const Order::Refusal& refusal) { refused_ << nameOf(refusal); }}});
  };
  disturb({.delay = 300});
  search("chest1");
  search("chest2");
  ASSERT_TRUE(isOver());
  EXPECT_EQ(refused_, QStringList{"overtaken"});
  // Leaves time for a repeat, which would show up as a second request.
  live(4);
  EXPECT_EQ(sent(), 1u) << "it was paid twice";
  takeLog();
}

TEST_F(OrderTest, WhoseAnswerComesBetweenTwoAccountsIsToldInTheEnd) {
  server.rework([](const Request& request, Answer answer) {
    // Keeps the answer back until he has left the account that ordered.
    if (request.path.endsWith(path)) answer.delay = 20'000;
    if (request.path.endsWith("club/get-manager-hub")) answer.delay = 30'000;  // which he is told on
    return answer;
  });
  buyAtItsPrice();
  ASSERT_TRUE(passUntil([this] { return sent() == 1; }));
  server.alter("public/connect", {{"data", {{"new_user", false}}}});
  // The list is built before the loop starts, so its second entry is the token of the account that
  // ordered and not the one taken over by the first login.
  for (const QString& account : {QString("somebody else"), QString(DataManager::ApiToken())}) {
    LoginManager::Instance().ConnectAs(account);
    ASSERT_TRUE(passUntil([&] { return DataManager::ApiToken() == account; }));
  }
  EXPECT_TRUE(isToldThatItHasWorked());
  EXPECT_EQ(sent(), 1u);
}

TEST_F(OrderTest, OfWhichNobodyHasHeardIsNotForgottenForOneThatWasNotSent) {
  disturb({.isCut = true});
  // The looks fail as well, so the first order ends as "no answer" although the server has carried
  // it out.
  server.fail("user/session-info", {.body = R"({"error": "try_later"})"}, 4);
  buyAtItsPrice();
  ASSERT_TRUE(isOver());
  // Refused as "changed" before it is sent. Its end must not wipe out the record of the first one,
  // which has the same call and figure.
  buyAtItsPrice(false);
  ASSERT_TRUE(passUntil([this] { return refused_.size() == 2; }));
  EXPECT_EQ(refused_, (QStringList{"no answer", "changed"}));
  endProgram();
  AppManager::Instance().GoToLoginPage();
  EXPECT_TRUE(isToldThatItHasWorked());
  takeLog();
}

/// The game hangs while he buys something else, and he closes it.
TEST_F(OrderTest, IsNotTakenForPaidAtTheNextStartWhenAnotherOneWas) {
  constexpr int cost = 10;
  server.change([](World& world) { world.clubOf(*world.user(DataManager::ApiToken())).tour.tickets = 0; });
  const OrderProof anyOffer = proofFrom<Json>({"user/session-info"}, [](const Json&) { return true; });
  // The chest hangs and is not carried out, yet its shown figure is the 10 credits that the
  // tickets are about to cost.
  server.fail(path, {.delay = 60'000, .isCut = true});
  placeOrder({.call = {path, {{"type", "chest1"}}}, .ifLost = declared, .onlyIf = anyOffer, .shownFigure = cost});
  ASSERT_TRUE(passUntil([this] { return sent() == 1; }));
  const qint64 before = credits();
  placeOrder({.call = {"world-tour/buy-tickets", {{"amount", "1"}}},
              .ifLost = declared,
              .onlyIf = anyOffer,
              .onGranted = {owner, [this](const Json&) { ++granted_; }}});
  ASSERT_TRUE(isOver());
  // The fall matches the chest's figure exactly, so the amount alone can't tell at the next start
  // which order was paid.
  ASSERT_EQ(credits(), before - cost);
  endProgram();
  AppManager::Instance().GoToLoginPage();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  const QString told = opened<StaffSpeech>()->mainLabel->text();
  EXPECT_TRUE(told.endsWith(text("Game/Orders/Not arrived while away").section(": ", 1))) << qPrintable(told);
  takeLog();
}

/// The game hangs while he buys the same again, and he closes it.
TEST_F(OrderTest, ThatWaitedForAnotherIsToldAtTheNextStart) {
  disturb({.delay = 60'000});
  // Shown figures of 45 and 50 make two orders of the same call. The first hangs, and the second
  // waits for it without being sent.
  for (const qint64 shown : {price, price + 5}) {
    placeOrder({.call = {path, {{"type", "chest1"}}}, .ifLost = declared, .shownFigure = shown});
  }
  ASSERT_TRUE(passUntil([this] { return sent() == 1; }));
  endProgram();
  // Takes the delay away, so that the next start gets its answers promptly.
  server.rework({});
  AppManager::Instance().GoToLoginPage();
  const QString unsent = text("Game/Orders/Not arrived while away").section(": ", 1);
  EXPECT_TRUE(passUntil([&] { return obey("see", *this, QDir()).contains(unsent); }))
      << qPrintable(obey("see", *this, QDir()));
  EXPECT_EQ(sent(), 1u);
  takeLog();
}

/// The game hangs while he buys two things at the same price, and he closes it. One of them has arrived.
TEST_F(OrderTest, IsNotProvenByCreditsThatAnotherOneMayHaveCost) {
  const qint64 before = credits();
  const auto buyOne = [](const char* chest) {
    placeOrder({.call = {path, {{"type", chest}}},
                .ifLost = declared,
                .onlyIf = proofFrom<Json>({"user/session-info"}, [](const Json&) { return true; }),
                .shownFigure = price});
  };
  // chest2 hangs without being carried out, whereas disturb() below lets chest1 through and holds
  // back its answer. One payment of 45 is left, and two open orders that it would fit.
  server.fail(path, {.delay = 60'000, .isCut = true});
  buyOne("chest2");
  ASSERT_TRUE(passUntil([this] { return sent() == 1; }));
  disturb({.delay = 60'000});
  buyOne("chest1");
  ASSERT_TRUE(passUntil([&] { return credits() == before - price; }));
  endProgram();
  AppManager::Instance().GoToLoginPage();
  // Waits until the stored list of untold orders is gone too; the first speech alone could appear
  // before the second message is there.
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() && !StoredOfClub<Json>("orders-untold").isThere(); }));
  QStringList told;
  for (SceneItem* message : Modal::Instance().Contents()) {
    // Casting to a reference throws if some other modal lies among the messages, so the test can't
    // pass over it.
    told << dynamic_cast<const StaffSpeech&>(*message).mainLabel->text();
  }
  const QString unclear = text("Game/Orders/Unclear while away").replace("[page]", text("Game/Shop/Shop"));
  EXPECT_EQ(told, (QStringList{unclear, unclear})) << "nobody can tell which of them was paid";
  takeLog();
}

}  // namespace
