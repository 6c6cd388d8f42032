#include "AtTheHub.h"
#include "account/DataManager.h"
#include "players/PlayerCard.h"
#include "players/card/PlayerCardController3D.h"
#include "practice_server/world/World.h"

/// The large card of one of the user's players.
class PlayerCardTest : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    server.change([this](World& world) {
      for (const Club& club : world.clubs()) {
        for (const Player& player : club.squad) {
          (club.id() == DataManager::Instance().CLUBID ? own_ : others_).push_back(player.id);
        }
      }
    });
  }
  void TearDown() override { PlayerCard::ClosePlayerCard3D(); }

  PlayerCardController3D& open(qint64 player) {
    PlayerCard::GeneratePlayerCard3D(player);
    EXPECT_TRUE(passUntil([] { return !PageManager::Instance().IsLoading(); }));
    pass(0.6);
    return *PlayerCard::activePlayerCard();
  }

  std::vector<qint64> own_, others_;
};

TEST_F(PlayerCardTest, TurnsByItselfByButtonAndUnderTheFingerAndClosesWithTheBackKey) {
  PlayerCardController3D& card = open(own_[3]);
  EXPECT_EQ(card.currentCardSide(), 1);
  EXPECT_FALSE(card.front->guiPlayerSurnameLabel->text().isEmpty());
  pass(2);
  EXPECT_EQ(card.currentCardSide(), 2);
  tap(*card.buttonSlideRight);
  pass(1);
  EXPECT_EQ(card.currentCardSide(), 3);
  drag({0, 0}, {300, 0}, 0.2);
  pass(1);
  EXPECT_EQ(card.currentCardSide(), 2) << "one turn for each gesture";

  PlayerCard::GeneratePlayerCard3D(own_[4]);
  EXPECT_EQ(PlayerCard::activePlayerCard(), &card) << "there is one card at a time";
  pressKey(Qt::Key_Escape);
  pass(1);
  EXPECT_FALSE(PlayerCard::playerCard3DIsActive());
}

TEST_F(PlayerCardTest, OfNobodyCanOnlyBeClosed) {
  server.fail("player/get-player", {.body = R"({"error": "unknown"})"});
  PlayerCardController3D& card = open(1);
  pass(3);
  EXPECT_EQ(card.currentCardSide(), 1);
  EXPECT_FALSE(card.buttonSlideRight->isActiveInScene());
  tap(*card.buttonClose);
  pass(1);
  EXPECT_FALSE(PlayerCard::playerCard3DIsActive());
}
