#pragma once

#include "ui/widgets/controls/MainButton.h"

/// What one tactic can be: a button for each value, the present one lit.
class LiveTacticsChangeList : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LiveTacticsChangeListBehaviour)
  WIDGET(QQuickItem, rows)

 public:
  /// The value that was tapped, from 1. The list has closed by then.
  std::function<void(int)> OnChange;

  /// Opens, or closes when the same names are shown already. Tells whether it is open now.
  bool Toggle(const std::vector<QString>& names, int present);

 private:
  std::vector<QString> names_;
};
