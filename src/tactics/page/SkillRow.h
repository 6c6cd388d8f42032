#pragma once

#include "ui/players/SkillNumbers.h"

/// One skill: its name, in short where even small letters don't fit, and what it is worth.
class SkillRow : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SkillRowBehaviour)
  WIDGET(Label, skillName)
  WIDGET(SkillNumbers, value)

 public:
  void show(const char* term, int skill) {
    skillName->setTerm(term);
    if (!skillName->fits()) skillName->setTerm(QString(term) + ".abbr");
    value->SetSkill(skill);
  }
};
