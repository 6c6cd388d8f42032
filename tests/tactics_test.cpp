#include <random>

#include "Online.h"
#include "app/AppManager.h"
#include "app/LoginManager.h"
#include "tactics/lineup/LineUpSaver.h"
#include "tactics/page/Tactics_Page.h"
#include "tactics/presets/TacticsPresetSelect_ModalContent.h"
#include "ui/navigation/PageManager.h"

/// The line-up of a club in the practice server's world.
class TacticsTest : public Online {
 protected:
  using Player = LineUp::Player;

  void SetUp() override {
    AppManager::Instance().GoToLoginPage();
    ASSERT_TRUE(passUntil([] { return LoginManager::Instance().isConnected; }));
    ASSERT_TRUE(open());
  }

  bool open() {
    const QPointer<OrvanePage> before = PageManager::Instance().CurrentPage;
    PageManager::Instance().ShowPage(PageState::Page_Tactics);
    const bool isOpen = passUntil([&] { return !before && slide() && !lineUp().squad().empty(); });
    pass(1);
    return isOpen;
  }

  Tactics_Slide* slide() const { return qobject_cast<Tactics_Slide*>(PageManager::Instance().CurrentSlide.data()); }
  TacticsField& field() const { return *slide()->tacticsField; }
  const LineUp& lineUp() const { return field().lineUp(); }

  /// What the server would play the next match with.
  LineUp atTheServer() {
    std::optional<LineUp> told;
    APICallManager::Instance().Post(
        {}, "tactics/get-tactics",
        {owner, [&](const Json& reply) { told = LineUp(recordFrom<TacticsReply>(reply.at("data")).players); }});
    EXPECT_TRUE(passUntil([&] { return told.has_value(); }));
    return told.value_or(LineUp());
  }

  /// Pitch, records and server hold one line-up.
  void expectOneLineUp() {
    for (const LineUp::Position place : LineUp::places()) {
      const Player* player = lineUp().at(place);
      const FieldPositionBox& shown = *field().At(place);
      ASSERT_EQ(shown.isActive(), player != nullptr) << place;
      if (player) EXPECT_EQ(shown.playerbox->text_Name->shownText(), player->name.lastName);
    }
    bool isSaved = false;
    LineUpSaver::Instance().WhenSaved({owner, [&] { isSaved = true; }});
    ASSERT_TRUE(passUntil([&] { return isSaved; }));
    const LineUp told = atTheServer();
    EXPECT_EQ(told.formation(), lineUp().formation());
    EXPECT_EQ(told.ids(), lineUp().ids());
    EXPECT_EQ(told.strength(), lineUp().strength());
    EXPECT_EQ(slide()->strength->strength->text(), QString::number(lineUp().strength()));
  }

  QPointF placeOf(LineUp::Position position) const { return field().At(position)->worldPosition(); }
  qint64 at(LineUp::Position position) const {
    const Player* player = lineUp().at(position);
    return player ? player->id : 0;
  }
  TacticsPlayerRow& firstReserve() const {
    return *qobject_cast<TacticsPlayerRow*>(slide()->tacticsList->tacticsScroller->CellViewAt(0));
  }

  /// Holds a player until he comes along, and lets him go elsewhere.
  void carry(QPointF from, QPointF to) {
    press(from);
    pass(0.4);
    moveTo((from + to) / 2);
    EXPECT_TRUE(slide()->flyingMan->isActive());
    pass(0.3);  // places make room
    moveTo(to);
    lift();
    pass(1);
  }
};

TEST_F(TacticsTest, APlayerIsTappedAndThenHisPlace) {
  const qint64 left = at(Player::ML), right = at(Player::MR);
  tap(placeOf(Player::ML));
  pass(0.5);
  EXPECT_TRUE(slide()->sidebar->isActive());
  EXPECT_TRUE(field().At(Player::OML)->isActive()) << "free places are shown";
  tap(placeOf(Player::MR));
  pass(1);
  EXPECT_EQ(at(Player::ML), right);
  EXPECT_EQ(at(Player::MR), left);
  expectOneLineUp();

  const qint64 newcomer = firstReserve().player();
  tap(firstReserve());
  pass(0.5);
  EXPECT_FALSE(field().At(Player::OML)->isActive()) << "there is no room for a twelfth";
  tap(placeOf(Player::ML));
  pass(1);
  EXPECT_EQ(at(Player::ML), newcomer);
  expectOneLineUp();
}

TEST_F(TacticsTest, APlayerIsCarriedToHisPlaceOrOffThePitch) {
  const qint64 forward = at(Player::FCL), newcomer = firstReserve().player();
  carry(placeOf(Player::FCL), placeOf(Player::SUB3));
  EXPECT_EQ(at(Player::SUB3), forward);
  carry(firstReserve().worldPosition(), placeOf(Player::GK));
  EXPECT_EQ(at(Player::GK), newcomer);
  carry(placeOf(Player::GK), slide()->tacticsList->worldPosition());
  EXPECT_EQ(at(Player::GK), 0);
  expectOneLineUp();

  const auto before = lineUp().ids();
  carry(placeOf(Player::SUB3), {0, 330});  // nowhere
  EXPECT_EQ(lineUp().ids(), before);
  EXPECT_FALSE(slide()->sidebar->isActive());
}

TEST_F(TacticsTest, WhateverIsMovedThereIsOneLineUp) {
  std::mt19937 dice(7);
  const auto pick = [&](std::size_t size) { return std::uniform_int_distribution<std::size_t>(0, size - 1)(dice); };
  const auto anybody = [&] { return lineUp().squad()[pick(lineUp().squad().size())].id; };
  const auto anywhere = [&] { return LineUp::places()[pick(LineUp::places().size())]; };
  for (int round = 0; round < 5 && !HasFailure(); ++round) {
    for (int move = 0; move < 15; ++move) {
      if (pick(4) == 0)
        field().RemovePlayerFromField(anybody());
      else
        field().SetPlayerFieldBox(anywhere(), anybody());
      if (pick(3) == 0) pass(0.1);
    }
    if (round % 2 == 0) expectOneLineUp();
    const auto left = lineUp().ids();
    ASSERT_TRUE(open());  // the page is left at once, and opened again
    EXPECT_EQ(lineUp().ids(), left);
  }
  expectOneLineUp();
}

class PresetsTest : public TacticsTest {
 protected:
  TacticsPresetSelect_ModalContent& presets() {
    if (!Modal::Instance().IsVisible()) {
      tap(*slide()->button_Refresh);
      pass(0.5);
    }
    return *dynamic_cast<TacticsPresetSelect_ModalContent*>(Modal::Instance().CurrentContent());
  }
  void chooseFormation(int tile) { tap(*qobject_cast<SceneItem*>(presets().formations->childItems()[tile])); }
  void chooseLineUp(int choice) { tap(*qobject_cast<SceneItem*>(presets().lineUps->childItems()[choice])); }
  void apply() {
    tap(*presets().applyButton);
    pass(0.2);
  }
};

TEST_F(PresetsTest, ANewTeamIsKeptThoughThePageIsLeftAtOnce) {
  chooseFormation(1);
  chooseLineUp(0);
  apply();
  EXPECT_EQ(Formations::nameOf(lineUp().formation()), "4-1-2-2-1");
  const auto best = lineUp().ids();
  EXPECT_EQ(best.size(), 16u);
  ASSERT_TRUE(open());
  EXPECT_EQ(lineUp().ids(), best);
  expectOneLineUp();
  EXPECT_EQ(server.requests("tactics/set-full-lineup").size(), 1u);
}

TEST_F(PresetsTest, AKeptLineUpComesBack) {
  const auto kept = lineUp().ids();
  chooseLineUp(1);
  chooseFormation(4);  // an empty place
  Modal::Instance().Hide();
  pass(0.5);
  for (const LineUp::Position place : {Player::GK, Player::SUB4, Player::FCL}) {
    field().SetPlayerFieldBox(place, firstReserve().player());
    pass(0.1);
  }
  field().RemovePlayerFromField(at(Player::SUB1));

  apply();
  EXPECT_NE(presets().text_error->text(), "") << "one is missing";
  chooseLineUp(1);
  chooseFormation(4);
  apply();
  pass(1);
  EXPECT_EQ(lineUp().ids(), kept);
  pass(LineUpSaver::quietTime);
  expectOneLineUp();
}
