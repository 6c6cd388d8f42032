#pragma once

#include "fans/support/FanHero.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/MainButton.h"

/// The home of the fans: the great club that the user supports, and the ways to its league, its duel and its community.
/// Users without one are invited to choose.
class FanMenu_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanMenu_SlideBehaviour)
  WIDGET(SceneItem, frameHolder)
  WIDGET(FanHero, hero)
  WIDGET(Label, supporting)
  WIDGET(Label, supportingClub)
  WIDGET(MainButton, changeFranchise)
  WIDGET(MainButton, buttonFanLeague)
  WIDGET(MainButton, buttonFanSection)
  WIDGET(MainButton, buttonCommunity)
  WIDGET(SceneItem, notificationFanLeague)
  WIDGET(SceneItem, notificationFanSection)

 protected:
  void OnShow() override;

 private:
  void ShowAlerts();
  void ShowFranchise();
  void BindWays();
};
