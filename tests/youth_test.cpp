/*
 * Plays the youth page as a user would: a test prepares the server's world, opens the page, taps a
 * search, lets the cards turn and compares credits, squad and goodwill. Where a test needs them,
 * the helpers run in that order: knowTheAcademy before open, open before search, and search before
 * card, which reads what the search has laid out. The page gives way to a new one once the user
 * continues after a search, so tests hold the old slide in a QPointer and wait with waitForNew
 * until it is gone.
 */
#include "AtTheHub.h"
#include "academy/Youth_Slide.h"
#include "academy/search/YouthSearch_ModalContent.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "account/Unlocked.h"
#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "players/PlayerDeals.h"
#include "practice_server/world/World.h"
#include "shop/counter/Shop_Modal.h"
#include "squad/Squad_Slide.h"
#include "squad/TooManyPlayers_ModalContent.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/widgets/refreshWhenDue.h"

class YouthTest : public HubTest {
 protected:
  // Events are marked after the base class has set up. A test that needs a lesson takes that one
  // event back before it opens the page.
  void SetUp() override {
    HubTest::SetUp();
    TutorialProgress::MarkALLEventsAsCompleted();
  }

  static Found<Youth_Slide> slide() { return shown<Youth_Slide>(); }
  // Counts from 0 and does not check the range, so a search must have laid out that many cards.
  // The reference belongs to the present slide: ask again after the page has changed.
  static const YouthCard& card(int number) { return *slide()->youthCards->Cards()[std::size_t(number)]; }

  void open() {
    // Taken before ShowPage, since afterwards the old slide could no longer be told from the new
    // one. With no slide shown it is null, which waitForNew takes as already gone.
    const QPointer<Slide> before = PageManager::Instance().CurrentSlide;
    PageManager::Instance().ShowPage(PageState::Page_Youth);
    waitForNew(before);
  }
  void waitForNew(const QPointer<Slide>& before) {
    // A QPointer turns null when its object is destroyed, so this waits for the end of the old
    // slide as well as for the new one. slide() is asked before its waiting is read, because
    // between the two pages there may be none.
    ASSERT_TRUE(passUntil([&] { return !before && slide() && slide()->waiting->stage() == Waiting::Stage::Done; }));
    live(1);
  }
  /// Somebody who has searched before, with so much goodwill.
  void knowTheAcademy(int goodwill = 0) {
    server.change([&](World& world) {
      for (auto& [token, user] : world.users()) {
        // emplace() without arguments makes an empty record of searches. Having one at all, even
        // empty, is what sets this user apart from one who has yet to get his first search.
        user.youth.searches.emplace();
        user.youth.goodwill = goodwill;
      }
    });
  }
  void search(MainButton& button) {
    tap(button);
    // The cards become active only once players have come, so whatever follows may read card(0)
    // and its neighbours.
    ASSERT_TRUE(passUntil([] { return slide()->youthCards->isActive(); }));
  }
  bool isInSquad(qint64 player) {
    bool isThere = false;
    // Asks the server's own world and not the client, so a check tells what has really been
    // stored. change() serves for reading here.
    server.change([&](World& world) {
      isThere = std::ranges::count(world.findClub(ownClub().id)->squad, player, &Player::id) > 0;
    });
    return isThere;
  }
};

TEST_F(YouthTest, TheFirstSearchIsAPresentAndItsCardsTurnByThemselves) {
  // Must come before open, so that the page finds the lesson undone and the coach offers his
  // welcome button.
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::YOUTHPULL_EVENT);
  open();
  const qint64 credits = DataManager::Instance().ZARVO;
  search(*slide()->coach->buttonWelcomePull);
  EXPECT_EQ(DataManager::Instance().ZARVO, credits);
  for (int i = 0; i < 3; ++i) EXPECT_TRUE(isInSquad(card(i).player().id)) << "already while the pack is closed";
  // No card is tapped here: after 6 the first one still shows its back, after 12 all three have
  // turned.
  live(6);
  EXPECT_FALSE(card(0).hasTurned());
  live(6);
  for (int i = 0; i < 3; ++i) EXPECT_TRUE(card(i).hasTurned());
  EXPECT_LE(card(0).player().GetBestQualityVal(), card(2).player().GetBestQualityVal());
  EXPECT_TRUE(opened<StaffSpeech>());
  EXPECT_FALSE(card(0).playerCardContainer->sale) << "it is a present";
  Modal::Instance().Hide();
  live(1);

  const QPointer<Slide> before(slide());
  // This reference points into the old slide, so the wait below asks !before first and never reads
  // the meter of a destroyed page. The check after it then tells which of the two ended the wait:
  // the meter has to move while the slide still stands.
  const GoodwillMeter& meter = *slide()->prePullOverlay->goodwillHolder;
  tap(*slide()->youthCards->buttonContinue);
  EXPECT_TRUE(passUntil([&] { return !before || meter.share() > 0; }));
  EXPECT_TRUE(before) << "the first goodwill is seen to arrive";
  waitForNew(before);
  EXPECT_TRUE(slide()->prePullOverlay->isActive());
  EXPECT_EQ(slide()->prePullOverlay->TierChosen(), 0);
  EXPECT_FALSE(topBar().isTopBarUp);
}

TEST_F(YouthTest, ASearchCountsThoughItsAnswerIsLostOverMidnight) {
  constexpr auto call = "player/pull-youth2";
  knowTheAcademy();
  for (const int tier : {0, 1}) {  // for nothing, and for credits
    open();
    slide()->prePullOverlay->slider->setValue(tier);
    live(0.5);
    // The function gets the answer that the server has already made, so the search is carried out
    // and only its way back is cut. Other calls get isCut = false and pass.
    server.rework([](const Request& request, Answer answer) {
      answer.isCut = request.path.endsWith(call);
      return answer;
    });
    tap(tier == 0 ? *slide()->prePullOverlay->buttonPullFree : *slide()->prePullOverlay->buttonPullPaid);
    // The list of requests grows over both rounds: tier 0 waits for one, tier 1 for two. The day
    // may change only after the request has arrived, or the search would belong to the next day.
    ASSERT_TRUE(passUntil([&] { return server.requests(call).size() == std::size_t(tier + 1); }));
    server.change([](World& world) { world.skipDays(1); });
    ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
    // The coach has several speeches, so the text is compared too and not just that he speaks.
    EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Players/Youth/Coach after a lost answer"));
    live(1);
    tap(*opened<StaffModal_ModalContent>()->mainButton);
    ASSERT_TRUE(passUntil([] { return shown<Squad_Slide>(); })) << "there he sees who has come";
  }
  takeLog();
}

TEST_F(YouthTest, ASearchIsHeardRightAfterThePageHasRefreshed) {
  constexpr auto question = "player/get-youth";
  knowTheAcademy();
  open();
  slide()->prePullOverlay->slider->setValue(1);
  live(1);
  const std::size_t before = server.requests(question).size();
  comesDueIn(0);
  // One question more than before marks the moment of the refresh. The tap follows only 0.1 later,
  // to fall right behind it.
  ASSERT_TRUE(passUntil([&] { return server.requests(question).size() > before; }));
  pass(0.1);
  search(*slide()->prePullOverlay->buttonPullPaid);
}

TEST_F(YouthTest, PlayersAreSoldOrKeptAndGoodwillIsClaimed) {
  // Starting from 45, a single search makes the goodwill claimable, which the end of this test
  // relies on.
  knowTheAcademy(45);
  open();
  const YouthChoice& choice = *slide()->prePullOverlay;
  choice.slider->setValue(1);
  live(0.5);
  const qint64 credits = DataManager::Instance().ZARVO;
  search(*choice.buttonPullPaid);
  EXPECT_EQ(DataManager::Instance().ZARVO, credits - 15);
  live(4);
  tap(*card(2).backside);
  // 4 and 8 make the same 12 after which untouched cards have all turned by themselves. Here card
  // 0 is still closed, so one tap has ended the turning by itself.
  live(8);
  EXPECT_TRUE(card(2).hasTurned());
  EXPECT_FALSE(card(0).hasTurned()) << "who taps turns them all";
  tap(*card(0).backside);
  tap(*card(1).backside);
  live(2);

  // A copy, not a reference: the wait below compares the card's skills with these, and they must
  // stay as they were.
  const Zarvo::Player untrained = card(1).player();
  PlayerDeals::Instance().TrainPlayer(untrained, {}, {owner, [](const PlayerDeals::Answer&) {}});
  // The answer to the training is ignored. What counts is that the open card follows it, and with
  // it the price on its button.
  ASSERT_TRUE(passUntil([&] { return card(1).player().skills != untrained.skills; }));
  const QString price = UtilityFunctions::CashToString(double(card(1).player().sellPrice), true);
  EXPECT_TRUE(card(1)
                  .playerCardContainer->sale->buttonSellPlayer->property("labelTextCurrency")
                  .value<Label*>()
                  ->text()
                  .endsWith(price));

  const auto sell = [&](int number) {
    MainButton& button = *card(number).playerCardContainer->sale->buttonSellPlayer;
    // A button that asks for confirmation needs two taps, others one. The number is settled before
    // the first tap.
    for (int presses = button.useConfirm ? 2 : 1; presses > 0; --presses) {
      tap(button);
      live(1.5);
    }
  };
  // Holds for one call: the first sale is refused and must leave the card unsold, the second goes
  // through to the server.
  server.fail("player/sell-player", {.body = R"({"error": "squad_too_small"})"});
  sell(0);
  EXPECT_TRUE(opened<StaffSpeech>());
  Modal::Instance().Hide();
  live(1);
  EXPECT_FALSE(card(0).playerCardContainer->HasBeenSold());
  sell(0);
  EXPECT_TRUE(card(0).playerCardContainer->HasBeenSold());
  EXPECT_FALSE(isInSquad(card(0).player().id));
  EXPECT_TRUE(isInSquad(card(1).player().id));

  const QPointer<Slide> before(slide());
  tap(*slide()->youthCards->buttonContinue);
  waitForNew(before);
  // Taken from the new slide, after the wait, as the old meter has gone with its page.
  const GoodwillMeter& meter = *slide()->prePullOverlay->goodwillHolder;
  ASSERT_TRUE(meter.isClaimable());
  const qint64 before_claim = DataManager::Instance().ZARVO;
  tap(*meter.goodwillClaimButton);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  EXPECT_EQ(DataManager::Instance().ZARVO, before_claim + 20);
}

TEST_F(YouthTest, TheLastSearchOfADayStillFillsTheMeter) {
  knowTheAcademy(45);
  // Marks four kinds as searched in this round. The free one is not among them and is the one
  // search left today.
  server.change([](World& world) {
    for (const char* kind : {"1", "2", "3", "4"}) {
      (*world.user(DataManager::ApiToken())->youth.searches)[kind] = world.round();
    }
  });
  open();
  search(*slide()->prePullOverlay->buttonPullFree);
  live(12);
  ASSERT_TRUE(slide()->youthCards->buttonContinue->isActive());
  tap(*slide()->youthCards->buttonContinue);
  // Asks for the slide first, since there may be none while the page changes.
  const auto isClaimable = [] { return slide() && slide()->prePullOverlay->goodwillHolder->isClaimable(); };
  ASSERT_TRUE(passUntil(isClaimable));
  live(6);  // he takes his time, and the page has loaded again
  // Asked a second time because loading the page again must not take the claim away.
  ASSERT_TRUE(isClaimable());
  const qint64 credits = DataManager::Instance().ZARVO;
  tap(*slide()->prePullOverlay->goodwillHolder->goodwillClaimButton);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  EXPECT_EQ(DataManager::Instance().ZARVO, credits + 20);
}

TEST_F(YouthTest, WishesRaiseThePriceAndGoAlong) {
  knowTheAcademy();
  Unlocked::youthWishes.mark();
  open();
  tap(*slide()->prePullOverlay->customizeSearchButton);
  live(1);
  auto wishes = onTop<YouthSearch_ModalContent>();
  ASSERT_TRUE(wishes);
  EXPECT_FALSE(wishes->warningHolder->isActive());
  // Button 2 of the positions and button 1 of the other group are the wishes that the cards have
  // to meet below: defender and technical.
  tap(*YouthSearch_ModalContent::ButtonsIn(*wishes->positionGroup)[2]);
  tap(*YouthSearch_ModalContent::ButtonsIn(*wishes->playerGroup)[1]);
  // The warning names the sum for both wishes, which tier 2 then shows: 45 becomes 54.
  EXPECT_TRUE(wishes->warningLabel->text().contains("20%"));
  const QPointer<Slide> before(slide());
  tap(*wishes->buttonUpdate);
  waitForNew(before);

  slide()->prePullOverlay->slider->setValue(2);
  live(0.5);
  const qint64 credits = DataManager::Instance().ZARVO;
  search(*slide()->prePullOverlay->buttonPullPaid);
  EXPECT_EQ(DataManager::Instance().ZARVO, credits - 54) << "45, and 20% more";
  for (int i = 0; i < 3; ++i) {
    EXPECT_EQ(card(i).player().TypeSimplified(), Zarvo::Player::PlayerTypeSimplified::defender);
    // The remainder by 3 gives the style whatever the position is; 0 is technical.
    EXPECT_EQ(int(card(i).player().type_int) % 3, 0) << "technical";
  }
}

TEST_F(YouthTest, AFullSquadFindsAWayOn) {
  knowTheAcademy();
  server.change([](World& world) {
    Club& club = *world.findClub(ownClub().id);
    // Stops one below the limit: one place is free, but a search brings three players. Each copy
    // gets an id of its own, so that no two players share one.
    while (int(club.squad.size()) < Rules::largestSquad - 1) {
      club.squad.push_back(club.squad.back());
      club.squad.back().id = world.newId();
    }
  });
  open();
  tap(*slide()->prePullOverlay->buttonPullFree);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  live(1);
  EXPECT_TRUE(onTop<TooManyPlayers_ModalContent>());
  EXPECT_FALSE(slide()->youthCards->isActive());
}

TEST_F(YouthTest, WhoReadsWhileGoodwillArrivesCanSearchAgain) {
  knowTheAcademy();
  Unlocked::youthWishes.mark();
  open();
  search(*slide()->prePullOverlay->buttonPullFree);
  live(12);
  const QPointer<Slide> before(slide());
  tap(*slide()->youthCards->buttonContinue);
  live(1);
  // Opened while the goodwill is still arriving. The page may not be replaced under an open modal,
  // and closing it lets the change go ahead.
  tap(*slide()->prePullOverlay->customizeSearchButton);
  live(5);
  auto wishes = onTop<YouthSearch_ModalContent>();
  ASSERT_TRUE(wishes);
  ASSERT_TRUE(before) << "the page waits for the reader";
  tap(*wishes->buttonClose);
  waitForNew(before);
}

TEST_F(YouthTest, FewerPlayersThanCardsLeaveNobodyStuck) {
  knowTheAcademy();
  open();
  // An answer without players has to end in a modal, and the page must then be ready for another
  // search without being opened again.
  server.fail("player/pull-youth2", {.body = R"({"data": {"players": []}})"});
  tap(*slide()->prePullOverlay->buttonPullFree);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  Modal::Instance().Hide();
  live(1);
  ASSERT_TRUE(passUntil([] { return slide()->waiting->stage() == Waiting::Stage::Done; }));
  server.fail("player/pull-youth2", {.body = R"({"data": {"players": [{"id": 1}, {"id": 2}]}})"});
  search(*slide()->prePullOverlay->buttonPullFree);
  live(12);
  // The number of cards follows the players in the answer and is not fixed at three.
  EXPECT_EQ(slide()->youthCards->Cards().size(), 2u);
  EXPECT_TRUE(slide()->youthCards->buttonContinue->isActive());
}

TEST_F(YouthTest, WhenTheAnswerIsLostTheCoachTellsOfTheNewPlayers) {
  knowTheAcademy();
  open();
  server.fail("player/pull-youth2", {.isCut = true});
  tap(*slide()->prePullOverlay->buttonPullFree);
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; })) << "nobody was found";
  Modal::Instance().Hide();
  live(1);

  // Unlike the cut above, this one lets the server carry out the search and loses only the answer,
  // so new players are there to be told of.
  server.rework([](const Request& request, const Answer& answer) {
    return request.path.endsWith("player/pull-youth2") ? Answer{.isCut = true} : answer;
  });
  tap(*slide()->prePullOverlay->buttonPullFree);
  EXPECT_TRUE(passUntil([] { return opened<StaffSpeech>() != nullptr; }));
  // One modal only: the speech must not lie on top of another.
  EXPECT_EQ(Modal::Instance().Contents().size(), 1u);
  server.rework({});
}

TEST_F(YouthTest, TooFewCreditsLeadToTheShop) {
  knowTheAcademy();
  open();
  server.fail("player/pull-youth2", {.body = R"({"error": "not_enough_credits"})"});
  // The answer is made up, so the free button does as well as a paid one.
  tap(*slide()->prePullOverlay->buttonPullFree);
  ASSERT_TRUE(passUntil([] { return Modal::Instance().IsVisible(); }));
  live(1);
  EXPECT_TRUE(opened<Shop_Modal>());
}

/// The packs on the rail are made anew with their prices, also while he looks at them.
TEST_F(YouthTest, ASearchThatHasRestedIsFreeBeforeHisEyes) {
  server.change([](World& world) {
    for (auto& [token, user] : world.users()) user.youth.searches = {{"0", world.round()}, {"1", world.round()}};
  });
  open();
  EXPECT_FALSE(slide()->prePullOverlay->buttonPullFree->isActiveInScene());
  constexpr qint64 day = 86'400;
  // Two days, 172,800 seconds, pass with the page left open. The slide is asked for anew
  // afterwards, since it may have been replaced meanwhile.
  beAway(2 * day);
  live(10);
  EXPECT_TRUE(slide()->prePullOverlay->buttonPullFree->isActiveInScene());
}
