#pragma once

#include "players/card/SkillBar.h"
#include "players/card/TrainingOffer.h"
#include "presentation3d/items/PlayerModel.h"
#include "training/TrainedQualities.h"
#include "ui/effects/ParticleSystem.h"
#include "ui/widgets/controls/MainButton.h"

/// The player whose turn it is: he stands there with his ten skills, and a button trains him. Players from the own
/// academy have a second, stronger training; with the best assistant the user also says what a player works at.
class ChosenPlayer : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ChosenPlayerBehaviour)
  WIDGET(PlayerModel, model)
  WIDGET(ParticleSystem, burst)
  WIDGET(Label, playerNameText)
  WIDGET(Label, playerType)
  WIDGET(TrainedQualities, qualities)
  WIDGET(QQuickItem, skills)  // holds a bar for each
  WIDGET(MainButton, buttonFocus)
  WIDGET(Label, oldPriceLabel)
  WIDGET(MainButton, buttonUpgrade)
  WIDGET(MainButton, upgradeHomeGrown)

 public:
  void show(const Zarvo::Player& player, const std::optional<TrainingOffer>& offer);
  /// What the training has added pops up figure by figure, and stays until another player is shown.
  void revealGains(const Zarvo::Player& trained);
  /// Until the server has answered.
  void setBusy(bool isBusy);

 private:
  void showPrices(const Zarvo::Player& player, const std::optional<TrainingOffer>& offer);

  qint64 shown_ = 0;
};
