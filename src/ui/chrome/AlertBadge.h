#pragma once

#include "platform/motion/ItemTween.h"
#include "ui/chrome/Alerts.h"

/// Marks a place where something waits for the user. It knows by itself when to show.
class AlertBadge : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(AlertBadgeBehaviour)
  Q_PROPERTY(AlertSlot::Slot slot MEMBER slot_)

 protected:
  void componentComplete() override {
    SceneItem::componentComplete();
    Alerts::Changed().add(*this, [this] { setActive(Alerts::IsAt(slot_)); });
    setActive(Alerts::IsAt(slot_));
  }
  void onEnable() override {
    setLocalScale(0.3);
    tween::scaleTo(*this, 1, 0.35).ease(ease::outBack);
  }

 private:
  Alerts::Slot slot_ = Alerts::Slot::None;
};
