#pragma once

#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

/// A value chosen by dragging along the item, from left to right or upwards, in whole steps where asked.
class Slider : public SceneItem, public PressHandler, public DragHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(SliderBehaviour)
  Q_PROPERTY(double from MEMBER from_ NOTIFY changed)
  Q_PROPERTY(double to MEMBER to_ NOTIFY changed)
  Q_PROPERTY(bool wholeSteps MEMBER wholeSteps_ NOTIFY changed)
  Q_PROPERTY(bool isVertical MEMBER isVertical_ NOTIFY changed)
  Q_PROPERTY(double inset MEMBER inset_ NOTIFY changed)
  Q_PROPERTY(double value READ value WRITE setValue NOTIFY changed)
  Q_PROPERTY(double share READ share NOTIFY changed)

 public:
  double value() const { return value_; }
  void setValue(double value);
  /// Where the value lies between both ends, 0 to 1.
  double share() const { return to_ == from_ ? 0 : (value_ - from_) / (to_ - from_); }

  Event<double> onValueChanged;
  Event<> onSelect;
  Event<> onDeselect;

  void pointerDown(const PointerEvent& event) override;
  void pointerUp(const PointerEvent&) override { onDeselect.raise(); }
  bool isControl() const override { return true; }
  void drag(const PointerEvent& event) override { follow(event); }

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  void follow(const PointerEvent& event);

  double from_ = 0;
  double to_ = 1;
  double value_ = 0;
  bool wholeSteps_ = false;
  bool isVertical_ = false;
  double inset_ = 0;  // from each end of the item to that of the way
};
