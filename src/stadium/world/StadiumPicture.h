#pragma once

#include "presentation3d/items/SceneView.h"
#include "stadium/world/StadiumWorld.h"

/// A still of a stadium. It is drawn once, and only the picture is kept.
class StadiumPicture : public SceneView {
  Q_OBJECT
  QML_ELEMENT

 public:
  /// The whole island, from the usual side.
  static constexpr Camera usual{.eye = {-150, 330, 420}, .target = {0, 0, 0}, .fieldOfView = 36};

  /// One such as one could have.
  void show(const island::Levels& levels, const island::Look& look);
  /// One that stands already, from a place of one's own. In a picture narrower than that it gets smaller.
  void show(std::shared_ptr<StadiumWorld> world, const Camera& camera, double leastFormat = 0);

 protected:
  Drawing nextDrawing() override;

 private:
  island::Levels levels_;
  std::optional<island::Look> look_;
  Drawing drawing_;
};
