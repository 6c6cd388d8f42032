#pragma once

#include "competitions/tour/WorldTourReply.h"
#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// One prize of the track, and its place on the bar.
class RewardStep : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(RewardStepBehaviour)
  WIDGET(Picture, picture)
  WIDGET(Label, name)
  WIDGET(Label, points)
  WIDGET(MainButton, buttonClaimLifetimeReward)
  Q_PROPERTY(bool isLarge MEMBER isLarge NOTIFY changed)
  Q_PROPERTY(bool isClaimed READ isClaimed NOTIFY changed)
  Q_PROPERTY(bool isClaimable READ isClaimable NOTIFY changed)
  Q_PROPERTY(bool isNext MEMBER isNext_ NOTIFY changed)

 public:
  /// The next one is lit. Prizes are claimed one after the other, so only it has a button.
  void show(const LifetimeReward& reward, bool isNext);
  bool isClaimed() const { return reward_.isClaimed; }
  bool isClaimable() const { return reward_.isClaimable; }

  bool isLarge = false;

 Q_SIGNALS:
  void changed();

 private:
  LifetimeReward reward_;
  bool isNext_ = false;
};
