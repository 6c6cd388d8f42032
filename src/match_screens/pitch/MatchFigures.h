#pragma once

#include "match/MatchAction.h"
#include "presentation3d/items/PlayerModel.h"

/// The players of a line of commentary, on the pitch before a goal: the one with the ball, a team mate, an opponent and
/// the goalkeeper.
class MatchFigures : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchFiguresBehaviour)
  WIDGET(PlayerModel, attacker)
  WIDGET(PlayerModel, mate)
  WIDGET(PlayerModel, defender)
  WIDGET(PlayerModel, keeper)

 public:
  /// An action without players leaves those who are there.
  void Show(const MatchAction& action, Zarvo::MatchClubs& clubs);
};
