/*
 * Plays through the shop, the bank and the codes of other games as a user would, by tapping and
 * letting time pass, and then compares the screen, the client's numbers and the requests at the
 * practice server. A purchase usually runs from a tile through the store and the server's
 * validation to the reward, and from there back to the shop. Content is loaded anew on that way,
 * so the helpers look things up at the moment of use and give null while nothing is ready. Several
 * tests cut answers or move the clock to see that nothing is paid twice or sold too late.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/PlayerPrefsHelper.h"
#include "app/ClubChange.h"
#include "app/OutsideServices.h"
#include "club/overview/ClubMain_Slide.h"
#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "platform/scene/childrenOf.h"
#include "players/PlayerCard.h"
#include "players/card/PlayerCardController3D.h"
#include "practice_server/world/World.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "services/offers/PracticeWall_ModalContent.h"
#include "services/store/ShopManager.h"
#include "shop/bank/CashInjection_ModalContent.h"
#include "shop/codes/CrossPromoCodes_Slide.h"
#include "shop/codes/CrossPromoTemplate.h"
#include "shop/codes/PromoCodeCellView.h"
#include "shop/counter/Shop_Modal.h"
#include "shop/offers/SalesOffers_ModalContent.h"
#include "shop/products/PlayerShopProductPrefab.h"
#include "shop/specials/SpecialShelf.h"
#include "training/camps/TrainingCamp_Slide.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"

class ShopTest : public HubTest {
 protected:
  using enum PlayerPrefsEvent;

  // The store is a singleton, so a cancellation from an earlier test is undone here. Products have
  // to be known before a test can ask for a price. With both gift events marked as complete the
  // tests meet a shop without the guided first visit; those that are about it mark them as
  // incomplete again before they open the shop.
  void SetUp() override {
    OutsideServices::Instance();
    Store::Instance().isCancelled = false;
    HubTest::SetUp();
    ASSERT_TRUE(passUntil([] { return ShopManager::Instance().ProductExists("credits_100"); }));
    for (const auto event : {SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED, SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT}) {
      PlayerPrefsHelper::MarkAsComplete(event);
    }
  }

  // Null while a section is still loading or the modal is hidden, even if the content already
  // exists. Waiting for it therefore means waiting for something that can be tapped.
  static Found<Shop_Modal> shop() {
    auto shown = onTop<Shop_Modal>();
    return shown && Modal::Instance().IsVisible() && shown->CurrentSection() ? shown : nullptr;
  }
  bool opens(ShopSection::SectionType section) {
    openModal(ShopModal{section});
    return comesUp();
  }
  bool comesUp() {
    const bool isThere = passUntil([] { return shop() != nullptr; });
    pass(0.5);
    return isThere;
  }
  // Needs a shop that is up. The special shelf yields an empty list here, which the tests use to
  // tell it from the sections with products.
  template <class Tile = ShopProductPrefab>
  static QList<Tile*> tiles() {
    return shop()->CurrentSection()->findChildren<Tile*>();
  }
  // May only be called while the special section is open, since the cast gives null for another
  // one. That is why tests check tiles().isEmpty() in front of it.
  static Found<SpecialShopProductPrefab> special(const char* key) {
    return qobject_cast<SpecialShelf*>(shop()->CurrentSection())->TileOf(key);
  }
  // Tiles are recognised by the price on their button, not by the product itself. With two equal
  // prices in a section the first tile would win; null means that the price isn't shown there.
  static Found<MainButton> buttonOf(const char* sku) {
    const QString price = ShopManager::Instance().GetLocalizedPriceString(sku);
    for (const ShopProductPrefab* tile : tiles()) {
      if (tile->button->labelText->text() == price) return tile->button;
    }
    return nullptr;
  }
  static Found<Rewards_ModalContent> reward() { return onTop<Rewards_ModalContent>(); }
  /// Looks at everything that was won.
  bool enjoysRewards() {
    // The condition does the work: each look taps at most one thing and answers false, so that the
    // next look sees what came of it. It ends when no reward is on top and the shop is up. Callers
    // wait for reward() first, because before it appears the shop may still be there and this
    // would succeed at once.
    return passUntil([this] {
      const Rewards_ModalContent* shown = reward();
      if (!shown) return shop() != nullptr;
      // The button has to have grown to full size; until then the card or the gift may be what
      // waits for a tap.
      if (shown->continueBtn->localScale().x() == 1) {
        tap(*shown->continueBtn);
      } else if (shown->cardReveal->cardBackside->isActiveInScene()) {
        tap(*shown->cardReveal->cardBackside);
      } else if (shown->giftM->isInteractable) {
        tap(*shown->giftM);
      }
      return false;
    });
  }
  // Needs an active card, so conditions ask PlayerCard3DIsActive() before it.
  static MainButton* buyButton() { return PlayerCard::ActivePlayerCard()->skills->deal->button; }  // of a player
  // Changes the account on the server only. credits() reads the client's copy, which follows when
  // an answer brings the new number.
  void setCredits(int credits) {
    server.change([=](World& world) { world.user(DataManager::ApiToken())->credits = credits; });
  }
  static qint64 credits() { return DataManager::Instance().ZARVO; }
};

TEST_F(ShopTest, EverySectionSaysWhatOneGetsAndWhatTheStoreAsksForIt) {
  ASSERT_TRUE(opens(ShopSection::FIRST));
  ASSERT_EQ(shop()->ShopTabs().size(), 8u);
  for (ShopTab* tab : shop()->ShopTabs()) {
    if (!tab->isExpanded()) tap(*tab);
    pass(0.6);
    ASSERT_TRUE(tab->isExpanded());
    // The last tab is the special shelf, which has no product tiles; its gift is checked after the
    // loop.
    if (tab == shop()->ShopTabs().back()) break;
    ASSERT_FALSE(tiles().isEmpty());
    for (const ShopProductPrefab* tile : tiles()) {
      const QString price = tile->button->labelText->text();
      if (tile->button->IsInteractable()) EXPECT_TRUE(price.startsWith("€")) << price.toStdString();
      if (!tile->button->IsInteractable()) EXPECT_FALSE(tile->property("whyNot").toString().isEmpty());
      if (!qobject_cast<const PlayerShopProductPrefab*>(tile))
        EXPECT_FALSE(tile->property("contents").toList().isEmpty());
    }
  }
  EXPECT_TRUE(special("gift1")->button->IsInteractable());
}

// The server names a single tab, yet all eight sections stay within reach. From credits, the third
// one, two taps to the left lead to the first; seven to the right then lead to the eighth. Each
// arrow is tapped until it disappears, and the old section has to be deleted each time.
TEST_F(ShopTest, ArrowsLeadToSectionsThatHaveNoSign) {
  server.alter("shop/get-shop", {{"data", {{"tabs", Json::array({"credits"})}}}});
  ASSERT_TRUE(opens(ShopSection::CREDITS));
  int passed = 0;
  for (MainButton* arrow : {shop()->swipeArrowLeft, shop()->swipeArrowRight}) {
    for (; arrow->isActiveInScene(); ++passed) {
      const QPointer<SceneItem> before = shop()->CurrentSection();
      tap(*arrow);
      pass(0.6);
      ASSERT_FALSE(before);
    }
  }
  EXPECT_EQ(passed, 2 + 7) << "to the first one, then to the last";
}

TEST_F(ShopTest, CreditsArriveAtOnceAndTheShopIsThereAgain) {
  const qint64 before = credits();
  ASSERT_TRUE(opens(ShopSection::CREDITS));
  MainButton* buy = buttonOf("credits_500");
  ASSERT_TRUE(buy);
  // The place is noted before the first tap, so the second one lands there whatever has become of
  // the button. One validation and 500 credits, not 1000, show that it bought nothing more.
  const QPointF price = buy->worldPosition();
  tap(price);
  tap(price);
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  EXPECT_EQ(credits(), before + 500);
  ASSERT_TRUE(enjoysRewards());
  ASSERT_TRUE(comesUp());
  EXPECT_TRUE(buttonOf("credits_500")) << "the same section";
  EXPECT_EQ(server.requests("shop/validate-payment").size(), 1u);
  tap(*shop()->closeButton);
  pass(1);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  EXPECT_TRUE(hub());
}

TEST_F(ShopTest, WhatWasBoughtIsOnThePageBelow) {
  // The page stays open below the shop and is read through the same pointer afterwards, so it has
  // to take in the purchase without being opened again.
  const auto camps = open<TrainingCamp_Slide>(PageState::Page_Training_Camp);
  ASSERT_TRUE(opens(ShopSection::CREDITS));
  ShopManager::Instance().BuyProductID("kickoff_pack");
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  ASSERT_TRUE(enjoysRewards());
  pass(0.5);
  tap(*shop()->closeButton);
  live(3);
  EXPECT_TRUE(camps->campMiddle->buttonTrainFree->isActiveInScene());
  EXPECT_FALSE(camps->campRight->isActiveInScene()) << "he still reads a price";
}

TEST_F(ShopTest, WhoChangesHisMindAtTheStoreMayBuyLater) {
  ASSERT_TRUE(opens(ShopSection::CREDITS));
  Store::Instance().isCancelled = true;
  MainButton* buy = buttonOf("credits_100");
  ASSERT_TRUE(buy);
  tap(*buy);
  // The button has to become free again after the cancellation, as the same one is used for the
  // second attempt.
  EXPECT_TRUE(passUntil([&] { return !buy->isBusy(); }));
  Store::Instance().isCancelled = false;
  pass(0.5);
  tap(*buy);
  EXPECT_TRUE(passUntil([] { return reward() != nullptr; }));
}

TEST_F(ShopTest, AnOfferThatHasEndedIsNotSold) {
  const Json offer{{"sku", "credits_500"},
                   {"can_buy", true},
                   {"offer_expires_in", 100},
                   {"value", {{{"type", "credits"}, {"amount", 9000}}}}};
  server.alter("shop/get-shop", {{"data", {{"sections", {{{"section", "credits"}, {"products", {offer}}}}}}}});
  // The offer lasts 100 seconds from a wall time that the test sets itself. Moving it by 101 puts
  // the tap one second past the end, without any real waiting. By then the server no longer lists
  // the product, so the tile goes away with the reload.
  gameClock().setWallTime(QDateTime::currentDateTimeUtc());
  ASSERT_TRUE(opens(ShopSection::CREDITS));
  const QPointer<ShopProductPrefab> tile = tiles().front();
  server.alter("shop/get-shop", {{"data", {{"sections", {{{"section", "credits"}, {"products", Json::array()}}}}}}});
  gameClock().setWallTime(gameClock().utcNow().addSecs(101));
  tap(*tile->button);
  EXPECT_TRUE(passUntil([&] { return !tile; }));
  pass(1);
  EXPECT_FALSE(ShopManager::Instance().IsPurchaseInProgress());
  EXPECT_TRUE(server.requests("shop/validate-payment").empty());
  gameClock().setWallTime({});
}

// Opened for credits, the shop can be left at any time, even after loading again. Opened without a
// section, it leads to the gift and can't be closed until that is claimed. The events have to be
// reset before the shop opens for either to be seen.
TEST_F(ShopTest, TheFirstVisitIsAboutTheGift) {
  for (const auto event : {SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED, SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT}) {
    PlayerPrefsHelper::MarkAsIncomplete(event);
  }
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::SHOP_REWARD_EVENT);
  ASSERT_TRUE(opens(ShopSection::CREDITS));
  EXPECT_TRUE(shop()->closeButton->IsInteractable()) << "he came because he lacks credits";
  tap(*shop()->ShopTabs().front());
  pass(0.6);
  const QPointer<SceneItem> pack = shop()->CurrentSection();
  Shop_Modal::LoadAgain();  // as after a purchase
  ASSERT_TRUE(passUntil([&] { return !pack; }));
  EXPECT_TRUE(shop()->closeButton->IsInteractable()) << "he has looked at something else, too";
  EXPECT_TRUE(shop()->ShopTabs().front()->isExpanded());
  Modal::Instance().Hide();
  pass(1);
  ASSERT_TRUE(opens(ShopSection::NONE));
  SpecialShopProductPrefab* gift = special("gift1");
  ASSERT_TRUE(gift);
  EXPECT_FALSE(shop()->closeButton->IsInteractable());
  // This tap must lead nowhere: the gift was looked up before it and is tapped right after it, on
  // the same shelf.
  tap(*shop()->ShopTabs().front());
  pass(0.5);
  tap(*gift->button);
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  ASSERT_TRUE(enjoysRewards());
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); })) << "what credits are good for";
  Modal::Instance().Hide();
  ASSERT_TRUE(comesUp());
  EXPECT_TRUE(shop()->closeButton->IsInteractable());
  EXPECT_TRUE(shop()->ShopTabs().front()->isExpanded()) << "the starter pack";
  EXPECT_TRUE(isDone(TutorialEvent::SHOP_REWARD_EVENT)) << "without it the tutorial never ends";
}

TEST_F(ShopTest, MayLoadAgainWhileTheHandIsOnItsWayToTheFirstGift) {
  PlayerPrefsHelper::MarkAsIncomplete(SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED);
  // Doesn't use opens(), which lets another half second pass after the shop is up; the hand might
  // have arrived by then.
  openModal(ShopModal{ShopSection::SPECIAL});
  ASSERT_TRUE(passUntil([] { return shop() != nullptr; }));
  const SceneItem* first = shop()->CurrentSection();
  Shop_Modal::LoadAgain();  // as after an earlier purchase that is granted now
  const auto hasLoadedAgain = [first] { return shop() && shop()->CurrentSection() != first; };
  constexpr double moment = 0.001;  // however long the answer takes, the hand is still on its way
  // Steps of a thousandth, a tenth of a second at most in all, let the answer in while the
  // animation hardly moves. The old section is only compared by address, never used.
  for (int i = 0; i < 100 && !hasLoadedAgain(); ++i) live(moment, moment);
  ASSERT_TRUE(hasLoadedAgain());
  live(1);
  EXPECT_TRUE(shop()) << "the gift that the hand was on its way to is gone";
}

TEST_F(ShopTest, AFirstGiftThatNobodyHeardOfHoldsNothingUp) {
  for (const auto event : {SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED, SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT}) {
    PlayerPrefsHelper::MarkAsIncomplete(event);
  }
  ASSERT_TRUE(opens(ShopSection::SPECIAL));
  EXPECT_FALSE(special("chest1")->button->IsInteractable());
  // Cuts the first answer to the claim and lets later ones through. The counter sits behind the
  // path check, so other requests don't use it up. The gift must count as claimed nevertheless,
  // which opens the chest.
  server.rework([lost = 0](const Request& request, Answer answer) mutable {
    answer.isCut = request.path.endsWith("claim-timed-offer") && lost++ == 0;
    return answer;
  });
  tap(*special("gift1")->button);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); })) << "he hears that he has it";
  Modal::Instance().Hide();
  EXPECT_TRUE(passUntil([] { return shop() && !special("gift1")->button->IsInteractable(); }));
  EXPECT_TRUE(special("chest1")->button->IsInteractable());
}

TEST_F(ShopTest, TheQuestionBelowAChestFollowsWhatIsSpentElsewhere) {
  ASSERT_TRUE(opens(ShopSection::SPECIAL));
  tap(*special("chest2")->button);
  pass(0.5);
  const auto* shelf = qobject_cast<SpecialShelf*>(shop()->CurrentSection());
  // Labels group their digits, so "1,000" has to lose its comma before it is a number. The price
  // is what lies between the two labels: 5,000 now and 4,700 then would make 300.
  const auto creditsOn = [](const Label& label) { return label.text().remove(',').toLongLong(); };
  const qint64 price = creditsOn(*shelf->creditsNow) - creditsOn(*shelf->creditsThen);
  setCredits(1000);
  // The server's new number reaches the client with this answer. The shelf must follow in place,
  // since its labels are read through the same pointer.
  APICallManager::Instance().Ask({"user/session-info"});
  EXPECT_TRUE(passUntil([&] { return creditsOn(*shelf->creditsNow) == 1000; }));
  EXPECT_EQ(creditsOn(*shelf->creditsThen), 1000 - price);
}

TEST_F(ShopTest, AFirstVisitAfterTheFirstWeekIsFree) {
  for (const auto event : {SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED, SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT}) {
    PlayerPrefsHelper::MarkAsIncomplete(event);
  }
  // Eight days back is one day past the first week. It has to be set before the shop opens, and it
  // outweighs the two gift events, which are still incomplete.
  DataManager::Instance().CREATED_DATE = gameClock().unixTime() - 8 * 24 * 3600;
  ASSERT_TRUE(opens(ShopSection::SPECIAL));
  EXPECT_TRUE(special("chest1")->button->IsInteractable());
  EXPECT_TRUE(shop()->closeButton->IsInteractable());
}

TEST_F(ShopTest, AChestTellsItsPriceBeforeItIsPaid) {
  ASSERT_TRUE(opens(ShopSection::SPECIAL));
  const qint64 before = credits();
  // Looks the chest and the shelf up on each call, because the shop has been loaded again between
  // the first purchase and the second.
  const auto buy = [this] {
    tap(*special("chest2")->button);
    pass(0.5);
    const auto* shelf = qobject_cast<SpecialShelf*>(shop()->CurrentSection());
    tap(*shelf->buttonConfirmAccept);
    pass(1);
    tap(*shelf->buttonConfirmAccept);  // so much needs a second tap
  };
  buy();
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  EXPECT_LT(credits(), before);
  ASSERT_TRUE(enjoysRewards() && comesUp());
  // Nothing here tells the client about the new number, so the question still comes up and the
  // order is made. The refusal teaches it, which is why the last tap below leads straight to the
  // speech.
  setCredits(10);
  // What is left is not enough for another one: the way leads to more credits, and the chests are a tab away.
  buy();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();
  ASSERT_TRUE(passUntil([] { return shop() && !tiles().isEmpty(); }));
  EXPECT_TRUE(buttonOf("credits_100"));
  pass(0.5);
  EXPECT_EQ(Modal::Instance().Contents().size(), 1u) << "there is one shop";
  tap(*shop()->ShopTabs().back());
  ASSERT_TRUE(tiles().isEmpty() && special("chest2"));
  // Now that it is known, nobody is asked whether he wants to pay it.
  pass(1);
  tap(*special("chest2")->button);
  EXPECT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
}

TEST_F(ShopTest, AFilmIsRewardedAndTheShopIsThereAgainWithTheNextOne) {
  pass(31);  // the hub has asked for an offer, too
  ASSERT_TRUE(opens(ShopSection::SPECIAL));
  ASSERT_TRUE(passUntil([] { return special("videos")->button->IsInteractable(); }));
  const qint64 before = credits();
  tap(*special("videos")->button);
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  EXPECT_EQ(credits(), before + 5);
  ASSERT_TRUE(enjoysRewards() && comesUp());
  EXPECT_TRUE(tiles().isEmpty() && special("videos")) << "the same section";
  pass(31);  // offers don't follow each other directly
  EXPECT_TRUE(passUntil([] { return special("videos")->button->IsInteractable(); }));
}

TEST_F(ShopTest, ATaskThatWasDoneIsNotOfferedAgainWhileItsRewardIsOnItsWay) {
  const auto openWall = [this] {
    if (!passUntil([] { return special("offerwall")->button->IsInteractable(); })) return false;
    tap(*special("offerwall")->button);
    pass(1);
    return onTop<PracticeWall_ModalContent>() != nullptr;
  };
  // Counts active buttons only: a task that was done may keep its place in the list, but no longer
  // counts as offered.
  const auto offered = [] {
    const auto buttons = childrenOf<MainButton>(*onTop<PracticeWall_ModalContent>()->tasks);
    return std::ranges::count_if(buttons, [](const MainButton* button) { return button->isActive(); });
  };
  ASSERT_TRUE(opens(ShopSection::SPECIAL));
  ASSERT_TRUE(openWall());
  const auto before = offered();
  // The claim is cut, so the task's reward is still pending when the wall opens again. The task
  // must be missing there all the same.
  server.fail("delta-dna/claim-engagement", {.isCut = true});
  tap(*childrenOf<MainButton>(*onTop<PracticeWall_ModalContent>()->tasks)[0]);
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  // The order matters: the wall can only be opened from the shop, and the shop is back only after
  // the rewards.
  ASSERT_TRUE(enjoysRewards() && comesUp() && openWall());
  EXPECT_EQ(offered(), before - 1) << "he would do it for nothing";
  takeLog();
}

TEST_F(ShopTest, APlayerIsSeenBeforeHeIsBought) {
  ASSERT_TRUE(opens(ShopSection::PLAYERS));
  tap(*tiles().back()->button);
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive(); }));
  PlayerCardController3D& card = *PlayerCard::ActivePlayerCard();
  EXPECT_TRUE(passUntil([&] { return card.Status() == PlayerCardController3D::CardStatus::PURCHASEABLE_SHOP; }));
  ASSERT_TRUE(passUntil([&] { return card.skills->deal->button->isActiveInScene(); })) << "it turns by itself";
  pass(1);
  // Noted before the purchase, because the card goes away with it. The squad on the server must
  // then hold this id once, neither missing nor doubled.
  const qint64 bought = card.ShownPlayer().id;
  tap(*card.skills->deal->button);
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Tactics; }));
  server.change([&](World& world) {
    const auto& squad = world.clubOf(*world.user(DataManager::ApiToken())).squad;
    EXPECT_EQ(std::ranges::count(squad, bought, &Player::id), 1);
  });
}

/// The user needs credits for the new club, and looks around in the shop.
TEST_F(ShopTest, APlayerWhoIsBoughtOnTheWayToAnotherClubLeadsNobodyBack) {
  // Elsewhere a bought player leads to the tactics page. Here the purchase must leave the page
  // alone, and a second passes before the check so that a late change of page would show.
  PageManager::Instance().ShowPage(PageState::Page_ClubCreate, CreateClubPage{.cameFrom = PageState::Page_Settings});
  live(1);
  ASSERT_TRUE(opens(ShopSection::PLAYERS));
  tap(*tiles().back()->button);
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive() && buyButton()->isActiveInScene(); }));
  pass(1);
  tap(*buyButton());
  EXPECT_TRUE(passUntil([] { return !PlayerCard::PlayerCard3DIsActive(); }));
  live(1);
  EXPECT_EQ(server.requests("shop/validate-payment").size(), 1u);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_ClubCreate);
}

TEST_F(ShopTest, APlayerWhoHasSignedIsNotOfferedAgainWhenTheAnswerIsLost) {
  // The exchange gives true for the first validation and false from then on, so just that answer
  // is lost. The client has to ask again by itself: two requests, one purchase, and the way to the
  // tactics page as usual.
  server.rework([isFirst = true](const Request& request, Answer answer) mutable {
    answer.isCut = request.path.endsWith("shop/validate-payment") && std::exchange(isFirst, false);
    return answer;
  });
  ASSERT_TRUE(opens(ShopSection::PLAYERS));
  tap(*tiles().back()->button);
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive() && buyButton()->isActiveInScene(); }));
  pass(1);
  tap(*buyButton());
  EXPECT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Tactics; }));
  EXPECT_EQ(server.requests("shop/validate-payment").size(), 2u);
  server.rework({});
}

TEST_F(ShopTest, APlayerWhoArrivesWhenHisCardHasGoneIsShownLikeAReward) {
  // Bought without a tile or a card, so there is no card that could show the player, and the
  // reward content has to do it.
  ShopManager::Instance().BuyProductID("player_idol");
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  EXPECT_TRUE(passUntil([] { return reward()->cardReveal->cardBackside->isActiveInScene(); }));
}

TEST_F(ShopTest, APlayerIsNotSoldWhenHisOfferEndsOverHisCard) {
  // Rewrites each answer about the shop, so that players run out after 100 seconds even if it is
  // loaded again; other sections stay as they are. With the clock 101 seconds on, the tap on the
  // open card comes one second too late and must neither pay nor leave the purchase in progress.
  server.rework([](const Request& request, Answer answer) {
    if (!request.path.endsWith("shop/get-shop")) return answer;
    Json reply = Json::parse(answer.body.begin(), answer.body.end());
    for (Json& section : reply["data"]["sections"]) {
      if (section["section"] != "players") continue;
      for (Json& product : section["products"]) product["offer_expires_in"] = 100;
    }
    answer.body = QByteArray::fromStdString(reply.dump());
    return answer;
  });
  gameClock().setWallTime(QDateTime::currentDateTimeUtc());
  ASSERT_TRUE(opens(ShopSection::PLAYERS));
  tap(*tiles().back()->button);
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive() && buyButton()->isActiveInScene(); }));
  pass(1);
  gameClock().setWallTime(gameClock().utcNow().addSecs(101));
  tap(*buyButton());
  pass(1);
  EXPECT_FALSE(PlayerCard::PlayerCard3DIsActive());
  EXPECT_TRUE(Modal::Instance().IsVisible()) << "he is told";
  EXPECT_FALSE(ShopManager::Instance().IsPurchaseInProgress());
  EXPECT_TRUE(server.requests("shop/validate-payment").empty());
}

TEST_F(ShopTest, ThePackOfDailyCreditsSaysForHowLongItPays) {
  ASSERT_TRUE(opens(ShopSection::LOYALTY));
  EXPECT_EQ(tiles().front()->property("days"), "for 30 days");
}

// --- The bank ---

class BankTest : public ShopTest {
 protected:
  // As with shop(), null until it is visible and its data has arrived.
  static Found<CashInjection_ModalContent> bank() {
    auto shown = onTop<CashInjection_ModalContent>();
    return shown && Modal::Instance().IsVisible() && shown->waiting->stage() == Waiting::Stage::Done ? shown : nullptr;
  }
  // Hides the method of the same name in ShopTest. Tests of the bank that wait for the shop have
  // to write ShopTest::comesUp(), while opens() still uses the shop's own.
  bool comesUp() {
    return passUntil([] { return bank() != nullptr; });
  }
};

TEST_F(BankTest, HelpsForNothingThenForCreditsThenNotAtAll) {
  const qint64 before = DataManager::Instance().CASH;
  setCredits(1000);
  openModal(CashInjectionModal{});
  ASSERT_TRUE(comesUp());
  for (int times = 1; times <= 5; ++times) {
    ASSERT_TRUE(comesUp());
    MainButton* button = times == 1 ? bank()->buttonFreeInjection : bank()->buttonZarvoInjection;
    ASSERT_TRUE(passUntil([&] { return button->isActiveInScene() && button->IsInteractable(); })) << times;
    pass(0.5);
    tap(*button);
    // The sum of all help so far, not of this round: 100,000 after the first, 1,100,000 after the
    // second, 4,100,000 after the fifth. The four paid rounds cost 20, 40, 60 and 80 credits, so
    // 800 of the 1000 are left.
    const qint64 brought = 100'000 + (times - 1) * 1'000'000;
    ASSERT_TRUE(passUntil([&] { return DataManager::Instance().CASH == before + brought; })) << times;
    pass(1.5);
  }
  EXPECT_TRUE(passUntil([] { return bank() && bank()->countdownTimerLabel->isActiveInScene(); }));
  EXPECT_FALSE(bank()->buttonZarvoInjection->isActiveInScene());
  EXPECT_EQ(DataManager::Instance().ZARVO, 1000 - 20 - 40 - 60 - 80);
}

TEST_F(BankTest, WhatItGivesIsOnThePageBelow) {
  // Keeps a reference to the label on the page below, so the page must update it in place and not
  // be built anew.
  const Label& finances = *open<ClubMain_Slide>(PageState::Page_Club)->financeLabel;
  Modal::Instance().Reset();
  openModal(CashInjectionModal{});
  ASSERT_TRUE(comesUp());
  pass(0.5);
  tap(*bank()->buttonFreeInjection);
  live(3);
  Modal::Instance().Hide();
  live(3);
  EXPECT_EQ(finances.text(), UtilityFunctions::CashToString(double(DataManager::Instance().CASH), true));
}

TEST_F(BankTest, AnOrderThatNeverArrivedIsNotPaidByMidnight) {
  constexpr auto call = "club/buy-cash";
  const qint64 credits = DataManager::Instance().ZARVO;
  // With one help already used today the bank asks for credits. After the cut order the day
  // changes, so that a repeated order would meet other terms than the user agreed to. He has to
  // hear that it didn't arrive, and his credits stay untouched.
  server.change([](World& world) {
    User& user = *world.user(DataManager::ApiToken());
    user.bank = {.day = world.day(), .helped = 1};
  });
  openModal(CashInjectionModal{});
  ASSERT_TRUE(comesUp());
  pass(0.5);
  server.fail(call, {.isCut = true});
  tap(*bank()->buttonZarvoInjection);
  ASSERT_TRUE(passUntil([this] { return !server.requests(call).empty(); }));
  server.change([](World& world) { world.skipDays(1); });
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Orders/Not arrived"));
  EXPECT_EQ(DataManager::Instance().ZARVO, credits);
  takeLog();
}

TEST_F(BankTest, WhoLacksCreditsFindsThemAndComesBack) {
  // The refusal is forced, whatever the account holds. It starts a chain in which each step needs
  // the one before: speech, shop with credits, purchase, reward, and the bank again once the shop
  // is closed.
  server.alter("club/get-cash-buy", {{"data", {{"cost", 60}}}});
  server.fail("club/buy-cash", {.body = R"({"error": "not_enough_credits"})"});
  openModal(CashInjectionModal{});
  ASSERT_TRUE(comesUp());
  pass(0.5);
  tap(*bank()->buttonZarvoInjection);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();  // she has said what is missing
  ASSERT_TRUE(ShopTest::comesUp());
  ASSERT_TRUE(buttonOf("credits_100")) << "the credits";
  tap(*buttonOf("credits_100"));
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  ASSERT_TRUE(enjoysRewards() && ShopTest::comesUp());
  tap(*shop()->closeButton);
  EXPECT_TRUE(comesUp());
}

TEST_F(BankTest, ASaleLeadsToWhereItIs) {
  openModal(SalesOffersModal{.type = "a free pony", .expiresIn = 60});
  pass(0.5);
  EXPECT_FALSE(Modal::Instance().IsVisible()) << "nobody could say what it is";
  openModal(SalesOffersModal{.type = "cash_extra", .expiresIn = 60});
  pass(0.5);
  auto sale = onTop<SalesOffers_ModalContent>();
  ASSERT_TRUE(sale && Modal::Instance().IsVisible());
  tap(*sale->thanksButton);
  EXPECT_TRUE(comesUp());
  // The offer lies over the bank and lasts two seconds. As bank() only finds what is on top, it
  // succeeds again when the offer has left by itself.
  openModal(SalesOffersModal{.type = "training_price", .expiresIn = 2});
  EXPECT_TRUE(opened<SalesOffers_ModalContent>());
  EXPECT_TRUE(passUntil([] { return bank() != nullptr; })) << "it is over";
}

// --- The codes of other games ---

TEST_F(ShopTest, ACodeOfAnotherGameBringsCreditsOnce) {
  const auto slide = [] { return shown<CrossPromoCodes_Slide>(); };
  // Null until the list has loaded. The cell is looked up on each use, so the test doesn't depend
  // on the list keeping it.
  const auto game = [&]() -> CrossPromoTemplate* {
    const bool isThere = slide() && slide()->waiting->stage() == Waiting::Stage::Done;
    return isThere ? qobject_cast<CrossPromoTemplate*>(slide()->games->CellViewAt(0)) : nullptr;
  };
  ASSERT_TRUE(opens(ShopSection::SPECIAL));
  tap(*special("crosspromo")->button);
  ASSERT_TRUE(passUntil([&] { return game() != nullptr; }));
  pass(1);
  const qint64 before = credits();
  EXPECT_FALSE(game()->claimBtn->IsInteractable());
  game()->inputField->setText("ZARVO-1999");
  tap(*game()->claimBtn);
  ASSERT_TRUE(passUntil([&] { return game()->property("isWrong").toBool(); }));
  EXPECT_EQ(credits(), before);
  // Spaces around the code and small letters must not matter.
  game()->inputField->setText(" zarvo-2025 ");
  pass(0.5);
  tap(*game()->claimBtn);
  ASSERT_TRUE(passUntil([] { return reward() != nullptr; }));
  EXPECT_EQ(credits(), before + 25);
  // enjoysRewards() doesn't fit here, as it ends with the shop on the screen. This way ends on the
  // page of codes, with no modal left and the game marked as claimed.
  ASSERT_TRUE(passUntil(
      [this, &game] {
        if (reward() && reward()->continueBtn->localScale().x() == 1) tap(*reward()->continueBtn);
        return !Modal::Instance().IsVisible() && game() && game()->property("isClaimed").toBool();
      },
      20));

  auto* code = qobject_cast<PromoCodeCellView*>(slide()->codes->CellViewAt(0));
  ASSERT_TRUE(code);
  pass(1);
  tap(*code->rewardCodeButton);
  EXPECT_TRUE(passUntil([&] { return !code->property("code").toString().isEmpty(); }));
}
