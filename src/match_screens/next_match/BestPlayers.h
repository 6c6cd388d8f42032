#pragma once

#include "platform/items/Label.h"
#include "presentation3d/items/PlayerModelForMatch.h"

/// A player's name with his best quality, below his figure.
class PlayerNameTag : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerNameTagBehaviour)
  WIDGET(Label, playerName)
  WIDGET(Label, skill)

 public:
  void show(const Zarvo::Player& player);
};

/// Both clubs' three best come in from their sides, each with his name.
class BestPlayers : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(BestPlayersBehaviour)
  WIDGET(PlayerModelForMatch, models)
  WIDGET(SceneItem, homeNames)
  WIDGET(SceneItem, awayNames)

 public:
  using Players = PlayerModelForMatch::Players;

  /// A club without players is not known yet.
  void show(const Players& home, const Players& away);
  /// The home side alone, each player in his pose.
  using Poses = std::array<const char*, 3>;
  void showAlone(const Players& home, const Poses& poses);

 Q_SIGNALS:
  void teamsEnter();

 private:
  std::pair<std::vector<qint64>, std::vector<qint64>> shown_;  // the players' ids
};
