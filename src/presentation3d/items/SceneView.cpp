#include "presentation3d/items/SceneView.h"

#include <QThreadPool>

#include "platform/Workers.h"
#include "platform/motion/FrameLoop.h"

static constexpr int whatMovesFirst = 1;  // portraits can wait

SceneView::SceneView(QQuickItem* parent) : Picture(parent) {
  eachFrame([this] { start(); });
}

void SceneView::redrawScene() { isWanted_ = true; }

void SceneView::start() {
  const QSize pixels = pixelSize();  // the window may have another size than before
  if ((!isWanted_ && pixels == drawnSize_) || isDrawing_ || pixels.isEmpty()) return;
  isWanted_ = false;
  isDrawing_ = true;
  drawnSize_ = pixels;
  const auto work = [this, pixels, watch = watch(), draw = nextDrawing()] {
    QImage picture;
    guarded(Place::current(), [&] { picture = draw(pixels); });
    frameLoop().post([this, watch, picture] {
      if (!watch.expired()) finish(picture);
    });
  };
  workers().start(work, whatMovesFirst);
}

void SceneView::finish(const QImage& picture) {
  isDrawing_ = false;
  setImage(picture);
  onDrawn();
}
