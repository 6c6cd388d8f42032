#pragma once

#include "platform/items/Label.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/clubs/TeamFigures.h"

/// Where a new manager meets his team for the first time: the president welcomes him, and the only way on is the menu.
class LandingPage_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LandingPage_SlideBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, club)
  WIDGET(Label, manager)

 protected:
  void onStart() override;
  void onDisable() override;
};
