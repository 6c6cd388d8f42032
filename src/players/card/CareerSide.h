#pragma once

#include "platform/items/Label.h"
#include "records/PlayerTransfer.h"
#include "ui/widgets/lists/Scroller.h"

/// The side of a player's card with his seasons and clubs, and what they add up to.
class CareerSide : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CareerSideBehaviour)
  WIDGET(Scroller, scroller)
  WIDGET(Label, totalMatches)
  WIDGET(Label, totalGoals)
  WIDGET(Label, totalAssists)
  WIDGET(Label, totalCards)
  WIDGET(Label, totalRating)

 public:
  void GenerateHistoryPage(const std::vector<Zarvo::PlayerTransfer>& career);

 protected:
  void componentComplete() override;
};
