#pragma once

#include "platform/scene/Mirror.h"
#include "presentation3d/items/PlayerModel.h"

/// The best players of two clubs before their match, face to face. An opponent who isn't known yet is a row of
/// silhouettes.
class PlayerModelForMatch : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerModelForMatchBehaviour)
  WIDGET(SceneItem, homeTeamHolders)  // their PlayerModels are the places, the last one in front
  WIDGET(SceneItem, awayTeamHolders)
  Q_PROPERTY(bool isMirrored READ isMirrored CONSTANT)

 public:
  using Players = std::vector<Zarvo::Player>;

  bool isMirrored() const { return Mirror::isOn(); }
  void SetModelsForMatch(const Players& home, const Players& away);
  void SetModelsForMatchBlack(bool isHomeUnknown);

 private:
  Players home_;
};
