#pragma once

#include "club/overview/ClubMain_Slide.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"

/// One club, the user's own or the one that ClubPage names; all its slides, or a single one.
class Club_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Club_PageBehaviour)
  WIDGET(ClubMain_Slide, main)
  WIDGET(Slide, players)
  WIDGET(Slide, staff)

 public:
  QString GetPageName() const override;

 protected:
  void OnShow() override;

 private:
  void KeepOnly(const Slide* kept);

  QString slideToOpen_;  // when it is the only one
};
