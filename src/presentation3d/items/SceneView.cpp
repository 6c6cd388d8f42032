#include "presentation3d/items/SceneView.h"

#include <QElapsedTimer>
#include <QQuickWindow>
#include <QThreadPool>

#include "platform/Workers.h"
#include "platform/motion/FrameLoop.h"

SceneView::SceneView(QQuickItem* parent) : Picture(parent) {
  eachFrame([this] { start(); });
}

void SceneView::redrawScene() { isWanted_ = true; }

void SceneView::start() {
  if (!window()->isExposed()) return;
  const QSize place = pixelSize();  // the window may have another size than before
  if ((!isWanted_ && place == drawnSize_) || isDrawing_ || place.isEmpty()) return;
  isWanted_ = false;
  isDrawing_ = true;
  drawnSize_ = place;
  const Drawing draw = nextDrawing();
  const auto work = [this, draw, pixels = isFilm() ? lines_.fit(place) : place, watch = watch()] {
    QElapsedTimer time;
    time.start();
    QImage picture;
    guarded(Place::current(), [&] { picture = draw(pixels); });
    frameLoop().post([this, watch, picture, seconds = double(time.nsecsElapsed()) / 1e9] {
      if (!watch.expired()) finish(picture, seconds);
    });
  };
  // Films and what isn't there yet come before portraits; who moves on lets them pass.
  workers().start(work, isFilm() || image().isNull() ? 1 : 0);
}

void SceneView::finish(const QImage& picture, double seconds) {
  isDrawing_ = false;
  if (isFilm()) lines_.took(seconds);
  setImage(picture);
  onDrawn();
}
