#pragma once

#include "presentation3d/items/PlayerModel.h"

/// The best players of two clubs before their match, face to face. An opponent who isn't known yet is a row of
/// silhouettes.
class PlayerModelForMatch : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerModelForMatchBehaviour)
  WIDGET(SceneItem, homeTeamHolders)  // their PlayerModels are the places, the last one in front
  WIDGET(SceneItem, awayTeamHolders)

 public:
  using Players = std::vector<Zarvo::Player>;

  explicit PlayerModelForMatch(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void SetModelsForMatch(const Players& home, const Players& away);
  void SetModelsForMatchBlack(bool isHomeUnknown);

 private:
  Players home_;
};
