#pragma once

#include "ui/widgets/controls/MainButton.h"

class StadiumCamera;

/// Turns, lifts and zooms the camera step by step. A button that leads no further is grey.
class CameraControls : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CameraControlsBehaviour)
  WIDGET(MainButton, buttonLeft)
  WIDGET(MainButton, buttonRight)
  WIDGET(MainButton, buttonUp)
  WIDGET(MainButton, buttonDown)
  WIDGET(MainButton, buttonZoomIn)
  WIDGET(MainButton, buttonZoomOut)

 public:
  void drive(StadiumCamera& camera);

 private:
  void showEnds(const StadiumCamera& camera) const;
};
