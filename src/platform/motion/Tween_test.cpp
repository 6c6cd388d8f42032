/*
 * Checks tweens on a real scene item while the fixture lets game time pass: where they start, how
 * legs and ends follow each other, and what cancelling spares. The item is both the thing moved
 * and the owner of the tweens.
 */
#include "platform/motion/ItemTween.h"
#include "testing/Play.h"

using testing::DoubleNear;
using testing::ElementsAre;

class TweenTest : public Play {
 protected:
  SceneItem item{stage().canvas()};
  std::vector<std::string> seen;

  auto note(std::string what) {
    return [this, what] { seen.push_back(what); };
  }
};

TEST_F(TweenTest, StartsFromWhereTheItemIsWhenTheDelayEnds) {
  tween::moveXTo(item, 100, 1).delay(1);
  pass(0.5);
  item.setLocalPosition({50, 0});
  pass(1);
  // After 1.5 s the delay is over and half the way from 50 to 100 is done, which makes 75; a start
  // from 0 would give 50.
  EXPECT_NEAR(item.localPosition().x(), 75, 2);
  pass(0.6);
  EXPECT_NEAR(item.localPosition().x(), 100, 0.001);
}

TEST_F(TweenTest, RunsSeveralMotionsOfOneItemAtOnce) {
  tween::fadeTo(item, 0, 0.2);
  tween::scaleTo(item, 2, 0.2);
  tween::turnBy(item, {0, 0, 720}, 0.2);
  pass(0.3);
  EXPECT_EQ(item.opacity(), 0);
  EXPECT_EQ(item.localScale(), QPointF(2, 2));
  EXPECT_EQ(item.turn().z(), 720);
}

TEST_F(TweenTest, MotionsThatEndInOneFrameEndInTheOrderOfTheirStart) {
  tween::fadeTo(item, 0, 0.2).onEnd(note("fade"));
  tween::after(item, 0.2, note("delayed call"));
  // With frames of 1/30 s, 0.19 s falls between the frames at 0.167 and 0.2, so this motion ends
  // no earlier than the others although it is shorter.
  tween::moveXTo(item, 10, 0.19).onEnd(note("move"));
  pass(0.3);
  EXPECT_THAT(seen, ElementsAre("fade", "delayed call", "move"));
}

TEST_F(TweenTest, PingPongComesBackAndRepeatStartsAnew) {
  tween::value(item, 0, 10, 0.1, [this](double value) { item.setX(value); }).pingPong(1).onEnd(note("back"));
  // There and back are two legs of 0.1 s, so 0.25 s is enough.
  pass(0.25);
  EXPECT_EQ(item.x(), 0);
  tween::value(item, 0, 10, 0.1, [this](double value) { item.setX(value); }).repeat(3).onEnd(note("thrice"));
  pass(0.2);
  EXPECT_THAT(seen, ElementsAre("back"));
  pass(0.15);
  EXPECT_THAT(seen, ElementsAre("back", "thrice"));
}

TEST_F(TweenTest, CancellingAnItemsMotionsLeavesItsDelayedCalls) {
  tween::fadeTo(item, 0, 0.2).onEnd(note("fade"));
  tween::after(item, 0.2, note("delayed call"));
  EXPECT_TRUE(tweens().isRunning(item));
  tweens().cancel(item);
  EXPECT_FALSE(tweens().isRunning(item));
  pass(0.3);
  EXPECT_THAT(seen, ElementsAre("delayed call"));
}

TEST_F(TweenTest, FollowsATargetAndEndsWhereItWasSeenLast) {
  auto target = std::make_unique<SceneItem>(stage().canvas());
  target->setLocalPosition({200, 0});
  tween::moveToItem(item, *target, 0.3);
  pass(0.1);
  target->setLocalPosition({0, 100});
  pass(0.1);
  // The target goes after 0.2 of 0.3 s, so the last third aims at the place remembered from the
  // frame before.
  target.reset();
  pass(0.2);
  EXPECT_THAT(item.worldPosition().y(), DoubleNear(100, 0.01));
}

TEST_F(TweenTest, APunchAndAShakeEndWhereTheyStarted) {
  for (const Ease curve : {ease::punch, ease::shake}) {
    EXPECT_EQ(curve(0), 0);
    EXPECT_NE(curve(0.07), 0);
    EXPECT_EQ(curve(1), 0);
  }
}
