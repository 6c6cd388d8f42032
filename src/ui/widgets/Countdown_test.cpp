/*
 * Checks how a countdown writes the time left, when it calls its listeners and how it treats time
 * away from the screen. The tests drive the clock with pass and frame, then read the text and
 * count the calls.
 */
#include "ui/widgets/Countdown.h"

#include "testing/Play.h"

using testing::ElementsAre;

class CountdownTest : public Play {
 protected:
  /// Labels lay themselves out once they are complete, as in a template.
  CountdownTest() { static_cast<QQmlParserStatus&>(timer).componentComplete(); }

  Countdown timer{stage().canvas()};
};

TEST_F(CountdownTest, WritesTheTimeLeft) {
  const std::pair<double, const char*> cases[]{{-3, "0:00"},          {0.5, "0:00"},        {59.5, "0:59"},
                                               {247, "4:07"},         {3725, "1:02:05"},    {36000, "10:00:00"},
                                               {86700, "1d 0:05:00"}, {90001, "1d 1:00:01"}};
  // Negative time reads as zero and fractions are cut off, so 59.5 gives "0:59". Days come first:
  // 90001 is 86400 + 3600 + 1, hence "1d 1:00:01".
  for (const auto& [seconds, words] : cases) EXPECT_EQ(timer.SecondsToTimeString(seconds), words);

  timer.HideSeconds = true;
  timer.SetPreText("in ").SetPostText("!").SetSplitterText("D", "h ", "m", "s");
  EXPECT_EQ(timer.SecondsToTimeString(3725), "in 1h 2m!");
  timer.showOnlyDays = true;
  EXPECT_EQ(timer.SecondsToTimeString(2 * 86400), "in 2 days!");
}

TEST_F(CountdownTest, TellsEverySecondAndOnceTheEnd) {
  std::vector<int> updates;
  int ends = 0;
  timer.OnCountdownUpdate.add(timer, [&](double passed) { updates.push_back(int(passed)); });
  timer.OnCountdownEnd.add(timer, [&](double) { ++ends; });

  timer.SetSeconds(2.5).Play();
  pass(2.2);
  EXPECT_THAT(updates, ElementsAre(1, 2));
  EXPECT_EQ(ends, 0);
  pass(3);
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(timer.text(), timer.onZero);

  // A new length keeps the time already passed: 2.2 + 3 + 1 = 6.2 of 10 seconds leaves 3.8, shown
  // as "0:03". The end can then come a second time.
  timer.SetSeconds(10);
  pass(1);
  EXPECT_EQ(timer.text(), "0:03");
  pass(5);
  EXPECT_EQ(ends, 2);
}

TEST_F(CountdownTest, CountsWhileNobodySeesIt) {
  int ends = 0;
  timer.OnCountdownEnd.add(timer, [&](double) { ++ends; });
  timer.SetSeconds(10).Play();
  pass(2);
  // 10 - 2 - 5 leaves 3 seconds, and the frame after it takes a little more, hence "0:02".
  frameLoop().wasAway.raise(5);
  frame();
  EXPECT_EQ(timer.text(), "0:02");
  timer.setActive(false);
  pass(1.5);
  timer.setActive(true);
  frame();
  EXPECT_EQ(timer.text(), "0:01");
  frameLoop().wasAway.raise(30);
  frame();
  EXPECT_EQ(ends, 1);
}
