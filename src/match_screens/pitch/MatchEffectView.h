#pragma once

#include "match/MatchEffectsPresenter.h"
#include "players/card/LargeCardFace.h"

/// Moves what the effects presenter shows over the pitch: two halves from the sides, or one thing across the middle.
/// Players come as their cards, and show what they feel about it.
class MatchEffectView : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchEffectViewBehaviour)
  WIDGET(SceneItem, leftHolder)
  WIDGET(SceneItem, centerHolder)
  WIDGET(SceneItem, rightHolder)
  WIDGET(Picture, leftImageComponent)
  WIDGET(Picture, centerImageComponent)
  WIDGET(Picture, rightImageComponent)
  WIDGET(LargeCardFace, leftCard)
  WIDGET(LargeCardFace, rightCard)
  WIDGET(Picture, subArrowDown)
  WIDGET(Picture, subArrowUp)

 public:
  void OnData(MatchEffectsPresenter& presenter);

 private:
  void Come(const ShownEffect& effect);
  void ShowSubstitution(bool isOne);
  static void Blow(Picture& whistle, double delay);
  void Go();
};
