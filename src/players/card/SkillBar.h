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
  Q_PROPERTY(int gain MEMBER gain_ NOTIFY gainChanged)  // of the training that has just ended

 public:
  explicit SkillBar(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void ShowSkill(const QString& term, int value);

  void ShowGain(int gain) { setProperty("gain", gain); }

  int value() const { return value_; }

 Q_SIGNALS:
  void valueChanged();
  void gainChanged();

 private:
  int value_ = 0;
  int gain_ = 0;
};
