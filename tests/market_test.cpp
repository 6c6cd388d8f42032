#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/EventMarks.h"
#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/util/DateAndTimeHelper.h"
#include "market/search/TransferSelectValue_ModalContent.h"
#include "market/search/Transfer_Slide.h"
#include "market/weakest_link/TransferSelect_Slide.h"
#include "players/PlayerCard.h"
#include "players/TransferWishes.h"
#include "players/card/PlayerCardController3D.h"
#include "practice_server/world/Squads.h"
#include "practice_server/world/World.h"
#include "tactics/page/Tactics_Slide.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialHandController.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"

/// The transfer market, as a manager finds it who has learned how it works.
class MarketTest : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    server.change([](World& world) {
      for (Club& club : world.clubs()) club.cash = 50'000'000;
    });
    show(PageState::Page_Transfer);
    ASSERT_TRUE(passUntil([] { return shown<Transfer_Slide>() && isDone(*shown<Transfer_Slide>()->waiting); }));
    live(1);
  }
  void TearDown() override {
    PlayerCard::ClosePlayerCard3D();
    *transferWishes = {};
  }

  static bool isDone(const Waiting& waiting) { return waiting.stage() == Waiting::Stage::Done && !waiting.IsLoading(); }
  static void show(PageState page) { PageManager::Instance().ShowPage(page); }

  void search() {
    tap(*shown<Transfer_Slide>()->buttonSearch);
    ASSERT_TRUE(passUntil([] { return isDone(*shown<Transfer_Slide>()->results->waiting); }));
    live(2);
  }
};

TEST_F(MarketTest, FromTheWeakestLinkToThePlayerWhoReplacesHim) {
  tap(*shown<Transfer_Slide>()->buttonSelectPlayer);
  ASSERT_TRUE(passUntil([] {
    auto page = shown<TransferSelect_Slide>();
    return page && page->mainObject->isActive();
  }));
  live(1);
  auto& choice = *shown<TransferSelect_Slide>();
  EXPECT_TRUE(choice.weakestSign->isActive());
  const LineUp::Player chosen = *choice.playersOnField->GetLineUp().starters().back();
  tap(*choice.playersOnField->At(chosen.fieldPositionEnum));
  EXPECT_EQ(choice.playerCard->CardInfo().id, chosen.id);
  tap(*choice.selectButton);
  ASSERT_TRUE(passUntil([] { return shown<Transfer_Slide>() && isDone(*shown<Transfer_Slide>()->waiting); }));
  live(1);
  EXPECT_EQ(shown<Transfer_Slide>()->playerCard->CardInfo().id, chosen.id);

  search();
  const Zarvo::Player found = shown<Transfer_Slide>()->results->binder->Places().front()->CardInfo();
  EXPECT_GT(found.GetBestQualityVal(), 0);
  tap(*shown<Transfer_Slide>()->results->binder->Places().front());
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive() && !PageManager::Instance().IsLoading(); }));
  live(1);
  PlayerCard::ActivePlayerCard()->CardTurn(1);
  live(1);
  const QPointF button = PlayerCard::ActivePlayerCard()->skills->deal->button->worldPosition();
  for (int i = 0; i < 4; ++i) {  // a restless finger pays once
    tap(button);
    live(0.6);
  }
  ASSERT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Tactics; }));
  server.change([&](World& world) {
    const Club& own = *world.findClub(ownClub().id);
    EXPECT_EQ(std::ranges::count(own.squad, found.id, &Player::id), 1);
    EXPECT_EQ(own.cash + own.books.today[TransferOut] * -1, 50'000'000);
    EXPECT_EQ(std::ranges::count(world.transfers(), found.id, &Transfer::player), 1);
  });
}

TEST_F(MarketTest, BookAndTableGoOnWithTheSamePlayers) {
  search();
  TransferResults& results = *shown<Transfer_Slide>()->results;
  const int first = results.binder->CurrentPlayersInBinder();
  ASSERT_EQ(first, TransferResults::resultsPerLoad);
  const auto turnPage = [&] {
    tap(*results.binder->buttonRight);
    live(1);
  };
  turnPage();
  server.fail("transfer/get-transfer-list", {.status = 500});
  turnPage();
  ASSERT_TRUE(passUntil([] { return !PageManager::Instance().IsLoading(); }));
  live(8);
  Modal::Instance().Hide();
  live(1);
  EXPECT_EQ(results.binder->CurrentPlayersInBinder(), first);
  turnPage();
  ASSERT_TRUE(passUntil([&] { return results.binder->CurrentPlayersInBinder() == 2 * first; }));
  live(1);

  tap(*results.buttonView);
  live(1);
  EXPECT_EQ(results.attributes->NumberOfEntries(), 2 * first);
  qint64 before = 0;
  for (const auto& row : results.attributes->attributeScroller->GetRows()) {
    const auto* player = dynamic_cast<const AttributeScrollerData*>(row.get());
    if (!player) continue;
    EXPECT_GE(player->playerData.transfer->price, before);
    before = player->playerData.transfer->price;
  }
  tap(*results.buttonView);
  live(1);
}

TEST_F(MarketTest, BookAndTableSayWhatThePlayersCardSays) {
  search();
  TransferResults& results = *shown<Transfer_Slide>()->results;
  const auto openCard = [&](const SceneItem& from) {
    tap(from);
    ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive() && !PageManager::Instance().IsLoading(); }));
    live(40);
  };
  const auto priceOnCard = [] { return PlayerCard::ActivePlayerCard()->ShownPlayer().transfer->price; };

  openCard(*results.binder->Places().front());
  // It falls each second.
  EXPECT_TRUE(passUntil([&] { return results.binder->Places().front()->CardInfo().transfer->price == priceOnCard(); }));
  PlayerCard::ClosePlayerCard3D();
  tap(*results.buttonView);
  live(1);
  openCard(*results.attributes->attributeScroller->CellViewAt(0));
  const auto cheapest = [&] {
    return dynamic_cast<const AttributeScrollerData&>(*results.attributes->attributeScroller->GetRows()[0]).playerData;
  };
  EXPECT_EQ(cheapest().transfer->price, priceOnCard());

  // Somebody else is quicker.
  const PlayerCardController3D& card = *PlayerCard::ActivePlayerCard();
  const qint64 gone = card.ShownPlayer().id;
  server.change([&](World& world) {
    for (Club& club : world.clubs()) {
      for (Player& player : club.squad) {
        if (player.id == gone) player.listedUntil = 0;
      }
    }
  });
  card.skills->deal->button->ButtonClick();
  ASSERT_TRUE(passUntil([&] { return card.Status() == PlayerCardController3D::CardStatus::UNOWNED_AND_UNAVAILABLE; }));
  live(20);
  EXPECT_EQ(card.skills->deal->price->text(), "") << "he has no price any more";
  EXPECT_NE(cheapest().id, gone);
  Modal::Instance().Hide();
  PlayerCard::ClosePlayerCard3D();
  tap(*results.buttonView);
  live(1);
}

TEST_F(MarketTest, WhoWaitsUntilTheSaleEndsIsToldThatItHas) {
  search();
  const PlayerCardController2D& offered = *shown<Transfer_Slide>()->results->binder->Places().front();
  server.change([id = offered.CardInfo().id](World& world) {
    for (Club& club : world.clubs()) {
      for (Player& player : club.squad) {
        if (player.id == id) player.listedUntil = world.round() + 1;
      }
    }
  });
  tap(offered);
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive() && !PageManager::Instance().IsLoading(); }));
  const PlayerCardController3D& card = *PlayerCard::ActivePlayerCard();
  const DealCorner& deal = *card.skills->deal;
  const qint64 end = card.ShownPlayer().transfer->expiry;
  const auto isSaidToBeOver = [&] { return deal.timeLeft->text() == text("Game/Shop/Not for sale now"); };
  EXPECT_FALSE(isSaidToBeOver());
  ASSERT_TRUE(passUntil([&] { return gameClock().unixTime() > end; }, 400));
  EXPECT_TRUE(isSaidToBeOver());
  ASSERT_TRUE(passUntil([&] { return card.Status() == PlayerCardController3D::CardStatus::UNOWNED_AND_UNAVAILABLE; }));
  EXPECT_TRUE(isSaidToBeOver());
  EXPECT_TRUE(deal.button->IsInteractable()) << "it leads to similar players";
}

TEST_F(MarketTest, WhoIsNoLongerOfferedLeavesTheList) {
  search();
  const Binder& book = *shown<Transfer_Slide>()->results->binder;
  liveRounds(Rules::roundsOnList - 1);
  live(15);
  EXPECT_TRUE(book.Places().front()->isActive());
  for (const PlayerCardController2D* card : book.Places()) {
    if (card->isActive()) EXPECT_GT(card->CardInfo().transfer->expiry, gameClock().unixTime());
  }
}

TEST_F(MarketTest, TheWeakestLinkGoesWhenHeIsSold) {
  Transfer_Slide& form = *shown<Transfer_Slide>();
  const Zarvo::Player weakest = form.playerCard->CardInfo();
  PlayerDeals::Instance().SellPlayer(weakest, {PlayerDeals::Instance(), [](const PlayerDeals::Answer&) {}});
  EXPECT_TRUE(passUntil([&] { return isDone(*form.waiting) && form.playerCard->CardInfo().id != weakest.id; }));
}

TEST_F(MarketTest, TheWeakestLinkGoesWithTheSeasonAndTheFiltersStay) {
  Transfer_Slide& form = *shown<Transfer_Slide>();
  tap(*form.buttonMinAge);
  live(1);
  tap(*onTop<TransferSelectValue_ModalContent>()->Buttons()[3]);
  live(1);
  const qint64 weakest = form.playerCard->CardInfo().id;
  server.change([&](World& world) {
    Club& club = *world.findClub(ownClub().id);
    retire(world, club, *std::ranges::find(club.squad, weakest, &Player::id));
  });
  live(70);  // the page asks what has changed
  EXPECT_TRUE(passUntil([&] { return form.playerCard->CardInfo().id != weakest; }, 10));
  EXPECT_EQ(form.CurrentSearch().minAge, 20);
}

TEST_F(MarketTest, WhoHasLeftTheSquadIsNotReplaced) {
  Zarvo::Player rival = shown<Transfer_Slide>()->playerCard->CardInfo();
  server.change([&](World& world) { rival.id = world.findClub(ownClub().id + 1)->squad.front().id; });
  for (const bool isOwn : {true, false}) {
    *transferWishes = {.like = rival, .isOwn = isOwn};
    const auto form = open<Transfer_Slide>(PageState::Page_Transfer);
    EXPECT_EQ(form->isWeakest(), isOwn) << "somebody like a rival can always be looked for";
  }
}

TEST_F(MarketTest, NobodyFoundLeadsBackToTheSameSearch) {
  Transfer_Slide& form = *shown<Transfer_Slide>();
  server.fail("transfer/get-transfer-list",
              {.body = R"({"data": {"transfers": [], "maximum_budget": 100, "current_budget": 150}})"});
  tap(*form.buttonMinAge);
  live(1);
  auto question = onTop<TransferSelectValue_ModalContent>();
  ASSERT_TRUE(question);
  tap(*question->Buttons()[3]);
  live(1);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  EXPECT_EQ(form.CurrentSearch().minAge, 20);
  tap(*form.buttonSearch);
  ASSERT_TRUE(passUntil([&] { return form.results->waiting->stage() == Waiting::Stage::Empty; }));
  live(1);
  tap(*form.results->waiting->wayOn);
  ASSERT_TRUE(passUntil([&] { return shown<Transfer_Slide>() && isDone(*shown<Transfer_Slide>()->waiting); }));
  live(1);
  EXPECT_TRUE(shown<Transfer_Slide>()->filters->isActiveInScene());
  EXPECT_EQ(shown<Transfer_Slide>()->CurrentSearch().minAge, 20);
}

/// A new manager, who has set his first line-up.
class FirstTransferTest : public MarketTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    server.change([](World& world) {
      for (Club& club : world.clubs()) club.cash = 50'000'000;
    });
    using enum TutorialEvent;
    TutorialProgress::MarkALLEventsAsCompleted();
    for (const TutorialEvent event : {TRANSFER_SELECT, TRANSFER_TUTORIAL_1, TRANSFER_TUTORIAL_2, TRANSFER_TUTORIAL_3,
                                      TRANSFER_TUTORIAL_4, TRANSFER_PLAYER_BOUGHT}) {
      TutorialProgress::MarkEventAsUncompleted(event);
    }
    show(PageState::Page_Transfer);
    ASSERT_TRUE(passUntil([] { return shown<Transfer_Slide>() && opened<StaffSpeech>(); }));
    listen();
  }
  void TearDown() override {
    TutorialProgress::MarkALLEventsAsCompleted();
    MarketTest::TearDown();
  }

  /// Until the staff has said what it has to say.
  void listen() {
    live(1);
    Modal::Instance().Hide();
    live(1.5);
  }
  static bool isDone(TutorialEvent event) { return TutorialProgress::IsEventCompleted(event); }

  void chooseWeakest() {
    tap(*shown<Transfer_Slide>()->buttonSelectPlayer);
    ASSERT_TRUE(passUntil([] { return shown<TransferSelect_Slide>() && opened<StaffSpeech>(); }));
    listen();
    auto& choice = *shown<TransferSelect_Slide>();
    std::vector<const LineUp::Player*> starters = choice.playersOnField->GetLineUp().starters();
    std::ranges::sort(starters, {}, &LineUp::Player::TopSkillValue);
    tap(*choice.playersOnField->At(starters.back()->fieldPositionEnum));
    EXPECT_FALSE(choice.selectButton->isActive()) << "somebody else can be chosen";
    tap(*choice.playersOnField->At(starters.front()->fieldPositionEnum));
    ASSERT_TRUE(choice.selectButton->isActive());
    tap(*choice.selectButton);
    ASSERT_TRUE(passUntil([] { return shown<Transfer_Slide>() && opened<StaffSpeech>(); }));
    listen();
  }
};

TEST_F(FirstTransferTest, LeadsFromTheWeakestLinkToABetterOne) {
  server.change([](World& world) {  // others have come today, too, and better ones
    for (::Player& player : world.clubOf(*world.user(DataManager::ApiToken())).squad) {
      if (player.position != noPlace) continue;
      player.more["came"] = world.round();
      player.skills.fill(90);
    }
  });
  tap(*shown<Transfer_Slide>()->buttonSearch);
  EXPECT_TRUE(shown<Transfer_Slide>()->filters->isActive()) << "the search has to wait";
  PageManager::Instance().GoBackHistory();
  live(1);
  EXPECT_EQ(PageManager::Instance().CurrentPageState, PageState::Page_Transfer) << "there is no way back yet";
  chooseWeakest();
  tap(*shown<Transfer_Slide>()->buttonClear);
  const Zarvo::Player weakest = shown<Transfer_Slide>()->playerCard->CardInfo();
  search();
  const auto* hand = PageManager::Instance().effectsLayer->findChild<TutorialHandController*>();
  ASSERT_TRUE(hand && hand->isActiveInScene());
  tap(hand->Fingertip());
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive(); }));
  EXPECT_TRUE(passUntil([] { return isDone(TutorialEvent::TRANSFER_TUTORIAL_2); }));

  live(1);
  const Zarvo::Player& newcomer = PlayerCard::ActivePlayerCard()->ShownPlayer();
  EXPECT_GE(newcomer.TopSkillValue(), weakest.TopSkillValue() + 3);
  EXPECT_LE(newcomer.age.ageInYears, 27) << "he won't stay for long";
  PlayerCard::ActivePlayerCard()->CardTurn(1);
  live(1);
  const QPointF buy = PlayerCard::ActivePlayerCard()->skills->deal->button->worldPosition();
  for (int i = 0; i < 2; ++i) {
    tap(buy);
    live(0.6);
  }
  ASSERT_TRUE(passUntil([] { return shown<Tactics_Slide>() && opened<StaffSpeech>(); }));
  listen();
  EXPECT_TRUE(PageManager::Instance().effectsLayer->findChild<TutorialHandController*>()) << "he needs a place";
  const Scroller& list = *shown<Tactics_Slide>()->tacticsList->tacticsScroller;
  ASSERT_EQ(list.GetNumberOfCells(), 1);
  const qint64 signing = std::static_pointer_cast<ReserveRow>(list.GetRows().front())->player.id;
  EXPECT_EQ(QString::number(signing), server.requests("player/buy-player").back()["player_id"]);
  tap(*list.CellViewAt(0));
  live(0.5);
  Tactics_Slide& tactics = *shown<Tactics_Slide>();
  const LineUp& lineUp = tactics.tacticsField->GetLineUp();
  tap(*tactics.tacticsField->At(NewPlayerLesson::whomToReplace(lineUp, signing)->fieldPositionEnum));
  live(5);
  Modal::Instance().Hide();  // a record
  live(61);
  EXPECT_TRUE(tactics.strength->gain->isActive()) << "he sees what it has brought, also when the page loads again";
}

TEST_F(FirstTransferTest, TheWeakestPlayerCanBeChosenThoughHeIsInjured) {
  server.change([](World& world) {
    std::vector<::Player>& squad = world.clubOf(*world.user(DataManager::ApiToken())).squad;
    const auto weakest = std::ranges::min_element(squad, {}, [](const ::Player& player) {
      return isOnPitch(player.position) ? skillSumOf(player).best() : 1000;
    });
    weakest->fitAgain = world.round() + 5;
  });
  chooseWeakest();
}

TEST_F(FirstTransferTest, SetsTheSearchFreeWhenNobodyIsBetter) {
  chooseWeakest();
  server.fail("transfer/get-transfer-list", {.body = R"({"data": {"transfers": []}})"});
  tap(*shown<Transfer_Slide>()->buttonSearch);
  Transfer_Slide& form = *shown<Transfer_Slide>();
  ASSERT_TRUE(passUntil([&] { return form.results->waiting->stage() == Waiting::Stage::Empty; }));
  live(1);
  tap(*form.results->waiting->wayOn);
  ASSERT_TRUE(passUntil([] { return shown<Transfer_Slide>() && shown<Transfer_Slide>()->filters->isActiveInScene(); }));
  live(1);
  EXPECT_TRUE(shown<Transfer_Slide>()->buttonRarity->IsInteractable());
}

TEST_F(FirstTransferTest, EndsWhenTheMenuIsTakenElsewhere) {
  PageManager::Instance().burgerMenu->MenuNavigate(PageState::Page_Squad);
  live(1);
  show(PageState::Page_Transfer);
  ASSERT_TRUE(
      passUntil([] { return shown<Transfer_Slide>() && MarketTest::isDone(*shown<Transfer_Slide>()->waiting); }));
  live(1);
  EXPECT_TRUE(shown<Transfer_Slide>()->buttonPrice->IsInteractable());
  EXPECT_TRUE(isDone(TutorialEvent::TRANSFER_TUTORIAL_4));
}

/// The gift is for new clubs; but a user who was promised it gets it whenever he comes.
TEST_F(MarketTest, APromisedGiftIsPaidToAnOldClub) {
  using enum TutorialEvent;
  TutorialProgress::MarkEventAsCompleted(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT);
  constexpr qint64 day = 24 * 3600;
  const qint64 created =
      std::exchange(DataManager::Instance().CREATED_DATE, DateAndTimeHelper::CurrentDateTimeInSeconds() - 4 * day);
  for (const bool isPromised : {true, false}) {
    TutorialProgress::MarkEventAsUncompleted(TRANSFER_AFTER_TUT_DONE_STEP_1_STAFFMODALDONE);
    isPromised ? TutorialProgress::MarkEventAsCompleted(TRANSFER_AFTER_TUT_DONE_COMPLETED)  // he has searched since
               : TutorialProgress::MarkEventAsUncompleted(TRANSFER_AFTER_TUT_DONE_COMPLETED);
    isPromised ? PlayerPrefsHelper::MarkAsComplete(PlayerPrefsEvent::TRANSFER_GIFT_PROMISED)
               : PlayerPrefsHelper::MarkAsIncomplete(PlayerPrefsEvent::TRANSFER_GIFT_PROMISED);
    show(PageState::Page_Transfer);
    ASSERT_TRUE(passUntil([] { return shown<Transfer_Slide>() && isDone(*shown<Transfer_Slide>()->waiting); }));
    live(2);
    EXPECT_EQ(opened<StaffSpeech>() != nullptr, isPromised);
    Modal::Instance().Hide();
    live(1);
  }
  EXPECT_EQ(server.requests("tutorial/claim-gift2").size(), 1u);
  DataManager::Instance().CREATED_DATE = created;
}

/// A push message opens another page before he has read of it, or before the answer has come.
TEST_F(MarketTest, TheBoardsGiftIsToldWhereverHeIs) {
  using enum TutorialEvent;
  TutorialProgress::MarkEventAsCompleted(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT);
  for (const bool isPromised : {false, true}) {
    SCOPED_TRACE(isPromised);
    server.change([](World& world) { world.users().begin()->second.tutorialGifts.clear(); });
    for (const TutorialEvent event :
         {TRANSFER_AFTER_TUT_DONE_STEP_1_STAFFMODALDONE, TRANSFER_AFTER_TUT_DONE_COMPLETED}) {
      TutorialProgress::MarkEventAsUncompleted(event);
    }
    const std::size_t claims = server.requests("tutorial/claim-gift2").size();
    server.fail("tutorial/claim-gift2", {.isCut = true});
    show(PageState::Page_Transfer);
    ASSERT_TRUE(passUntil([&] { return server.requests("tutorial/claim-gift2").size() > claims; }));
    show(PageState::Page_Squad);
    ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
    live(5);
    pressKey(Qt::Key_Escape);
    live(1);
    EXPECT_FALSE(Modal::Instance().IsVisible()) << "it is told once";
  }
}

/// Some days later there is cash for a midfielder.
TEST_F(MarketTest, TheGiftIsPaidOnceAndSpentOnAMidfielder) {
  using enum TutorialEvent;
  for (const TutorialEvent event : {TRANSFER_AFTER_TUT_DONE_STEP_1_STAFFMODALDONE, TRANSFER_AFTER_TUT_DONE_COMPLETED}) {
    TutorialProgress::MarkEventAsUncompleted(event);
  }
  TutorialProgress::MarkEventAsCompleted(TRANSFER_AFTER_TUT_DONE_SHOW_ALERT);
  const qint64 before = DataManager::Instance().CASH;
  const auto open = [this] {
    show(PageState::Page_Transfer);
    return passUntil([] { return shown<Transfer_Slide>() && isDone(*shown<Transfer_Slide>()->waiting); });
  };
  server.fail("tutorial/claim-gift2", {.isCut = true});
  ASSERT_TRUE(open());
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  const auto isPaid = [] { return TutorialProgress::IsEventCompleted(TRANSFER_AFTER_TUT_DONE_STEP_1_STAFFMODALDONE); };
  EventMarks<TutorialEvent>::forget();
  EXPECT_FALSE(isPaid()) << "when the program ends now, the gift comes the next time";
  ASSERT_TRUE(passUntil(isPaid));
  live(1);
  EXPECT_EQ(DataManager::Instance().CASH, before + 3'000'000);
  const CurrencyCounter& counter = *topBar().buttonCash;
  EXPECT_EQ(counter.currentlyDisplayed(), before) << "it flies out of the message";
  tap(*opened<StaffModal_ModalContent>()->mainButton);
  EXPECT_TRUE(passUntil([&] { return counter.currentlyDisplayed() == before + 3'000'000; }));
  live(1);

  transferWishes->last = TransferSearchParameters();
  transferWishes->last->maxAge = 21;
  ASSERT_TRUE(open());  // he has left in the middle of it
  live(2);
  EXPECT_FALSE(opened<StaffSpeech>());
  Transfer_Slide& form = *shown<Transfer_Slide>();
  tap(*form.buttonPrice);
  tap(*form.buttonSearch);
  EXPECT_TRUE(form.filters->isActive());
  EXPECT_FALSE(Modal::Instance().IsVisible());
  tap(*form.midfield);
  live(1);
  auto question = onTop<TransferSelectValue_ModalContent>();
  ASSERT_TRUE(question);
  for (ChoiceButton* button : question->Buttons()) {
    EXPECT_EQ(button->IsInteractable(), button->labelText->text() == "70") << button->labelText->text().toStdString();
  }
  tap(*question->Buttons()[13]);
  live(1);
  EXPECT_EQ(form.CurrentSearch().request(), (Http::Fields{{"mid_skill", "69"}}))
      << "whatever he has searched for before";
  search();
  EXPECT_TRUE(TutorialProgress::IsEventCompleted(TRANSFER_AFTER_TUT_DONE_COMPLETED));
}
