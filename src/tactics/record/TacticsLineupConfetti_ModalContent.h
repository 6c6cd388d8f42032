/*
 * Declares the modal for a record line-up: the struct carries the strength and the stars, and the
 * content class spreads them over its widgets.
 */
#pragma once

#include "presentation3d/items/PlayerModel.h"
#include "records/MatchPlayer.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// The line-up is stronger than any before: for once nothing else matters.
struct TacticsLineupConfettiModal {
  static constexpr auto modal = "TacticsLineupConfetti_ModalContent";
  int strength;
  // May hold fewer than two, then the models left over are switched off.
  std::vector<Zarvo::MatchPlayer> stars;  // the best two cheer
};

class TacticsLineupConfetti_ModalContent : public SceneItem, public ModalContent<TacticsLineupConfettiModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsLineupConfetti_ModalContentBehaviour)
  WIDGET(Label, tacticsLineupHeaderLabel)
  WIDGET(Label, tacticsLineValueLabel)
  WIDGET(SceneItem, leagueLevelObj)
  WIDGET(SceneItem, glowObj)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(PlayerModel, first)
  WIDGET(PlayerModel, second)
  WIDGET(MainButton, confirmButton)

 public:
  void Set(const TacticsLineupConfettiModal& record) override;
  bool IsNews() const override { return true; }

 private:
  // Called when the first tween of Set ends; it relies on Set having shrunk the glow and the
  // button to 0.
  void Celebrate();
};
