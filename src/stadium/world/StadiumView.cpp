#include "stadium/world/StadiumView.h"

#include <QQuickWindow>

#include "platform/scene/Mirror.h"
#include "presentation3d/landscape/Projection.h"

static constexpr double dragThreshold = 0.02;  // of the screen

StadiumView::StadiumView(QQuickItem* parent) : SceneView(parent) {
  takesTaps = true;
  camera.OnMove.add(*this, [this] { redrawScene(); });
  eachFrame([this] { followPinch(); });
}

void StadiumView::Show(std::shared_ptr<StadiumWorld> world) {
  world_ = std::move(world);
  redrawScene();
}

/// While the camera glides every picture counts; once it stands, one with smooth edges follows, and nothing more.
SceneView::Drawing StadiumView::nextDrawing() {
  if (!world_) return [](QSize) { return QImage(); };
  stands_ = !camera.isGliding();
  drawn_ = camera.camera();
  return [world = world_, camera = drawn_, samples = stands_ ? 2 : 1](QSize pixels) {
    return world->draw(camera, pixels, samples);
  };
}

void StadiumView::onDrawn() {
  shown_ = drawn_;
  OnDrawn.raise();
}

QPointF StadiumView::placeOf(UpgradeType facility) const {
  if (!world_) return {};
  const auto picture = Projection::throughCamera(shown_, size().toSize());
  const ScreenPoint place = picture.point(world_->placeOf(facility));
  const double right = place.x - width() / 2;
  return {Mirror::isOn() ? -right : right, height() / 2 - place.y};
}

void StadiumView::drag(const PointerEvent& event) {
  if (pointer().touches().size() > 1 || camera.isCameraAnimating()) return;
  const double right = event.movement.x() / window()->width() * (Mirror::isOn() ? -1 : 1);
  const double up = event.movement.y() / window()->height();
  if (std::abs(right) > dragThreshold) {
    camera.beginStep();
    camera.UpdateHorizontalCameraPosition(right > 0 ? -1 : 1);
  } else if (std::abs(up) > dragThreshold) {
    camera.beginStep();
    camera.UpdateVerticalCameraPosition(up > 0 ? 1 : -1);
  }
}

/// One pinch is one step, however far the fingers go.
void StadiumView::followPinch() {
  const std::vector<Touch>& fingers = pointer().touches();
  if (fingers.size() < 2 || !world_) {
    pinchBegan_ = 0;
    hasPinched_ = false;
    return;
  }
  const double distance = QLineF(fingers[0].position, fingers[1].position).length();
  if (pinchBegan_ == 0) pinchBegan_ = distance;
  const double closer = pinchBegan_ - distance;
  if (hasPinched_ || std::abs(closer) < dragThreshold * window()->height()) return;
  hasPinched_ = true;
  camera.UpdateZoomState(closer > 0 ? 1 : -1);
}
