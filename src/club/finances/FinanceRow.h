#pragma once

#include <QtQml/qqmlregistration.h>

#include "platform/items/Label.h"

/// One source of income, or one use of cash: now, and in the period before.
class FinanceRow : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FinanceRowBehaviour)
  WIDGET(Label, nowLabel)
  WIDGET(Label, beforeLabel)
  Q_PROPERTY(QString figure MEMBER figure REQUIRED)

 public:
  QString figure;
};
