#include "ui/players/SkillNumbers.h"

void SkillNumbers::SetSkill(int value) {
  SetValueWithString(QString::number(value));
  setGround(Look::skill(value));
}

void SkillNumbers::setGround(const QColor& colour) {
  ground_ = colour;
  Q_EMIT changed();
}
