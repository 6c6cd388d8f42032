#pragma once

#include "platform/items/Label.h"
#include "ui/widgets/lists/Scroller.h"

/// A round of a bracket: its name, and below it its ties.
class KnockOutColumn : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(KnockOutColumnBehaviour)
  WIDGET(Label, header)
  WIDGET(Scroller, list)
  Q_PROPERTY(bool isCurrent MEMBER isCurrent_ NOTIFY isCurrentChanged)

 public:
  void setCurrent(bool isCurrent) {
    isCurrent_ = isCurrent;
    Q_EMIT isCurrentChanged();
  }

  double spacing = 0;  // between its ties, in ties

 Q_SIGNALS:
  void isCurrentChanged();

 private:
  bool isCurrent_ = false;
};
