#pragma once

#include "club/achievements/AchievementMedal.h"
#include "club/achievements/AchievementsReply.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// An achievement: what to do for it, how far it is, and the chest that it brings. A level that has been reached is
/// claimed here.
class AchievementCell : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(AchievementCellBehaviour)
  WIDGET(AchievementMedal, medal)
  WIDGET(Label, titleLabel)
  WIDGET(Label, descriptionLabel)
  WIDGET(Label, progressLabel)
  WIDGET(Label, currentLeague)  // or rank, where a bar would tell nothing
  WIDGET(Label, goalLeague)
  WIDGET(Label, achDate)  // of the last claim
  WIDGET(Picture, giftImage)
  WIDGET(MainButton, claimButton)
  Q_PROPERTY(bool isClaimable MEMBER isClaimable_ NOTIFY changed)
  Q_PROPERTY(bool isDone MEMBER isDone_ NOTIFY changed)
  Q_PROPERTY(bool isStep MEMBER isStep_ NOTIFY changed)  // from a league or a rank to another
  Q_PROPERTY(QString currentIcon MEMBER currentIcon_ NOTIFY changed)
  Q_PROPERTY(QString goalIcon MEMBER goalIcon_ NOTIFY changed)
  Q_PROPERTY(double share MEMBER share_ NOTIFY changed)

 public:
  void SetData(const Achievement& achievement, const Zarvo::Club& club);

 Q_SIGNALS:
  void changed();

 private:
  void ShowProgress(const Achievement& achievement, const Zarvo::Club& club);
  void ClaimAchievement(const Achievement& achievement);

  bool isClaimable_ = false, isDone_ = false, isStep_ = false;
  QString currentIcon_, goalIcon_;
  double share_ = 0;
};
