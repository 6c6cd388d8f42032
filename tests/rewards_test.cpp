/*
 * Opens the windows for won chests, credits and players, and checks what they show, what they send
 * to the practice server and how they close. The fixture prepares balances and player cards; then
 * a window is opened, stepped time lets its show run, and taps lead through it. Credits are booked
 * before the show starts, so the tests compare the counter in the top bar with its earlier value.
 * A sale takes two taps on the same button, and the recorded requests tell whether it was really
 * sent.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "practice_server/world/Squads.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/StaffModal_ModalContent.h"

class RewardsTest : public HubTest {
 protected:
  /// The server has paid it out already.
  void grant(qint64 credits) {
    // Held before the balance changes, so that the counter keeps its old number while the show
    // runs and moves only when the show lets go of it.
    topBar().HoldCurrencies();
    DataManager::Instance().ZARVO += credits;
    topBar().UpdateCurrencies();
  }

  Json newPlayer() {
    // A world of its own, so that the server's is left alone; the card is Json and outlives it.
    World world{{}};
    const Club& club = world.clubs().back();
    return playerCard(world, club, club.squad[0]);
  }

  /// A player of the user's club.
  Json ownPlayer() {
    Json player;
    server.change([&](World& world) {
      const Club& own = world.clubOf(world.users().begin()->second);
      player = playerCard(world, own, own.squad.back());
    });
    return player;
  }

  /// Shows the player as won, and turns his card.
  Found<BonusPacks_ModalContent> win(const Json& player) {
    openModal(BonusPacksModal{Json::array({{{"player", player}}})});
    auto won = onTop<BonusPacks_ModalContent>();
    // Null when the window did not come up on top, so callers must check the result before they
    // use it.
    if (!won) return nullptr;
    pass(5);
    tap(*won->cardReveal->cardBackside);
    pass(2.5);
    return won;
  }
};

TEST_F(RewardsTest, OneChestOpensAndItsCreditsAreCountedAsTheyFlyIn) {
  const qint64 before = topBar().buttonZarvo->currentlyDisplayed();
  grant(25);
  openModal(RewardsModal{.data = Json::parse(R"({"data": {"rewards": [{"type": "wt-ticket"}, {"credits": 25}]}})"),
                         .chestAmount = 3,
                         .rarity = 5});
  auto reveal = onTop<Rewards_ModalContent>();
  ASSERT_TRUE(reveal);
  pass(3);
  EXPECT_EQ(topBar().buttonZarvo->currentlyDisplayed(), before);
  tap(*reveal->giftL);
  // The second tap comes while the first chest is being opened. It must open nothing more: the
  // right chest is gone afterwards.
  tap(*reveal->giftR);
  pass(5);
  EXPECT_FALSE(reveal->giftR->isActive());
  EXPECT_EQ(reveal->rewardLabel->text(), "+25");
  tap(*reveal->continueBtn);
  tap(*reveal->continueBtn);
  EXPECT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  EXPECT_EQ(topBar().buttonZarvo->currentlyDisplayed(), before + 25);
}

TEST_F(RewardsTest, AShowThatIsLeftHalfWayCostsNothing) {
  const qint64 before = topBar().buttonZarvo->currentlyDisplayed();
  grant(25);
  openModal(RewardsModal{.data = Json::parse(R"({"rewards": [{"credits": 25}]})")});
  pass(1);
  // One second is too short for the show to end, so closing the window must itself release the
  // held counter, or it would stay at the old number.
  Modal::Instance().Hide();
  pass(1);
  EXPECT_EQ(topBar().buttonZarvo->currentlyDisplayed(), before + 25);
}

TEST_F(RewardsTest, EachPlayerComesOutOfHisOwnPackHoweverQuicklyTheLastCardIsTurned) {
  openModal(RewardsModal{.data = {{"rewards", {{{"player", newPlayer()}}, {{"player", newPlayer()}}}}}});
  auto reveal = onTop<Rewards_ModalContent>();
  ASSERT_TRUE(reveal);
  const CardReveal& card = *reveal->cardReveal;
  for (int player = 0; player < 2; ++player) {
    // The same card object serves both players, so each round waits for its back to appear again,
    // and the holder must be empty by then.
    ASSERT_TRUE(passUntil([&] { return card.cardBackside->isActiveInScene(); }));
    EXPECT_TRUE(card.cardHolder->childItems().isEmpty()) << "he is seen before his pack has burst";
    tap(*card.cardBackside);
    pass(2);
    tap(*reveal->continueBtn);
    pass(0.5);
  }
  EXPECT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
}

TEST_F(RewardsTest, WhereNothingWasWonNothingStaysOpen) {
  bool hasClosed = false;
  // There is nothing to show, but whoever waits for the window to close must still be told.
  openModal(BonusPacksModal{}, {topBar(), [&] { hasClosed = true; }});
  pass(1);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  EXPECT_TRUE(hasClosed);
}

TEST_F(RewardsTest, APlayerWhoMayNotBeSoldStaysOnTheTable) {
  const auto won = win(newPlayer());
  ASSERT_TRUE(won);
  server.fail("player/sell-player", {.body = R"({"error": "squad_too_small"})"});
  tap(*won->buttonSellPlayer);
  pass(0.5);
  EXPECT_TRUE(server.requests("player/sell-player").empty()) << "a tap by mistake sells nobody";
  tap(*won->buttonSellPlayer);
  EXPECT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();
  pass(0.5);
  // Only the staff's message was hidden; the player's window is still there underneath, and its
  // other button still works.
  EXPECT_TRUE(Modal::Instance().IsVisible());
  tap(*won->proceedButton);
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Tactics; }));
}

TEST_F(RewardsTest, APlayerWhoWasSoldOnAnotherDeviceLeavesTheTable) {
  const auto won = win(ownPlayer());
  ASSERT_TRUE(won);
  server.fail("player/sell-player", {.body = R"({"error": "player_not_found"})"});
  tap(*won->buttonSellPlayer);
  pass(0.5);
  tap(*won->buttonSellPlayer);
  EXPECT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();
  // Once the message is closed, nothing is left to decide about him, so his window goes as well.
  EXPECT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
}

TEST_F(RewardsTest, APlayerWhoIsWorthLessByNowIsSoldForWhatTheButtonSays) {
  Json player = ownPlayer();
  const qint64 price = player["sell_price"];
  // The card promises twice what the server's world would pay: with a price of 1000, the button
  // says 2000.
  player["sell_price"] = 2 * price;
  const auto won = win(player);
  ASSERT_TRUE(won);
  const auto sell = [&] {
    tap(*won->buttonSellPlayer);
    pass(0.5);
    tap(*won->buttonSellPlayer);
  };
  sell();
  EXPECT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  // The lower price is noticed before anything is sold, so no request may have gone out yet.
  EXPECT_TRUE(server.requests("player/sell-player").empty());
  Modal::Instance().Hide();
  const Label& shown = *won->buttonSellPlayer->property("labelTextCurrency").value<Label*>();
  const QString lower = UtilityFunctions::CashToString(double(price), true);
  EXPECT_TRUE(passUntil([&] { return shown.text().contains(lower); })) << qPrintable(shown.text());
  pass(2.5);
  // The button names the lower price now, so the same two taps are an agreement to it and the
  // order is sent.
  sell();
  EXPECT_TRUE(passUntil([this] { return !server.requests("player/sell-player").empty(); }));
}
