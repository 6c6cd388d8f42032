#pragma once

#include "fans/league/FanLeagueReply.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/lists/Scroller.h"

/// The great clubs against each other. Beside their table the user sees whether he has done more for his own than its
/// other managers on average, and what he gets for it.
class FanLeague_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanLeague_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Scroller, scroller)
  WIDGET(Label, noClubs)
  WIDGET(Scroller, ownPlace)
  WIDGET(Label, personalGoalDescription)
  WIDGET(Label, personalGoalYouScore)
  WIDGET(Label, personalGoalAvgScore)
  WIDGET(ProfilePicture, ownFace)
  WIDGET(Picture, personalChest)
  WIDGET(MainButton, personalClaimButton)
  WIDGET(ShirtPicture, ownClubShirt)
  WIDGET(Label, headerSeasonGoalLabel)
  WIDGET(Countdown, timerText)
  WIDGET(Picture, seasonChest)
  WIDGET(MainButton, seasonClaimButton)
  WIDGET(MainButton, friendsInviteButton)
  Q_PROPERTY(double ownShare MEMBER ownShare_ NOTIFY shown)  // of the higher pillar
  Q_PROPERTY(double averageShare MEMBER averageShare_ NOTIFY shown)
  Q_PROPERTY(bool isReached MEMBER isReached_ NOTIFY shown)

 Q_SIGNALS:
  void shown();

 protected:
  void OnShow() override;

 private:
  void OnData(const FanLeagueReply& reply);
  void ShowData(const FanLeagueReply& reply);
  void SetPersonalGoal(const FanLeagueReply& reply);
  void SetSeasonGoal(const FanLeagueReply& reply);
  void Claim(MainButton& button, const char* type, int chestRarity);
  void Welcome() const;

  double ownShare_ = 0, averageShare_ = 0;
  bool isReached_ = false;
};
