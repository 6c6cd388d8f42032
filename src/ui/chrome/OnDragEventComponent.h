#pragma once

#include <functional>

#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

/// A place that can be dragged: it reports each movement.
class OnDragEventComponent : public SceneItem, public DragHandler {
  Q_OBJECT
  QML_ELEMENT

 public:
  std::function<void(const PointerEvent&)> OnOnDrag;
  std::function<void(const PointerEvent&)> OnOnBeginDrag;

  bool isControl() const override { return true; }
  void beginDrag(const PointerEvent& event) override {
    if (OnOnBeginDrag) OnOnBeginDrag(event);
  }
  void drag(const PointerEvent& event) override {
    if (OnOnDrag) OnOnDrag(event);
  }
};
