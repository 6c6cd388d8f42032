#include "match/MinuteHand.h"

#include "match/MatchSequence.h"
#include "match/ToldMatch_test.h"

using namespace told;

class MinuteHandTest : public ToldMatch {
 protected:
  void SetUp() override {
    ToldMatch::SetUp();
    hand.isPlayOpen = [this] { return isPlayOpen; };
    Json live = match();
    live["settings"]["live_clips_on"] = true;
    controller.SetMatch({{"data", {{"match", live}, {"is_live", true}}}}, 7);
  }

  /// All at once.
  void tellQuietMinutesUntil(int last) {
    for (int number = controller.currentMinute; number <= last; ++number) {
      Json quiet = minute(number, {});
      quiet["min_length_ms"] = 1;
      controller.LiveConnectionOnMessage(quiet);
    }
    EXPECT_TRUE(passUntil([&] { return controller.currentMinute == last; }));
  }

  MatchSequence sequence{controller};
  MinuteHand hand{controller};
  bool isPlayOpen = true;
};

TEST_F(MinuteHandTest, MinutesThatComeInAHeapPassOneAfterAnother) {
  std::vector<double> moves;
  hand.OnMoved.add(owner, [&] { moves.push_back(gameClock().time()); });
  tellQuietMinutesUntil(5);
  EXPECT_LT(hand.Minute(), 4);
  pass(4);
  EXPECT_EQ(hand.Minute(), 5);
  ASSERT_EQ(moves.size(), 4u);
  for (std::size_t i = 1; i < moves.size(); ++i) EXPECT_GT(moves[i] - moves[i - 1], 0.69);
}

TEST_F(MinuteHandTest, TheClockStandsDuringACornerUnlessItIsFarBehindAndAGoalIsToldInItsMinute) {
  isPlayOpen = false;
  tellQuietMinutesUntil(3);
  pass(3);
  EXPECT_EQ(hand.Minute(), 1);
  tellQuietMinutesUntil(6);
  pass(3);
  EXPECT_EQ(hand.Minute(), 4);
  Json goal = event(homeId, "Goal", goalOf(striker, homeId));
  goal["content"][0]["texts"][0]["effect"] = "goal";
  int toldIn = 0;
  controller.OnMatchAction.add(owner, [&](const MatchAction&) { toldIn = hand.Minute(); });
  controller.LiveConnectionOnMessage(minute(7, {goal}));
  ASSERT_TRUE(passUntil([&] { return toldIn > 0; }));
  EXPECT_EQ(toldIn, 7);
}

TEST_F(MinuteHandTest, WhoComesLateReadsTheMinuteAtOnce) {
  isPlayOpen = false;
  controller.LiveConnectionOnMessage({{"catchup", {{"half1", {{"1", Json::array()}, {"2", Json::array()}}}}}});
  pass(0.1);
  EXPECT_EQ(hand.Minute(), 2);
}
