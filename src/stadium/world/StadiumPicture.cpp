/*
 * Both kinds of show() store a function that draws at whatever size is asked for, and
 * nextDrawing() hands it to the scene view.
 */
#include "stadium/world/StadiumPicture.h"

#include "presentation3d/drawing/widenFor.h"

static constexpr int smoothness = 2;

void StadiumPicture::show(const island::Levels& levels, const island::Look& look) {
  if (look_ == look && levels_ == levels) return;
  levels_ = levels;
  look_ = look;
  drawing_ = [levels, look](QSize pixels) { return StadiumWorld(levels, look).draw(usual, pixels, smoothness); };
  redrawScene();
}

void StadiumPicture::show(std::shared_ptr<StadiumWorld> world, const Camera& camera, double leastFormat) {
  // With look_ empty, the comparison in the other show() fails, so going back to the same levels
  // and look draws them again.
  look_.reset();
  drawing_ = [=, world = std::move(world)](QSize pixels) {
    Camera fitting = camera;
    widenFor(pixels, fitting, leastFormat);
    return world->draw(fitting, pixels, smoothness);
  };
  redrawScene();
}

SceneView::Drawing StadiumPicture::nextDrawing() {
  if (!drawing_) return [](QSize) { return QImage(); };
  return drawing_;
}
