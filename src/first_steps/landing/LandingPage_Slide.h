#pragma once

#include "home/TeamFigures.h"
#include "platform/items/Label.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/clubs/ShirtPicture.h"

/// Where a new manager meets his team for the first time: the president welcomes him, and the only way on is the menu.
class LandingPage_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LandingPage_SlideBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, club)
  WIDGET(Label, manager)

 public:
  explicit LandingPage_Slide(QQuickItem* parent = nullptr) : Slide(parent) {}

 protected:
  void onStart() override;
  void onDisable() override;
};

class LandingPage_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(LandingPage_PageBehaviour)

 public:
  explicit LandingPage_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}

  QString GetPageName() const override { return {}; }
};
