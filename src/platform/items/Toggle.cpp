/*
 * Switches toggles; one that goes on in a group switches the others off before it raises its own
 * onValueChanged.
 */
#include "platform/items/Toggle.h"

#include <algorithm>

void Toggle::componentComplete() {
  SceneItem::componentComplete();
  if (group_) group_->members_.append(this);
}

void Toggle::setOnSilently(bool isOn) {
  if (isOn_ == isOn) return;
  isOn_ = isOn;
  Q_EMIT changed();
}

void Toggle::setOn(bool isOn) {
  if (isOn_ == isOn) return;
  setOnSilently(isOn);
  if (isOn && group_) {
    for (const QPointer<Toggle>& other : group_->members_) {
      // Members that are gone read as null. setOn(false) doesn't reach back into the group, so
      // this ends.
      if (other && other != this) other->setOn(false);
    }
  }
  onValueChanged.raise(isOn);
}

void Toggle::pointerClick(const PointerEvent&) { setOn(group_ ? true : !isOn_); }

Toggle* ToggleGroup::chosen() const {
  const auto on = std::find_if(members_.begin(), members_.end(), [](const auto& one) { return one && one->isOn(); });
  return on == members_.end() ? nullptr : on->data();
}
