#pragma once

#include "club/achievements/AchievementsReply.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// The achievements of a club. The user claims his own here, and is told of a new one; another club's can only be
/// looked at.
class ClubAchievements_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubAchievements_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Label, completeLabel)
  WIDGET(Label, totalLabel)
  WIDGET(SceneItem, seasonUpdateInfoBox)
  WIDGET(Scroller, scroller)
  Q_PROPERTY(double share MEMBER share_ NOTIFY changed)  // of all that are complete

 Q_SIGNALS:
  void changed();

 protected:
  void OnShow() override;

 private:
  void OnData(AchievementsReply reply);
  void ShowData(const AchievementsReply& reply);
  static void Announce(const std::vector<Achievement>& achievements);

  double share_ = 0;
};
