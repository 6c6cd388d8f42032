/*
 * Checks that a model drops the old picture as soon as another player comes, both when that
 * picture is shown and when it is still being drawn.
 */
#include "presentation3d/items/PlayerModel.h"

#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"
#include "testing/Play.h"

namespace {

Zarvo::Player playerWith(const char* hairColour) {
  Zarvo::Player player = ScriptForDefaultZarvoSelectionModel::Player();
  player.appearance->hair_color = hairColour;
  return player;
}

class PlayerModelTest : public Play {
 protected:
  // Without a size nothing would be drawn, and the sizes must be equal for the pictures to be
  // compared.
  PlayerModelTest() {
    for (PlayerModel* model : {&card, &another}) {
      model->setParentItem(stage().canvas());
      model->setSize({60, 90});
    }
  }

  PlayerModel card, another;
};

}  // namespace

TEST_F(PlayerModelTest, ACardNeverShowsWhoWasOnItBefore) {
  card.SetPlayer(playerWith("FF0000"));
  ASSERT_TRUE(passUntil([&] { return card.hasImage(); }));
  card.SetPlayer(playerWith("00FF00"));
  EXPECT_FALSE(card.hasImage());

  frame();  // he is being drawn when the next one comes
  card.SetPlayer(playerWith("0000FF"));
  // This model held nobody before, so its picture shows what the card must look like without a
  // trace of the green-haired player.
  another.SetPlayer(playerWith("0000FF"));
  ASSERT_TRUE(passUntil([&] { return card.hasImage() && another.hasImage(); }));
  EXPECT_EQ(card.image(), another.image());
}
