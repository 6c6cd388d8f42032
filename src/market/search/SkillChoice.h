#pragma once

#include "ui/players/CircleSkill.h"
#include "ui/widgets/controls/MainButton.h"

/// A position that a new player can be wanted for, with the skill that he needs there. The chosen one is white; a tap
/// on it sets the skill, and its cross gives the position up again.
class SkillChoice : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(SkillChoiceBehaviour)
  WIDGET(CircleSkill, circle)
  WIDGET(MainButton, buttonClear)
  Q_PROPERTY(bool isChosen MEMBER isChosen_ NOTIFY chosenChanged)
  Q_PROPERTY(int value MEMBER value_ NOTIFY chosenChanged)
  Q_PROPERTY(bool isToBeat MEMBER isToBeat_ NOTIFY chosenChanged)

 public:
  /// The quality is one of CircleSkill's. The value is the least that is wanted, or one to beat.
  void show(int quality, int value, bool isChosen, bool isToBeat) {
    const bool isNew = isChosen && (!isChosen_ || value != value_);
    isChosen_ = isChosen;
    value_ = value;
    isToBeat_ = isToBeat;
    buttonClear->setActive(isChosen);
    circle->SetupSkillCircle(quality, value, isNew, CircleSkill::Scale::PLAYER);
    circle->SetColors(isChosen);
    Q_EMIT chosenChanged();
  }
  bool isChosen() const { return isChosen_; }
  int value() const { return value_; }

 Q_SIGNALS:
  void chosenChanged();

 private:
  bool isChosen_ = false;
  int value_ = 0;
  bool isToBeat_ = false;
};
