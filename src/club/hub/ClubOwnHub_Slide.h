#pragma once

#include "club/overview/ClubTeam.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// The way into the user's own club. While his first sponsor waits, only the way to him is open.
class ClubOwnHub_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubOwnHub_SlideBehaviour)
  WIDGET(ShirtPicture, photoForShirt)
  WIDGET(Label, clubLabel)
  WIDGET(Label, managerLabel)
  WIDGET(Picture, leagueBadge)
  WIDGET(ClubTeam, team)
  WIDGET(SceneItem, frameObj)
  WIDGET(MainButton, btnOverview)
  WIDGET(MainButton, btnStaff)
  WIDGET(MainButton, btnStadium)
  WIDGET(MainButton, btnHistory)
  WIDGET(MainButton, btnAchievements)
  WIDGET(SceneItem, notifOverview)
  WIDGET(SceneItem, notifStaff)
  WIDGET(SceneItem, notifStadium)
  WIDGET(SceneItem, notifAchievements)
  WIDGET(SceneItem, tutorialArrow)

 protected:
  void OnShow() override;

 private:
  void ShowNews();
  void GuideToSponsor(bool isGuided);
};
