/*
 * Drives the squad page with swipes, taps and raised events, and compares the book, the lists and
 * the sale dialog with one another. The fixture opens the page and waits until players are
 * counted, so that a test begins with cards on the table. The page is looked up anew on each call
 * of squad(), because it can be reloaded in the middle of a test. Sales go through PlayerDeals or
 * the buttons of a card, and the practice server can be told to refuse one.
 */
#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "players/PlayerCard.h"
#include "players/PlayerDeals.h"
#include "players/card/PlayerCardController3D.h"
#include "players/rows/SimpleCellView.h"
#include "squad/SquadFilter_ModalContent.h"
#include "squad/Squad_Slide.h"
#include "squad/TooManyPlayers_ModalContent.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/widgets/lists/Table.h"

/// The squad's page, as a book.
class SquadTest : public HubTest {
 protected:
  // A failed assertion here keeps the test's body from running, so the tests may use squad()
  // without asking whether the page is there.
  void SetUp() override {
    HubTest::SetUp();
    PageManager::Instance().ShowPage(PageState::Page_Squad);
    ASSERT_TRUE(passUntil([] { return squad() && squad()->playerCount->text().toInt() > 0; }));
    pass(2);
  }
  void TearDown() override { PlayerCard::ClosePlayerCard3D(); }

  static Found<Squad_Slide> squad() { return shown<Squad_Slide>(); }
  // The holder's children may be something else than cards, or cards that are put away; only
  // active cards count as dealt.
  static std::vector<PlayerCardController2D*> dealt() {
    std::vector<PlayerCardController2D*> found;
    for (QQuickItem* item : squad()->binder->cards->childItems()) {
      if (auto* card = qobject_cast<PlayerCardController2D*>(item); card && card->isActive()) found.push_back(card);
    }
    return found;
  }
  /// Over the book, to the next spread (-1) or the one before.
  void swipe(int direction) { drag({-150.0 * direction, 0}, {150.0 * direction, 0}, 0.1); }
};

TEST_F(SquadTest, TheBookTurnsBySwipeAlsoWhileCardsAreDealt) {
  ASSERT_EQ(squad()->binder->numberOfPages(), 3);
  swipe(-1);
  // Nothing passes between the two swipes but the drags themselves, so the second one meets a
  // spread that is still being dealt.
  swipe(-1);
  EXPECT_EQ(squad()->binder->currentPage(), 2);
  pass(2);
  // Eight cards lie on each of the first two spreads, and the last one holds the rest: of 20
  // players it would show 4.
  EXPECT_EQ(dealt().size(), std::size_t(squad()->binder->CurrentPlayersInBinder() - 16));
  // There is no spread after the last, so this swipe must change nothing.
  swipe(-1);
  EXPECT_EQ(squad()->binder->currentPage(), 2);
  swipe(1);
  pass(2);
  EXPECT_EQ(squad()->binder->currentPage(), 1);
  EXPECT_EQ(dealt().size(), 8u);
}

TEST_F(SquadTest, TheLessonsOfNewManagersAreGivenInTheListsToo) {
  using enum TutorialEvent;
  for (const TutorialEvent lesson :
       {SQUAD_CHECK_PT_NOTIF, SQUAD_CHECK_PT_EVENT, SQUAD_CHECK_PT_EVENT_OPENCARD, PERSONAL_TRAINING_DONE}) {
    TutorialProgress::MarkEventAsUncompleted(lesson);
  }
  // The club is made two hours old. This, the open lessons and the list view must all be set
  // before the page is reloaded, since the reloaded page is what gives the lesson.
  DataManager::Instance().CREATED_DATE = gameClock().unixTime() - 2 * 3600;
  preferences().setInt("SquadDispByOption", Squad_Slide::STATS);
  PageManager::Instance().ReloadPage();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  const auto* first = dynamic_cast<SimpleCellView*>(squad()->simpleSquadScroller->CellViewAt(0));
  ASSERT_TRUE(first);
  // The first word of the speech is taken for the player's name, and the first row of the list
  // must end with it.
  const QString pupil = opened<StaffSpeech>()->mainLabel->text().section(' ', 0, 0);
  EXPECT_TRUE(first->playerNameText->text().endsWith(pupil)) << qPrintable(pupil) << " comes first";
}

TEST_F(SquadTest, WhoIsSoldLeavesBookAndLists) {
  const int before = squad()->binder->CurrentPlayersInBinder();
  // The id is kept before the tap, because the card in the book is gone after the sale.
  const qint64 sold = dealt().front()->CardInfo().id;
  tap(*dealt().front());
  ASSERT_TRUE(passUntil([] { return PlayerCard::PlayerCard3DIsActive() && !PageManager::Instance().IsLoading(); }));
  pass(1);
  PlayerCardController3D& card = *PlayerCard::ActivePlayerCard();
  ASSERT_EQ(card.ShownPlayer().id, sold);
  // Each turn gets 0.6 seconds before the side is read again; the contract is on side 3.
  while (card.currentCardSide() < 3) {
    card.CardTurn(1);
    pass(0.6);
  }
  tap(*card.contract->deal->button);
  pass(1);
  tap(*card.contract->deal->button);
  ASSERT_TRUE(passUntil([&] { return squad()->binder->CurrentPlayersInBinder() == before - 1; }));
  EXPECT_EQ(squad()->playerCount->text().toInt(), before - 1);
  pass(3);
  for (const auto* left : dealt()) EXPECT_NE(left->CardInfo().id, sold);
}

TEST_F(SquadTest, ViewAndOrderAreChosenInOneTap) {
  // A copy, taken while the book still has cards dealt. It is needed at the end, when the list has
  // taken the book's place.
  const Zarvo::Player somebody = dealt().front()->CardInfo();
  tap(*squad()->buttonFilter);
  pass(1);
  auto question = onTop<SquadFilter_ModalContent>();
  ASSERT_TRUE(question);
  tap(*qobject_cast<SceneItem*>(question->views->childItems()[Squad_Slide::STATS]));
  pass(1);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  EXPECT_TRUE(squad()->squadListView->isActiveInScene());
  EXPECT_FALSE(squad()->binder->isActiveInScene());

  tap(*squad()->buttonFilter);
  pass(1);
  question = onTop<SquadFilter_ModalContent>();
  // The choices are counted from one less than the values of SortingOption.
  question->orders->OnChosen(int(SortingOption::AGE) - 1);
  pass(1);
  const auto heads = squad()->squadListView->findChild<TableCells*>()->childItems();
  const auto age = std::ranges::find_if(
      heads, [](const QQuickItem* head) { return head->property("term") == "Players/Headers/Age"; });
  ASSERT_NE(age, heads.end());
  // Holds the age in the row before. Ages of 18, 18 and 21 pass, while 21 followed by 18 fails.
  int youngest = 0;
  for (QQuickItem* row : squad()->simpleSquadScroller->content->childItems()) {
    const auto* view = qobject_cast<SimpleCellView*>(row);
    if (!view || !view->isActive()) continue;
    EXPECT_GE(view->playerAgeText->text().toInt(), youngest);
    // The number must also stand under its own heading, give or take 4 units.
    EXPECT_NEAR(view->playerAgeText->worldPosition().x(), qobject_cast<Label*>(*age)->worldPosition().x(), 4);
    youngest = view->playerAgeText->text().toInt();
  }
  // Fails if the loop met no active row, in which case nothing above would have been compared.
  EXPECT_GT(youngest, 0);

  Scroller& list = *squad()->simpleSquadScroller;
  list.setPosition(200);
  live(0.2);
  // News of a trained player refreshes the page, and the list must not jump back to its top.
  PlayerDeals::Instance().OnPlayerTrained.raise(somebody);
  live(0.5);
  EXPECT_EQ(list.position(), 200) << "he goes on with the next one there";
}

/// Somebody who has been asked about one sum doesn't agree to another.
TEST_F(SquadTest, ASaleIsAskedForAnewWhenThePlayersValueFalls) {
  openModal(TooManyPlayersModal{1});
  auto modal = onTop<TooManyPlayers_ModalContent>();
  ASSERT_TRUE(passUntil([&] { return modal->waiting->stage() == Waiting::Stage::Done; }));
  const auto* card = qobject_cast<PlayerCardController2D*>(modal->cards->childItems()[0]);
  const MainButton& sell = *card->sale->buttonSellPlayer;
  Zarvo::Player player = card->CardInfo();
  player.rarity = 2;
  for (const qint64 price : {1'234'567, 1'034'567}) {
    player.sellPrice = price;
    PlayerDeals::Instance().OnPlayerPriced.raise(player);
    // In the second round the button was left at Confirm by the tap before. That it reads Sell
    // again shows that the new price has withdrawn the question.
    EXPECT_EQ(sell.labelText->text(), text("Players/Transfer/Sell"));
    pass(1);
    tap(sell);
    pass(1);
    EXPECT_EQ(sell.labelText->text(), text("Misc/Buttons/Confirm"));
    const Label* sum = sell.property("labelTextCurrency").value<Label*>();
    EXPECT_TRUE(sum->text().endsWith(UtilityFunctions::CashToString(double(price), false)));
  }
}

TEST_F(SquadTest, ARefusedSaleOfAFullSquadIsUndone) {
  openModal(TooManyPlayersModal{1});
  auto modal = onTop<TooManyPlayers_ModalContent>();
  ASSERT_TRUE(passUntil([&] { return modal->waiting->stage() == Waiting::Stage::Done; }));
  pass(0.5);
  auto* card = qobject_cast<PlayerCardController2D*>(modal->cards->childItems()[0]);
  const QString before = modal->amountOfPlayersToSellText->text();
  const auto sell = [&] {
    tap(*card->sale->buttonSellPlayer);
    pass(0.5);
    // Some sales ask for a second tap and some don't, so the button itself is asked.
    if (card->sale->buttonSellPlayer->useConfirm) tap(*card->sale->buttonSellPlayer);
    pass(0.5);
  };
  // The refusal is used up by one request: the second sell() below succeeds though nothing takes
  // it back.
  server.fail("player/sell-player", {.body = R"({"error": "squad_too_small"})"});
  sell();
  ASSERT_TRUE(passUntil([] { return opened<StaffSpeech>(); }));
  Modal::Instance().Hide();
  pass(1.2);
  EXPECT_FALSE(card->HasBeenSold());
  EXPECT_EQ(modal->amountOfPlayersToSellText->text(), before);
  // The lesson is opened again so that its being done afterwards can only come from the sale that
  // succeeds.
  TutorialProgress::MarkEventAsUncompleted(TutorialEvent::SQUAD_CHECK_SELLPLAYER_EVENT);
  sell();
  ASSERT_TRUE(passUntil([&] { return card->HasBeenSold(); }));
  EXPECT_TRUE(isDone(TutorialEvent::SQUAD_CHECK_SELLPLAYER_EVENT)) << "the game needn't teach him any more";
  EXPECT_NE(modal->amountOfPlayersToSellText->text(), before);

  const auto* next = qobject_cast<PlayerCardController2D*>(modal->cards->childItems()[1]);
  // Sold past the dialog's own button. The card in the dialog must hear of it all the same.
  PlayerDeals::Instance().SellPlayer(next->CardInfo(), {*modal, [](const PlayerDeals::Answer&) {}});
  EXPECT_TRUE(passUntil([&] { return next->HasBeenSold(); })) << "he was sold by his large card";

  const auto* last = qobject_cast<PlayerCardController2D*>(modal->cards->childItems()[2]);
  // Unlike squad_too_small, this error means that the player is gone already, so the card ends up
  // as sold and isn't restored.
  server.fail("player/sell-player", {.body = R"({"error": "player_not_found"})"});
  PlayerDeals::Instance().SellPlayer(last->CardInfo(), {*modal, [](const PlayerDeals::Answer&) {}});
  EXPECT_TRUE(passUntil([&] { return last->HasBeenSold(); })) << "he was sold on another device";
}
