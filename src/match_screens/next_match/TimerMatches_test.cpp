/*
 * Plays the countdown through its end and a second showing.
 */
#include "match_screens/next_match/TimerMatches.h"

#include "testing/Play.h"

using TimerMatchesTest = Play;

TEST_F(TimerMatchesTest, MakesWayForTheButtonAndStartsAnewWhenShownAgain) {
  TimerMatches timer(stage().canvas());
  SceneItem clock(&timer), button(&timer);
  Label time(&clock);
  timer.timerObject = &clock;
  timer.timerButtonObject = &button;
  timer.timeLeftText = &time;
  for (SceneItem* item : std::initializer_list<SceneItem*>{&timer, &clock, &button, &time}) {
    // No QML engine builds these items, so their completion is called by hand.
    static_cast<QQmlParserStatus*>(item)->componentComplete();
  }
  pass(0.1);
  // 79999.9 is cut to 79999 seconds: 22 hours, 13 minutes, 19 seconds.
  EXPECT_EQ(time.text(), "22:13:19");
  timer.timeLeftBeforeMatch = 545.9;
  pass(0.1);
  EXPECT_EQ(time.text(), "9:05");
  EXPECT_FALSE(button.isActive());

  timer.timeLeftBeforeMatch = 0.01;
  pass(0.1);
  EXPECT_TRUE(button.isActive());
  EXPECT_FALSE(clock.isActive());

  // Off and on again runs onEnable, which resets the time.
  timer.setActive(false);
  timer.setActive(true);
  pass(0.1);
  EXPECT_TRUE(clock.isActive());
  EXPECT_EQ(time.text(), "22:13:19");
}
