#pragma once

#include "players/card/DealCorner.h"
#include "records/Player.h"

/// The side of a player's card that tells what kind of player he is, how far he has come, and what he costs.
class ContractSide : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ContractSideBehaviour)
  WIDGET(Label, title)
  WIDGET(Label, development)
  WIDGET(Label, experience)
  WIDGET(Label, value)
  WIDGET(Label, wage)
  WIDGET(Label, playerId)
  WIDGET(DealCorner, deal)
  Q_PROPERTY(double experienceShare READ experienceShare NOTIFY experienceShareChanged)

 public:
  void GenerateDetailsPage(const Zarvo::Player& player);
  static QString DevelopmentTerm(const Zarvo::Player& player);

  double experienceShare() const { return experienceShare_; }

 Q_SIGNALS:
  void experienceShareChanged();

 private:
  double experienceShare_ = 0;  // of all that he can gain
};
