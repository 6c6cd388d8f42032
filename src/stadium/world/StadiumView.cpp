#include "stadium/world/StadiumView.h"

#include <QQuickWindow>
#include <QSGImageNode>

#include "platform/scene/Mirror.h"
#include "presentation3d/landscape/Projection.h"

static constexpr double pinchThreshold = 0.02;  // of the screen
static constexpr double wayToStop = 0.08;       // of the screen, from one of the camera's stops to the next
static constexpr float margin = 1.15f;          // what a picture shows beyond the view, to be bent

StadiumView::StadiumView(QQuickItem* parent) : SceneView(parent) {
  takesTaps = true;
  camera.OnMove.add(*this, [this] { followCamera(); });
  eachFrame([this] {
    followPinch();
    if (!stands_ && !camera.IsGliding()) redrawScene();
  });
}

void StadiumView::geometryChange(const QRectF& now, const QRectF& before) {
  SceneView::geometryChange(now, before);
  camera.picture = now.size();
}

void StadiumView::show(std::shared_ptr<StadiumWorld> world) {
  if (!world_) shown_ = shownFrom_ = seen_ = camera.CurrentView();
  world_ = std::move(world);
  redrawScene();
}

/// While the camera moves, the last picture is transformed to fit. A new one is drawn only when that would look wrong.
void StadiumView::followCamera() {
  if (!canBend(drawn_, camera.CurrentView())) redrawScene();
  showFromCamera();
  OnDrawn.raise();
}

/// While the camera glides, the view at the end of the glide is drawn as soon as it can be transformed back to the
/// present one. When the camera stands, one picture with smooth edges follows.
SceneView::Drawing StadiumView::nextDrawing() {
  if (!world_) return [](QSize) { return QImage(); };
  stands_ = !camera.IsGliding();
  const auto wider = [](Camera camera) {
    camera.fieldOfView *= margin;
    return camera;
  };
  drawnFrom_ = stands_ ? camera.CurrentView() : camera.FinalView();
  if (!stands_ && !canBend(wider(drawnFrom_), camera.CurrentView())) drawnFrom_ = camera.CurrentView();
  drawn_ = stands_ ? drawnFrom_ : wider(drawnFrom_);
  return [world = world_, camera = drawn_, isStill = stands_](QSize pixels) {
    constexpr int filmLines = 600;  // which the device enlarges
    if (isStill) return world->draw(camera, pixels, 2);
    return world->draw(camera, pixels.scaled(pixels.width(), filmLines, Qt::KeepAspectRatio), 1);
  };
}

QTransform StadiumView::bend(const Camera& from, const Camera& to) const {
  const auto ground = [this](const Camera& camera) {
    const auto picture = Projection::throughCamera(camera, size().toSize());
    QPolygonF corners;
    for (const QVector3D corner : {QVector3D(-100, 8, -100), {100, 8, -100}, {100, 8, 100}, {-100, 8, 100}}) {
      const ScreenPoint place = picture.point(corner);
      corners << QPointF(Mirror::isOn() ? width() - place.x : place.x, place.y);
    }
    return corners;
  };
  QTransform bent;
  if (from != to) QTransform::quadToQuad(ground(from), ground(to), bent);
  return bent;
}

double StadiumView::missing(const QTransform& bent) const {
  const QTransform back = bent.inverted();
  double most = 0;
  for (const QPointF corner : QPolygonF(boundingRect())) {
    const QPointF place = back.map(corner);
    most = std::max({most, std::abs(2 * place.x() / width() - 1), std::abs(2 * place.y() / height() - 1)});
  }
  return most;
}

/// Whether the transformed picture fills the view, and high buildings don't visibly lean.
bool StadiumView::canBend(const Camera& from, const Camera& to) const {
  constexpr float closeBy = 0.975f;  // cosine of the angle between both
  return QVector3D::dotProduct(unit(from.eye - from.target), unit(to.eye - to.target)) > closeBy &&
         missing(bend(from, to)) <= 1;
}

/// At the start of a turn the camera leaves the picture behind, which then stays as it is until the next one is drawn:
/// it must neither end within the view nor be enlarged.
void StadiumView::showFromCamera() {
  const auto fills = [this](const Camera& view) { return missing(bend(shown_, view)) <= 1 + 1e-6; };
  if (fills(camera.CurrentView()))
    seen_ = camera.CurrentView();
  else if (!fills(seen_))
    seen_ = shownFrom_;
  update();
}

QSGNode* StadiumView::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) {
  auto* node = old ? static_cast<QSGTransformNode*>(old) : new QSGTransformNode;
  auto* picture = static_cast<QSGImageNode*>(SceneView::updatePaintNode(node->firstChild(), data));
  if (picture) picture->setRect(boundingRect());
  if (picture && !picture->parent()) node->appendChildNode(picture);
  node->setMatrix(QMatrix4x4(bend(shown_, seen_)));
  return node;
}

void StadiumView::onDrawn() {
  shown_ = drawn_;
  shownFrom_ = drawnFrom_;
  showFromCamera();
  OnDrawn.raise();
}

QPointF StadiumView::placeOf(UpgradeType facility) const {
  if (!world_) return {};
  const auto picture = Projection::throughCamera(seen_, size().toSize());
  const ScreenPoint place = picture.point(world_->placeOf(facility));
  const double right = place.x - width() / 2;
  return {Mirror::isOn() ? -right : right, height() / 2 - place.y};
}

void StadiumView::drag(const PointerEvent& event) {
  if (pointer().touches().size() > 1) lastStop_ = event.position;
  if (camera.IsCameraAnimating()) return;
  const QPointF way = event.position - lastStop_;
  const double right = way.x() / window()->width() * (Mirror::isOn() ? -1 : 1);
  const double up = way.y() / window()->height();
  if (std::max(std::abs(right), std::abs(up)) < wayToStop) return;
  lastStop_ = event.position;
  camera.BeginStep();
  if (std::abs(right) > std::abs(up))
    camera.UpdateHorizontalCameraPosition(right > 0 ? -1 : 1);
  else
    camera.UpdateVerticalCameraPosition(up > 0 ? 1 : -1);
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
  if (hasPinched_ || std::abs(closer) < pinchThreshold * window()->height()) return;
  hasPinched_ = true;
  camera.UpdateZoomState(closer > 0 ? 1 : -1);
}
