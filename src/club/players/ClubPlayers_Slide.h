#pragma once

#include "players/small/PlayerCardController2D.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// Everybody who plays for a club, with his season, and the cards of the best in goal, defence, midfield and attack. A
/// tap on a player opens his card.
class ClubPlayers_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubPlayers_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Scroller, scroller)
  WIDGET(PlayerCardController2D, cardGoalKeeper)
  WIDGET(PlayerCardController2D, cardDefence)
  WIDGET(PlayerCardController2D, cardMidfield)
  WIDGET(PlayerCardController2D, cardAttacker)

 public:
  QString GetSlideName() const override;

 protected:
  void OnShow() override;

 private:
  void ShowPlayers(std::vector<Zarvo::Player> squad);
};
