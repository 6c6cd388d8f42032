/*
 * Shows a number or a text on a coloured ground. SetSkill() sets both; SetValueWithString()
 * changes the text alone and leaves the colour of an earlier value, which RemoveBackgroud() takes
 * away.
 */
#pragma once

#include "platform/items/Label.h"

/// One skill value on the colour of its worth.
class SkillNumbers : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SkillNumbersBehaviour)
  Q_PROPERTY(QColor ground READ ground NOTIFY changed)
  WIDGET(Label, skillNumber)

 public:
  void SetSkill(int value);
  void SetValueWithString(const QString& text) { skillNumber->setText(text); }
  void RemoveBackgroud() { SetGround(Qt::transparent); }

  QColor ground() const { return ground_; }

 Q_SIGNALS:
  void changed();

 private:
  void SetGround(const QColor& colour);

  QColor ground_ = Qt::transparent;
};
