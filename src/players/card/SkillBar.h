#pragma once

#include "platform/items/Label.h"
#include "ui/players/SkillNumbers.h"

/// One skill: its name, its figure, and how far it has come.
class SkillBar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SkillBarBehaviour)
  WIDGET(Label, skillName)
  WIDGET(SkillNumbers, number)
  Q_PROPERTY(int value READ value NOTIFY valueChanged)

 public:
  explicit SkillBar(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void ShowSkill(const QString& term, int value);

  int value() const { return value_; }

 Q_SIGNALS:
  void valueChanged();

 private:
  int value_ = 0;
};
