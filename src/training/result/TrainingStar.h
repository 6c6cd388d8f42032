#pragma once

#include "players/TrainingFlex.h"
#include "players/small/PlayerCardController2D.h"

/// One of those who have gained most: his card slams down, the trainer flexes on it, and the gains fly into its
/// circles.
class TrainingStar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingStarBehaviour)
  WIDGET(PlayerCardController2D, card)
  WIDGET(SceneItem, flash)
  WIDGET(TrainingFlex, flexMan)
  WIDGET(SceneItem, gainBox)
  WIDGET(Label, gainLabel)

 public:
  /// The card shows him as he was before the training.
  void SetPlayer(const Zarvo::Player& trained);
  void Appear(std::function<void()> onLanding);
  void StartFlex();
  void ShowGains();
  void ShowGainBox();

  const Zarvo::Player& GetPlayer() const { return trained_; }

 private:
  Zarvo::Player trained_;
};
