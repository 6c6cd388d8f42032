#include "stadium/world/StadiumPicture.h"

#include "stadium/world/StadiumWorld.h"

void StadiumPicture::Show(const island::Levels& levels, const island::Look& look) {
  if (look_ == look && levels_ == levels) return;
  levels_ = levels;
  look_ = look;
  redrawScene();
}

SceneView::Drawing StadiumPicture::nextDrawing() {
  constexpr int smoothness = 2;
  // The whole island, from the usual side.
  static const Camera camera{.eye = {-150, 330, 420}, .target = {0, 0, 0}, .fieldOfView = 36};
  if (!look_) return [](QSize) { return QImage(); };
  return [levels = levels_, look = *look_](QSize pixels) {
    return StadiumWorld(levels, look).draw(camera, pixels, smoothness);
  };
}
