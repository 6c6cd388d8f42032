/*
 * Fills one row of the role chooser. The role's order names two values, and show puts each into
 * its cell: skills as skills, routine and age as text. A row for Corners has crossing and
 * technique, one for Captain routine and age.
 */
#include "tactics/style/TacticsPlayerSelectButton.h"

#include "core/util/Numbers.h"

static void show(SkillNumbers& cell, RoleValue value, const Zarvo::Player& player) {
  cell.RemoveBackgroud();
  switch (value) {
    case RoleValue::Crossing:
      return cell.SetSkill(player.skills[Zarvo::Player::crossingoraerialability]);
    case RoleValue::Technique:
      return cell.SetSkill(player.skills[Zarvo::Player::techniqueorcommunication]);
    case RoleValue::Finishing:
      return cell.SetSkill(player.skills[Zarvo::Player::finishingorditribution]);
    case RoleValue::Routine:
      return cell.SetValueWithString(UtilityFunctions::FormatNumber(player.routine, 1));
    case RoleValue::Age:
      return cell.SetValueWithString(QString::number(player.age.ageInYears));
  }
}

void TacticsPlayerSelectButton::SetData(const Candidate& candidate) {
  const auto [first, second] = orderOf(candidate.role).values;
  playerCircle->SetTexture(candidate.player);
  playerName->setPlainText(candidate.player.name.fullName);
  show(*value1, first, candidate.player);
  show(*value2, second, candidate.player);
  isHolder_ = candidate.isHolder;
  // The member was written directly, so QML learns of the new value only through this signal.
  Q_EMIT holderChanged();
}
