#pragma once

#include "match/MatchBoosters.h"
#include "match_screens/pitch/BoosterCard.h"
#include "ui/effects/ParticleSystem.h"

/// The manager's hand at the foot of the pitch: three cards, of which he may play one in a match. A played card, the
/// opponent's as well, flies over the pitch to its club. As long as it works, those whom it helps shine in its colour.
class BoosterCards : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(BoosterCardsBehaviour)
  WIDGET(SceneItem, hand)
  WIDGET(BoosterCard, defence)
  WIDGET(BoosterCard, midfield)
  WIDGET(BoosterCard, attack)
  WIDGET(SceneItem, flyer)
  WIDGET(Picture, flyerIcon)
  WIDGET(ParticleSystem, burst)
  Q_PROPERTY(QColor flyerColour MEMBER flyerColour_ NOTIFY flyerChanged)

 public:
  void OnData(MatchController& controller, MatchBoosters& boosters);
  /// A card helps one part of a club's team. The colour is invalid for everybody else.
  QColor ShineOf(const Zarvo::MatchPlayer& player, qint64 club) const;

 Q_SIGNALS:
  void flyerChanged();

 private:
  std::array<BoosterCard*, 3> Cards() const { return {defence, midfield, attack}; }
  void ShowWhatCanBePlayed();
  void Deal();
  void Lower();
  void Tap(BoosterCard& card);
  void Activate(BoosterCard& card, Zarvo::MatchBooster type);
  void Fly(Zarvo::MatchBooster type, bool isHome);
  void Sparkle(QPointF place);
  const BoosterCard& CardOf(Zarvo::MatchBooster type) const { return *Cards()[std::size_t(type) - 1]; }

  MatchBoosters* boosters_ = nullptr;
  QColor flyerColour_;
};
