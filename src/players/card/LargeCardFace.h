#pragma once

#include "players/CardFace.h"
#include "presentation3d/items/PlayerModel.h"

/// The player on a side of his large card: who he is, he himself, and when he may play again.
class LargeCardFace : public CardFace {
  Q_OBJECT
  QML_NAMED_ELEMENT(LargeCardFace)
  WIDGET(PlayerModel, model)
  WIDGET(SceneItem, timeOut)
  WIDGET(Picture, timeOutSprite)
  WIDGET(Label, timeOutCounter)
  Q_PROPERTY(bool showsMonths MEMBER showsMonths)

 public:
  /// Without a pose the player takes the one of his rarity.
  void ShowInPose(const Zarvo::Player& player, const QString& pose = {});
  /// He shows what somebody of his type can do.
  void ShowMove(const Zarvo::Player& player);
  /// Seconds until an injury heals, or else matches of a ban. Neither hides the counter.
  void ShowTimeOut(qint64 injury, qint64 ban);

  bool showsMonths = false;

 protected:
  QString AgeOf(const Zarvo::Player& player) const override;
};
