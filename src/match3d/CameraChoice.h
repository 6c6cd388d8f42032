#pragma once

#include "match/clips/ClipAction.h"

class RunningClip;

/// Through which camera the next clip is seen. Whenever a scene comes again, be it in another match, it's another one.
class CameraChoice {
 public:
  CameraChoice();

  /// All cameras stay on one side of the pitch: the home club plays to the right. Play goes on from the ball, on the
  /// side where that is. Nobody is alone in the picture on both sides of a cut: he would jump. Before the first clip
  /// there is none.
  void choose(ClipAction& next, const BallSeen& ball, const RunningClip* before, bool isShootOut);
  /// The next ones who miss are sorry in another way than who does so here, and the next kicks of a shoot-out don't
  /// look like this one. The same kick goes to the other side when it comes again.
  void remember(const ClipAction& clip);
  /// The camera and side of the last one.
  int last() const { return last_; }
  /// For another look at a goal.
  int nextLook() { return ++look_; }

 private:
  struct Kick {
    QString scene, camera;
    bool operator==(const Kick&) const = default;
  };
  static Kick kickOf(const ClipAction& clip);

  QStringList sorrows_;      // of the last ones who have missed
  std::vector<Kick> kicks_;  // of a shoot-out
  int last_ = 0;
  int look_;
};
