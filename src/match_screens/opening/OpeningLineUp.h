#pragma once

#include "match_screens/pre_match/MatchField.h"
#include "ui/players/CircleSkill.h"

/// An eleven on its pitch, how it stands there, and how strong it is in each line.
class OpeningLineUp : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(OpeningLineUpBehaviour)
  WIDGET(MatchField, tacticsScript)
  WIDGET(Label, formation)
  WIDGET(CircleSkill, goalKeeperSkill)
  WIDGET(CircleSkill, defenseSkill)
  WIDGET(CircleSkill, midfieldSkill)
  WIDGET(CircleSkill, attackSkill)

 public:
  void Show(const Zarvo::MatchClub& club);
  /// Those in defence, midfield and attack: "4 - 4 - 2".
  static QString GetFormationString(const std::vector<Zarvo::MatchPlayer>& players);
};
