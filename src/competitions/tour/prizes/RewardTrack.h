#pragma once

#include "competitions/tour/prizes/RewardStep.h"

/// Prizes at rising points, and how far the manager has come among them.
class RewardTrack : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(RewardTrackBehaviour)
  WIDGET(SceneItem, steps)
  Q_PROPERTY(bool isLarge MEMBER isLarge_ NOTIFY shareChanged)
  Q_PROPERTY(double share MEMBER share_ NOTIFY shareChanged)

 public:
  /// The prize at `next` points is lit: the one that the manager is at, if it is among them.
  void show(const std::vector<LifetimeReward>& rewards, int points, int next);

  /// A prize has just been reached.
  void pop(int number);

  /// The button of the one that can be claimed; it rests while the server is asked.
  std::function<void(const LifetimeReward&, MainButton&)> OnClaim;

 Q_SIGNALS:
  void shareChanged();

 protected:
  void componentComplete() override;

 private:
  void layOut();

  bool isLarge_ = false;
  double share_ = 0;
  int firstPoints_ = -1;  // of the prizes that are shown
};
