#pragma once

#include <QDateTime>
#include <algorithm>

/// Seconds that pass while the device sleeps, too, and that nobody can set.
double deviceSeconds();

/// The one clock of the game: it stands still within a frame and is moved on by the frame loop. What time it is in the
/// world, the server knows best: the device's clock may be wrong, and be set while we play.
class Clock {
 public:
  /// Seconds since the start, stretched by the time scale.
  double time() const { return time_; }
  double deltaTime() const { return delta_; }

  /// Seconds since the start as the device counts them.
  double unscaledTime() const { return unscaledTime_; }
  double unscaledDeltaTime() const { return unscaledDelta_; }

  /// Whether a moment has come, with a tolerance for the rounding of added frame times.
  bool hasReached(double due, bool unscaled = false) const { return (unscaled ? unscaledTime_ : time_) + 1e-6 >= due; }

  QDateTime utcNow() const {
    return wallTime_.isValid() ? wallTime_ : began_.addMSecs(qRound64((deviceSeconds() - beganAt_) * 1000));
  }
  qint64 unixTime() const { return utcNow().toSecsSinceEpoch(); }

  double timeScale() const { return timeScale_; }
  void setTimeScale(double scale) { timeScale_ = scale; }

  /// The server has said what time it is, in whole seconds, at some moment of those that its answer took.
  void hearTime(const QDateTime& utc, int milliseconds) {
    if (wallTime_.isValid()) return;
    const qint64 ahead = utcNow().msecsTo(utc);
    began_ = began_.addMSecs(std::clamp<qint64>(0, ahead, ahead + 1000 + milliseconds));
  }

  /// From now on the wall time is this one and moves only with the frames.
  void setWallTime(const QDateTime& utc) { wallTime_ = utc; }

  void advance(double seconds) {
    unscaledDelta_ = seconds;
    delta_ = seconds * timeScale_;
    unscaledTime_ += unscaledDelta_;
    time_ += delta_;
    if (wallTime_.isValid()) wallTime_ = wallTime_.addMSecs(qRound64(seconds * 1000));
  }

 private:
  double time_ = 0;
  double delta_ = 0;
  double unscaledTime_ = 0;
  double unscaledDelta_ = 0;
  double timeScale_ = 1;
  double beganAt_ = deviceSeconds();
  QDateTime began_ = QDateTime::currentDateTimeUtc();
  QDateTime wallTime_;
};
