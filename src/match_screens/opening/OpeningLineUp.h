#pragma once

#include "match_screens/pre_match/MatchField.h"
#include "ui/players/CircleSkill.h"

/// An eleven on its pitch, and how strong it is in each line.
class OpeningLineUp : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(OpeningLineUpBehaviour)
  WIDGET(MatchField, tacticsScript)
  WIDGET(CircleSkill, goalKeeperSkill)
  WIDGET(CircleSkill, defenseSkill)
  WIDGET(CircleSkill, midfieldSkill)
  WIDGET(CircleSkill, attackSkill)

 public:
  void Show(const Zarvo::MatchClub& club);
};
