#pragma once

#include "club/overview/ClubMain_Slide.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"

/// One club, the user's own or the one that "club_id" of the options names. "club_slide" of the options asks
/// for a single slide.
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
