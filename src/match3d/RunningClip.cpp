#include "match3d/RunningClip.h"

#include "match3d/MovingClip.h"
#include "platform/motion/FrameLoop.h"

RunningClip::RunningClip(const ClipAction& action, bool hasNames, std::vector<QColor> shines)
    : film_(std::make_shared<ClipFilm>(action, hasNames, std::move(shines))),
      action_(action),
      startedAt_(gameClock().time()),
      shot_(clip().shotAt(0)) {
  for (const ClipPart& part : action.cast) cast_.insert(part.role, part.player->id);
}

double RunningClip::seconds() const { return gameClock().time() - startedAt_; }

BallSeen RunningClip::ballAt(double seconds) const {
  if (longBall_) return *longBall_;
  BallSeen ball{cast_.value(clip().whoHasBall(seconds)), clip().ballInPlay(seconds)};
  ball.last = clip().lastOfBall(seconds);
  for (const auto [role, place] : clip().whereabouts(seconds).asKeyValueRange())
    ball.people.insert(cast_.value(role), place);
  return ball;
}

bool RunningClip::isBallOnItsWay() const {
  const double now = seconds();
  return clip().ballArrival(now) > now;
}

void RunningClip::playLongBall(const BallSeen& from, double kick, const ClipAction& next,
                               const std::optional<MovingClip::Steal>& steal) {
  film_ = std::make_shared<ClipFilm>(film_->withLongBall(kick, next.firstBall(), !next.staging.isHigh, steal));
  longBall_ = from;
}

void RunningClip::leaveShotTo(ClipAction& next) const {
  if (!next.staging.isKicked || !StoryBook::Instance().isShot(action_.clipName)) return;
  next.staging.shot = std::make_shared<const ClipShown>(ClipShown{action_.clipName, action_.staging});
  next.cast = action_.cast;
}
