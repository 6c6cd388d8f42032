#pragma once

#include "match3d/ClipFilm.h"

/// The clip that is on, or was last, and where one sees ball and people in it.
class RunningClip {
 public:
  /// It begins now.
  RunningClip(const ClipAction& action, bool hasNames, std::vector<QColor> shines);

  const ClipAction& action() const { return action_; }
  const MovingClip& clip() const { return film_->clip(); }
  std::shared_ptr<ClipFilm> film() const { return film_; }
  double startedAt() const { return startedAt_; }
  /// Since it has begun.
  double seconds() const;
  /// Of the story: the one that is on.
  std::size_t shot() const { return shot_; }
  void cutTo(std::size_t shot) { shot_ = shot; }
  /// The only person in the picture; 0 in most.
  qint64 portrayed() const { return playerOf(clip().portrayed(shot_)); }
  qint64 playerOf(const QString& role) const { return cast_.value(role); }
  /// A goal, once more.
  bool isSecondLook() const { return action_.staging.again > 0; }

  BallSeen ball() const { return ballAt(seconds()); }
  BallSeen ballAt(double seconds) const;
  bool isBallOnItsWay() const;
  bool isLongBall() const { return longBall_.has_value(); }
  /// The player who has the ball then, or wins it, hits it to where the next clip begins. That one goes on from here.
  void playLongBall(const BallSeen& from, double kick, const ClipAction& next,
                    const std::optional<MovingClip::Steal>& steal);
  /// When a shot is decided in the next clip, the same people are still there.
  void leaveShotTo(ClipAction& next) const;

 private:
  std::shared_ptr<ClipFilm> film_;
  ClipAction action_;
  double startedAt_;
  std::size_t shot_;
  QHash<QString, qint64> cast_;       // by their parts
  std::optional<BallSeen> longBall_;  // from where it's hit far away
};
