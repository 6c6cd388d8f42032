#pragma once

#include "match/MatchBoosters.h"
#include "match_screens/pitch/BoosterCard.h"

/// The manager's hand at the foot of the pitch: three cards, of which he may play one in a match. A played card, the
/// opponent's as well, flies over the pitch to its club.
class BoosterCards : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(BoosterCardsBehaviour)
  WIDGET(SceneItem, hand)
  WIDGET(BoosterCard, defence)
  WIDGET(BoosterCard, midfield)
  WIDGET(BoosterCard, attack)
  WIDGET(SceneItem, flyer)
  WIDGET(Picture, flyerIcon)

 public:
  void OnData(MatchController& controller, MatchBoosters& boosters);

 private:
  std::array<BoosterCard*, 3> cards() const { return {defence, midfield, attack}; }
  void deal();
  void lower();
  void tap(BoosterCard& card);
  void activate(BoosterCard& card, Zarvo::MatchBooster type);
  void fly(Zarvo::MatchBooster type, bool isHome);

  MatchBoosters* boosters_ = nullptr;
};
