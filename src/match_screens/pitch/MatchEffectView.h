#pragma once

#include "match/MatchEffectsPresenter.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PlayerModel.h"

/// A player on a card who shows what he feels about it.
class MatchEffectAnimatedPlayerCard : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchEffectAnimatedPlayerCardBehaviour)
  WIDGET(PlayerModel, playerModel)
  WIDGET(Label, guiPlayerSurnameLabel)
  WIDGET(Picture, subArrow)
  Q_PROPERTY(int rarity MEMBER rarity_ NOTIFY rarityChanged)

 public:
  explicit MatchEffectAnimatedPlayerCard(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void GenerateCard(const ShownEffect::PlayerCard& card);
  /// In a substitution: who goes gets smaller and fades, who comes grows.
  void Substitute(bool comes);

 Q_SIGNALS:
  void rarityChanged();

 private:
  int rarity_ = 0;
};

/// Moves what the effects presenter shows over the pitch: two halves from the sides, or one thing across the middle.
class MatchEffectView : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchEffectViewBehaviour)
  WIDGET(SceneItem, leftHolder)
  WIDGET(SceneItem, centerHolder)
  WIDGET(SceneItem, rightHolder)
  WIDGET(Picture, leftImageComponent)
  WIDGET(Picture, centerImageComponent)
  WIDGET(Picture, rightImageComponent)
  WIDGET(MatchEffectAnimatedPlayerCard, leftCard)
  WIDGET(MatchEffectAnimatedPlayerCard, rightCard)

 public:
  explicit MatchEffectView(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void OnData(MatchEffectsPresenter& presenter);

 private:
  void come(const ShownEffect& effect);
  void go();
};
