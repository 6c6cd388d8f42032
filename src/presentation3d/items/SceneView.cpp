#include "presentation3d/items/SceneView.h"

#include <QThreadPool>

#include "platform/FrameLoop.h"

static constexpr int whatMovesFirst = 1;  // portraits can wait

SceneView::SceneView(QQuickItem* parent) : Picture(parent) {
  eachFrame([this] { start(); });
}

void SceneView::redrawScene() { isWanted_ = true; }

void SceneView::geometryChange(const QRectF& now, const QRectF& before) {
  Picture::geometryChange(now, before);
  if (now.size() != before.size()) redrawScene();
}

void SceneView::start() {
  if (!isWanted_ || isDrawing_ || pixelSize().isEmpty()) return;
  isWanted_ = false;
  isDrawing_ = true;
  const auto work = [this, watch = watch(), draw = nextDrawing(), pixels = pixelSize()] {
    QImage picture;
    guarded(Place::current(), [&] { picture = draw(pixels); });
    frameLoop().post([this, watch, picture] {
      if (!watch.expired()) finish(picture);
    });
  };
  QThreadPool::globalInstance()->start(work, whatMovesFirst);
}

void SceneView::finish(const QImage& picture) {
  isDrawing_ = false;
  setImage(picture);
}
