#pragma once

#include "ui/widgets/controls/MainButton.h"

/// One thing that a new player must bring, and the way to change it. As long as it doesn't matter it is pale.
class FilterButton : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(FilterButtonBehaviour)
  Q_PROPERTY(bool isSet MEMBER isSet_ NOTIFY isSetChanged)

 public:
  void show(const QString& value, bool isSet) {
    SetLabel(value);
    isSet_ = isSet;
    Q_EMIT isSetChanged();
  }

 Q_SIGNALS:
  void isSetChanged();

 private:
  bool isSet_ = false;
};
