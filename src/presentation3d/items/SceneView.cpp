#include "presentation3d/items/SceneView.h"

#include <QElapsedTimer>
#include <QQuickWindow>
#include <QSGImageNode>
#include <QThreadPool>

#include "platform/Workers.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Mirror.h"

SceneView::SceneView(QQuickItem* parent) : Picture(parent) {
  setFit(Fit::Stretch);  // the device enlarges films, and pieces have their own shape
  eachFrame([this] { start(); });
}

void SceneView::redrawScene() { isWanted_ = true; }

void SceneView::replaceScene() {
  setImage({});
  isDrawingInVain_ = isDrawing_;
  redrawScene();
}

void SceneView::start() {
  if (!window()) return;  // its row was removed from the list
  if (!window()->isExposed() || (isCovered && hasImage())) return;
  const QSize place = pixelSize();  // the window may have another size than before
  if ((!isWanted_ && place == drawnSize_) || isDrawing_ || place.isEmpty()) return;
  isWanted_ = false;
  isDrawing_ = true;
  drawnSize_ = place;
  const Drawing draw = nextDrawing();
  const auto work = [this, draw, pixels = pixelsFor(place), watch = watch()] {
    QElapsedTimer time;
    time.start();
    QImage picture;
    guarded(Place::current(), [&] { picture = draw(pixels); });
    frameLoop().post([this, watch, picture, pixels, seconds = double(time.nsecsElapsed()) / 1e9] {
      if (!watch.expired()) finish(picture, pixels, seconds);
    });
  };
  // Films and first pictures are drawn before portraits. A figure that is shown already can wait.
  workers().start(work, isFilm() || image().isNull() ? 1 : 0);
}

QSize SceneView::pixelsFor(QSize place) const {
  if (!isSoft()) return place;
  const QSize soft = place.boundedTo(size().toSize());
  return isFilm() ? lines_.fit(soft) : soft;
}

void SceneView::finish(const QImage& picture, QSize pixels, double seconds) {
  isDrawing_ = false;
  if (isFilm()) lines_.took(seconds);
  if (std::exchange(isDrawingInVain_, false)) return;
  shownSize_ = pixels;
  setImage(picture);
  onDrawn();
}

QSGNode* SceneView::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data) {
  auto* node = static_cast<QSGImageNode*>(Picture::updatePaintNode(old, data));
  if (!node || image().isNull()) return node;
  const double across = width() / shownSize_.width();
  const double down = height() / shownSize_.height();
  const QSize size = image().size();
  const QPoint place = image().offset();
  // People aren't mirrored, but their places are.
  const int left = Mirror::isOn() ? shownSize_.width() - place.x() - size.width() : place.x();
  node->setRect(left * across, place.y() * down, size.width() * across, size.height() * down);
  return node;
}
