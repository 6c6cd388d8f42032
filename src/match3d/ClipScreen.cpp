#include "match3d/ClipScreen.h"

#include "match3d/ClipFilm.h"

ClipScreen::ClipScreen(QQuickItem* parent) : SceneView(parent) {
  eachFrame([this] {
    if (film_) redrawScene();
  });
}

void ClipScreen::Show(ClipViewer& viewer) {
  viewer_ = &viewer;
  viewer.OnClipStarted.add(*this, [this](const QString&) {
    film_ = std::make_shared<ClipFilm>(*viewer_->CurrentClip(), !viewer_->noNames());
  });
}

void ClipScreen::Clear() {
  film_.reset();
  redrawScene();
}

SceneView::Drawing ClipScreen::nextDrawing() {
  if (!film_) return [](QSize) { return QImage(); };
  return [film = film_, seconds = viewer_->position()](QSize pixels) { return film->draw(seconds, pixels); };
}
