#include "AtTheHub.h"
#include "account/DataManager.h"
#include "practice_server/world/World.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/widgets/Order.h"

namespace {

/// What the line may do to the answer of an order that was carried out.
class OrderTest : public HubTest {
 protected:
  static constexpr auto path = "shop/claim-timed-offer";

  /// The next answer is lost on its way, or so late.
  void disturb(const Answer& how, int times = 1) {
    auto left = std::make_shared<int>(times);
    server.rework([=](const Request& request, Answer answer) {
      if (!request.path.endsWith(path) || (*left)-- <= 0) return answer;
      answer.isCut = how.isCut;
      answer.delay = how.delay;
      if (how.status != 200) answer = how;
      return answer;
    });
  }

  void buy(const char* chest, OrderProof ifLost) {
    placeOrder({.call = {path, {{"type", chest}}},
                .ifLost = std::move(ifLost),
                .button = hub()->panel->findChild<MainButton*>(),
                .brings = [this](const Json&) { ++revealed_; },
                .onGranted = {owner, [this](const Json&) { ++granted_; }},
                .onRefused = {owner, [this](const Order::Refusal& refusal) { refused_ << refusal.error; }}});
  }
  bool isOver() {
    return passUntil([this] { return granted_ + refused_.size() > 0; }, 10);
  }
  std::size_t sent() const { return server.requests(path).size(); }
  qint64 credits() {
    qint64 left = 0;
    server.change([&](World& world) { left = (*world.user(DataManager::ApiToken()))["credits"]; });
    return left;
  }

  int revealed_ = 0, granted_ = 0;
  QStringList refused_;
};

TEST_F(OrderTest, IsSentOnceHoweverOftenItIsTapped) {
  disturb({.delay = 300});
  for (int taps = 0; taps < 3; ++taps) buy("chest1", lookAtCredits());
  ASSERT_TRUE(isOver());
  pass(0.5);
  EXPECT_EQ(sent(), 1u);
  EXPECT_EQ(revealed_, 1);
  EXPECT_EQ(granted_, 1);
}

TEST_F(OrderTest, IsPaidOnceThoughItsAnswerIsLost) {
  const qint64 before = credits();
  disturb({.isCut = true});
  buy("chest1", lookAtCredits());
  ASSERT_TRUE(isOver());
  EXPECT_EQ(sent(), 1u);
  EXPECT_EQ(credits(), before - 45);
  EXPECT_EQ(granted_, 1);
  ASSERT_TRUE(Modal::Instance().Find<StaffSpeech>());
  live(1);
  Modal::Instance().Hide();
  EXPECT_TRUE(passUntil([] { return Modal::Instance().Find<Rewards_ModalContent>(); })) << "the money shows what came";
  takeLog();
}

TEST_F(OrderTest, WaitsForTheEndOfATunnel) {
  qputenv("ZYK_PROBE_URL", "http://127.0.0.1:9");  // nothing answers there
  constexpr int longTunnel = 30;                   // calls
  disturb({.isCut = true}, longTunnel);
  buy("gift1", Order::claimAgain);
  ASSERT_TRUE(passUntil([this] { return sent() > longTunnel; }, 30));
  ASSERT_TRUE(isOver());
  EXPECT_EQ(granted_, 1);
  EXPECT_TRUE(refused_.isEmpty()) << "it has worked";
  qunsetenv("ZYK_PROBE_URL");
  takeLog();
}

}  // namespace
