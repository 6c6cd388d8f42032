#pragma once

#include <functional>

#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

/// Stands for one slide of a page in the top bar: tapped, it goes there.
class SlideMarker : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(SlideMarkerBehaviour)

 public:
  std::function<void()> OnTap;

  void pointerClick(const PointerEvent&) override {
    if (OnTap) OnTap();
  }
};
