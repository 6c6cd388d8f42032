#pragma once

#include "presentation3d/items/PlayerModel.h"

/// Four players of a club side by side, in its kit.
class ClubTeam : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubTeamBehaviour)
  WIDGET(PlayerModel, first)
  WIDGET(PlayerModel, second)
  WIDGET(PlayerModel, third)
  WIDGET(PlayerModel, fourth)

 public:
  /// The players walk in from the left.
  void SetModels(const std::vector<Zarvo::Player>& players);
};
