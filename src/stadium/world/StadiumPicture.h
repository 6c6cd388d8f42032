#pragma once

#include "presentation3d/items/SceneView.h"
#include "stadium/island/Levels.h"

/// A still of a stadium, such as one could have. It is drawn once, and only the picture is kept.
class StadiumPicture : public SceneView {
  Q_OBJECT
  QML_ELEMENT

 public:
  explicit StadiumPicture(QQuickItem* parent = nullptr) : SceneView(parent) {}

  void Show(const island::Levels& levels, const island::Look& look);

 protected:
  Drawing nextDrawing() override;

 private:
  island::Levels levels_;
  std::optional<island::Look> look_;
};
