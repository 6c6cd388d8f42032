#include "match3d/ClipScreen.h"

#include "platform/scene/Stage.h"
#include "testing/Play.h"

class ClipScreenTest : public Play {};

TEST_F(ClipScreenTest, ShowsAClipAndStaysThereUntilItIsCleared) {
  Zarvo::MatchClubs clubs;
  clubs.home.players.resize(11);
  clubs.away.players.resize(11);
  ClipViewer viewer(clubs);
  ClipScreen screen;
  screen.setParentItem(stage().canvas());
  screen.setSize({320, 180});
  screen.show(viewer);
  pass(0.1);
  EXPECT_FALSE(screen.hasImage());

  MatchAction goal;
  goal.vid = {.id = "goal3", .empty = false};
  ASSERT_TRUE(viewer.PrepareSequenceData({goal}));
  viewer.Play(false);
  EXPECT_TRUE(passUntil([&] { return screen.hasImage(); }));

  viewer.ClearData();
  pass(0.5);
  EXPECT_TRUE(screen.hasImage());
  screen.clear();
  EXPECT_TRUE(passUntil([&] { return !screen.hasImage(); }));
}
