#include "stadium/world/StadiumCamera.h"

#include <QtMath>
#include <algorithm>
#include <stdexcept>

#include "account/OfUser.h"
#include "presentation3d/drawing/widenFor.h"

namespace {

constexpr double cameraTweenSpeed = 1.5;  // seconds
constexpr double attentionTime = 0.4;     // seconds
constexpr double stepTime = 0.1;          // seconds until a drag may go on to the next stop
constexpr std::array<double, 4> angles{45, 20, -10, -45};
constexpr std::array<double, 3> heights{210, 310, 410};
constexpr std::array<std::array<double, 3>, 3> distances{{{300, 300, 200}, {400, 400, 400}, {700, 700, 700}}};

constexpr double usualField = 38, narrowerBy = 30;  // degrees

const QVector3D island(0, 8, 0);

/// Where the camera stood last, for the next visit.
OfUser<std::tuple<StadiumCamera::CameraHorizontalPostion, StadiumCamera::CameraVerticalPostion,
                  StadiumCamera::ZoomLevelState>>
    lastPosition;

/// The last part of the easing moves nothing by a full pixel, but would still need a new picture for each frame: it is
/// cut off.
constexpr double seenShare = 0.7;  // of its time
double untilNobodySees(double time) { return ease::outExpo(seenShare * time) / ease::outExpo(seenShare); }

/// Goes so many stops on, or back where `by` is negative, but not past the first or the last one.
template <class Stop>
Stop moved(Stop stop, int by, Stop last) {
  return Stop(std::clamp(int(stop) + by, 0, int(last)));
}

}  // namespace

double StadiumCamera::GetCameraDistanceFromOrigin(ZoomLevelState zoom, CameraVerticalPostion height) {
  return distances.at(std::size_t(zoom)).at(std::size_t(height));
}

void StadiumCamera::Glide(double Pose::*part, double goal, double seconds, Tween::Id& running,
                          std::function<void()> onEnd) {
  tweens().cancel(running);
  goal_.*part = goal;
  const auto write = [this, part](double now) {
    now_.*part = now;
    OnMove.raise();
  };
  running = tween::value(*this, now_.*part, goal, seenShare * seconds, write)
                .ease(untilNobodySees)
                .onEnd(std::move(onEnd))
                .id();
}

void StadiumCamera::EndStepSoon() {
  tween::after(*this, stepTime, [this] { isCameraAnimating_ = false; });
}

void StadiumCamera::UpdateZoomState(int direction) {
  currentZoomState_ = moved(currentZoomState_, direction, ZoomLevelState::FAR);
  SaveCameraPosition();
  Glide(&Pose::distance, GetCameraDistanceFromOrigin(currentZoomState_, currentCameraVerticalPostion_),
        0.3 * cameraTweenSpeed, zooming_);
  OnStop.raise();
}

void StadiumCamera::UpdateVerticalCameraPosition(int direction, std::optional<CameraVerticalPostion> vPos) {
  EndStepSoon();
  currentCameraVerticalPostion_ =
      vPos.value_or(moved(currentCameraVerticalPostion_, direction, CameraVerticalPostion::HIGH));
  SaveCameraPosition();
  Glide(&Pose::height, heights.at(std::size_t(currentCameraVerticalPostion_)), cameraTweenSpeed, rising_,
        [this] { isCameraAnimating_ = false; });
  OnStop.raise();
}

void StadiumCamera::UpdateHorizontalCameraPosition(int direction, std::optional<CameraHorizontalPostion> hPos) {
  EndStepSoon();
  currentCameraHorizontalPostion_ =
      hPos.value_or(moved(currentCameraHorizontalPostion_, direction, CameraHorizontalPostion::POS4));
  Glide(&Pose::angle, angles.at(std::size_t(currentCameraHorizontalPostion_)), cameraTweenSpeed, turning_,
        [this] { isCameraAnimating_ = false; });
  OnStop.raise();
}

void StadiumCamera::SaveCameraPosition() const {
  *lastPosition = {currentCameraHorizontalPostion_, currentCameraVerticalPostion_, currentZoomState_};
}

void StadiumCamera::LoadLastCameraPosition() {
  std::tie(currentCameraHorizontalPostion_, currentCameraVerticalPostion_, currentZoomState_) = *lastPosition;
}

/// The opening glide begins further away and a little to the side, just so far that one picture can be bent for the
/// whole way.
void StadiumCamera::LoadPrefabs() {
  constexpr double share = 0.8, turn = 8;  // degrees
  constexpr auto angle = CameraHorizontalPostion::POS2;
  constexpr auto height = CameraVerticalPostion::MID;
  now_ = {.angle = angles[std::size_t(angle)] + turn,
          .height = share * heights[std::size_t(height)],
          .distance = share * GetCameraDistanceFromOrigin(currentZoomState_, height)};
  UpdateZoomState(0);
  UpdateVerticalCameraPosition(0, height);
  UpdateHorizontalCameraPosition(0, angle);
}

void StadiumCamera::LookAt(QVector3D place, double aside, bool isNear) {
  place_ = place;
  aside_ = aside;
  Glide(&Pose::attention, 1, attentionTime, attending_);
  Glide(&Pose::narrower, isNear ? narrowerBy : 0, attentionTime, narrowing_);
}

void StadiumCamera::LookBack() {
  Glide(&Pose::attention, 0, attentionTime, attending_);
  Glide(&Pose::narrower, 0, attentionTime, narrowing_);
}

Camera StadiumCamera::ViewFrom(const Pose& pose) const {
  const double turn = qDegreesToRadians(pose.angle);
  const QVector3D eye(float(-std::sin(turn) * pose.distance), float(pose.height),
                      float(std::cos(turn) * pose.distance));
  Camera camera{.eye = eye, .fieldOfView = float(usualField - pose.narrower)};
  widenFor(picture, camera);
  // What is looked at moves aside when the target moves the other way.
  const QVector3D right = unit(QVector3D::crossProduct(place_ - eye, {0, 1, 0}));
  const double seen = 2 * (place_ - eye).length() * std::tan(qDegreesToRadians(double(camera.fieldOfView) / 2));
  const QVector3D target = place_ + right * float(aside_ * seen);
  camera.target = island + (target - island) * float(pose.attention);
  return camera;
}

bool StadiumCamera::IsGliding() const {
  const std::array glides{turning_, rising_, zooming_, attending_, narrowing_};
  return std::ranges::any_of(glides, [](Tween::Id glide) { return tweens().isRunning(glide); });
}
