#include "platform/scene/Templates.h"
#include "squad/chant/MotivationHitSystem.h"
#include "squad/chant/MotivationSongs.h"
#include "testing/Play.h"

class ChantTest : public Play {
 protected:
  ~ChantTest() override { delete &chant; }  // it would take the taps of the tests to come

  MotivationHitSystem& chant = *copyTemplate<MotivationHitSystem>("Games/MotivationHitSystem", stage().canvas());
};

TEST_F(ChantTest, AWordIsGreenWhenItsBallIsTappedInTheZone) {
  double hits = -1;
  chant.OnSongEnd = [&](double share) { hits = share; };
  chant.Begin({"Stay cool!"});
  tap(*chant.Lanes()[1]);
  EXPECT_EQ(chant.songText->text(), "Stay <color=red>cool!</color>") << "too soon";
  pass(4.3);
  tap(*chant.Lanes()[0]);
  EXPECT_EQ(chant.songText->text(), "<color=green>Stay</color> <color=red>cool!</color>");
  chant.LaneClicked(5);  // no ball rolls there
  pass(3);
  EXPECT_EQ(hits, 0.5);
}

TEST_F(ChantTest, EachLineHasALaneForEveryWord) {
  for (const QString& line : MotivationSongs::Lines()) {
    EXPECT_LE(line.split(' ').size(), int(chant.Lanes().size())) << line.toStdString();
  }
}
