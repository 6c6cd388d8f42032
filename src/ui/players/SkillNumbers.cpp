/*
 * Writes a skill value and lays the colour that Look gives it behind.
 */
#include "ui/players/SkillNumbers.h"

void SkillNumbers::SetSkill(int value) {
  SetValueWithString(QString::number(value));
  SetGround(Look::skill(value));
}

void SkillNumbers::SetGround(const QColor& colour) {
  ground_ = colour;
  Q_EMIT changed();
}
