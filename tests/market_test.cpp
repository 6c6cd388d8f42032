#include "AtTheHub.h"
#include "account/DataManager.h"
#include "market/search/TransferSelectValue_ModalContent.h"
#include "market/search/Transfer_Slide.h"
#include "market/weakest_link/TransferSelect_Slide.h"
#include "players/PlayerCard.h"
#include "players/card/PlayerCardController3D.h"
#include "practice_server/world/World.h"

/// The transfer market, as a manager finds it who has learned how it works.
class MarketTest : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    server.change([](World& world) {
      for (Club& club : world.clubs()) club.cash = 50'000'000;
    });
    show(PageState::Page_Transfer);
    ASSERT_TRUE(passUntil([] { return slide<Transfer_Slide>() && isDone(*slide<Transfer_Slide>()->waiting); }));
    pass(1);
  }
  void TearDown() override {
    PlayerCard::ClosePlayerCard3D();
    DataManager::Instance().SetTransferSearchComparison(nullptr);
  }

  template <class Wanted>
  static Wanted* slide() {
    return qobject_cast<Wanted*>(PageManager::Instance().CurrentSlide.data());
  }
  static bool isDone(const Waiting& waiting) { return waiting.stage() == Waiting::Stage::Done && !waiting.isLoading(); }
  static void show(PageState page) { PageManager::Instance().ShowPage(page); }

  void search() {
    tap(*slide<Transfer_Slide>()->buttonSearch);
    ASSERT_TRUE(passUntil([] { return isDone(*slide<Transfer_Slide>()->results->waiting); }));
    pass(2);
  }
};

TEST_F(MarketTest, FromTheWeakestLinkToThePlayerWhoReplacesHim) {
  tap(*slide<Transfer_Slide>()->buttonSelectPlayer);
  ASSERT_TRUE(passUntil([] {
    auto* page = slide<TransferSelect_Slide>();
    return page && page->mainObject->isActive();
  }));
  pass(1);
  auto& choice = *slide<TransferSelect_Slide>();
  EXPECT_TRUE(choice.weakestSign->isActive());
  const LineUp::Player chosen = *choice.playersOnField->lineUp().starters().back();
  tap(*choice.playersOnField->At(chosen.fieldPositionEnum));
  EXPECT_EQ(choice.playerCard->CardInfo().id, chosen.id);
  tap(*choice.selectButton);
  ASSERT_TRUE(passUntil([] { return slide<Transfer_Slide>() && isDone(*slide<Transfer_Slide>()->waiting); }));
  pass(1);
  EXPECT_EQ(slide<Transfer_Slide>()->playerCard->CardInfo().id, chosen.id);

  search();
  const Zarvo::Player found = slide<Transfer_Slide>()->results->binder->places().front()->CardInfo();
  EXPECT_GT(found.GetBestQualityVal(), 0);
  tap(*slide<Transfer_Slide>()->results->binder->places().front());
  ASSERT_TRUE(passUntil([] { return PlayerCard::playerCard3DIsActive() && !PageManager::Instance().IsLoading(); }));
  pass(1);
  PlayerCard::activePlayerCard()->CardTurn(1);
  pass(1);
  const QPointF button = PlayerCard::activePlayerCard()->skills->deal->button->worldPosition();
  for (int i = 0; i < 4; ++i) {  // a restless finger pays once
    tap(button);
    pass(0.6);
  }
  ASSERT_TRUE(passUntil([] { return PageManager::Instance().CurrentPageState == PageState::Page_Tactics; }));
  server.change([&](World& world) {
    const Club& own = *world.findClub(DataManager::Instance().CLUBID);
    EXPECT_EQ(std::ranges::count(own.squad, found.id, &Player::id), 1);
    EXPECT_EQ(own.cash + own.books.today[TransferOut] * -1, 50'000'000);
    EXPECT_EQ(std::ranges::count(world.transfers(), found.id, &Transfer::player), 1);
  });
}
