#pragma once

#include <optional>

#include "platform/Event.h"
#include "platform/motion/Tween.h"
#include "presentation3d/drawing/Scene.h"

/// The one camera of the stadium. It stops at four angles, three heights and three distances, and glides from one to
/// the next. Close by, it looks at a single facility.
class StadiumCamera : public Owner {
 public:
  enum class CameraHorizontalPostion { POS1, POS2, POS3, POS4 };
  enum class CameraVerticalPostion { LOW, MID, HIGH };
  enum class ZoomLevelState { CLOSE, MEDIUM, FAR };

  /// Units of the island, at a stop. Throws std::out_of_range for one that there isn't.
  static double GetCameraDistanceFromOrigin(ZoomLevelState zoom, CameraVerticalPostion height);

  void UpdateZoomState(int direction);
  /// One stop on, or to the one that is given.
  void UpdateVerticalCameraPosition(int direction, std::optional<CameraVerticalPostion> vPos = {});
  void UpdateHorizontalCameraPosition(int direction, std::optional<CameraHorizontalPostion> hPos = {});

  /// From where it was last looked at, until the program ends.
  void LoadLastCameraPosition();
  /// The first sight: as near as the last time, from the usual side.
  void LoadPrefabs();

  /// Puts a place so far left of the picture's middle, in heights of the picture. Near by, nothing else is seen.
  void LookAt(QVector3D place, double aside, bool isNear);
  void LookBack();

  CameraHorizontalPostion Horizontal() const { return currentCameraHorizontalPostion_; }
  CameraVerticalPostion Vertical() const { return currentCameraVerticalPostion_; }
  ZoomLevelState ZoomLevel() const { return currentZoomState_; }
  /// A step has just been taken: the next one waits for a moment.
  bool IsCameraAnimating() const { return isCameraAnimating_; }
  void BeginStep() { isCameraAnimating_ = true; }

  QSizeF picture{16, 9};  // its form

  Camera CurrentView() const { return ViewFrom(now_); }
  /// Where it will stop.
  Camera FinalView() const { return ViewFrom(goal_); }
  bool IsGliding() const;

  Event<> OnMove;  // in every frame in which it glides
  Event<> OnStop;  // another stop was chosen

 private:
  void SaveCameraPosition() const;
  void EndStepSoon();

  struct Pose {
    double angle = 20;  // degrees
    double height = 310, distance = 300;
    double attention = 0;  // 1 when it looks at the place
    double narrower = 0;   // degrees
  };

  Camera ViewFrom(const Pose& pose) const;
  void Glide(double Pose::*part, double goal, double seconds, Tween::Id& running, std::function<void()> onEnd = {});

  CameraHorizontalPostion currentCameraHorizontalPostion_ = CameraHorizontalPostion::POS2;
  CameraVerticalPostion currentCameraVerticalPostion_ = CameraVerticalPostion::MID;
  ZoomLevelState currentZoomState_ = ZoomLevelState::CLOSE;
  bool isCameraAnimating_ = false;

  Pose now_, goal_;
  QVector3D place_;
  double aside_ = 0;

  Tween::Id turning_ = 0, rising_ = 0, zooming_ = 0, attending_ = 0, narrowing_ = 0;
};
