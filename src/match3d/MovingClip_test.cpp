#include "match3d/SeenClip_test.h"

/// What else one sees in them is tested in tests/clips.
TEST(MovingClipTest, IsPlayedByHumanBeingsAndFilmedByOneWhoKeepsThemInThePicture) {
  constexpr double fastest = 9.5;  // metres a second
  watchAll([](const SeenClip& clip) {
    MovingClip::Moment before = clip.at(0);
    for (double seconds = step; seconds < clip.length(); seconds += step) {
      const MovingClip::Moment& now = clip.at(seconds);
      for (std::size_t i = 0; i < now.people.size(); ++i) {
        const double way = double((feet(now.people[i]) - feet(before.people[i])).length());
        EXPECT_LT(way, fastest * (now.seconds - before.seconds) + 0.01) << "person " << i << " at " << seconds;
      }
      if (now.ball) EXPECT_GE(now.ball->y(), ballRadius - 0.001f) << "at " << seconds;

      const Story::CameraShot& shot = clip.story.shots[clip.shotAt(seconds)];
      if (clip.has(shot.whom)) {
        const MovingClip::Person& person = now.people[clip.numberOf(shot.whom)];
        EXPECT_FALSE(person.isInTheWay) << shot.whom.toStdString() << " at " << seconds;
        EXPECT_TRUE(isInPicture(now.camera, person.crown)) << shot.whom.toStdString() << "'s head at " << seconds;
      }
      if (shot.camera == "net_wide" && isInGoal(now.ball)) {
        EXPECT_TRUE(isInPicture(now.camera, *now.ball)) << "the ball at " << seconds;
      }
      before = now;
    }
  });
}
