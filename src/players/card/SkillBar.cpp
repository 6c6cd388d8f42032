#include "players/card/SkillBar.h"

void SkillBar::ShowSkill(const QString& term, int value) {
  skillName->setTerm(term);
  number->SetSkill(value);
  value_ = value;
  Q_EMIT valueChanged();
}
