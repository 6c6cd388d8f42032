#include "match3d/MovingClip.h"

#include "match3d/play/Pitch.h"
#include "testing/Play.h"

namespace {

constexpr double step = 0.1;  // seconds

QVector3D feet(const MovingClip::Person& person) { return person.standing.map(QVector3D()); }

}  // namespace

TEST(MovingClipTest, EveryClipIsPlayedByHumanBeings) {
  constexpr double fastest = 9.5;  // metres a second
  for (const QString& name : StoryBook::Instance().clips()) {
    SCOPED_TRACE(name.toStdString());
    const MovingClip clip(name);
    MovingClip::Moment before = clip.at(0);
    for (double seconds = step; seconds < clip.length(); seconds += step) {
      const MovingClip::Moment now = clip.at(seconds);
      for (std::size_t i = 0; i < now.people.size(); ++i) {
        const double way = double((feet(now.people[i]) - feet(before.people[i])).length());
        EXPECT_LT(way, fastest * (now.seconds - before.seconds) + 0.01) << "person " << i << " at " << seconds;
      }
      if (now.ball) EXPECT_GE(now.ball->y(), ballRadius - 0.001f) << "at " << seconds;
      before = now;
    }
  }
}

TEST(MovingClipTest, AGoalEndsInTheNet) {
  const MovingClip clip("goal_top_left");
  const auto end = clip.at(clip.length());
  ASSERT_EQ(end.netHits.size(), 1U);
  EXPECT_LT(end.ball->z(), 0);
  EXPECT_LT(std::abs(end.ball->x()), goalWidth / 2);
  EXPECT_LT(end.ball->y(), goalHeight);
}
