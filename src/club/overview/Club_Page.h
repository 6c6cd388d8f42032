#pragma once

#include "club/overview/ClubMain_Slide.h"
#include "ui/navigation/OrvanePage.h"

/// One club, the user's own or the one that "club_id" of the options names. Whoever opens it may ask for a single
/// slide, by "club_slide" or DataManager's CLUBSLIDETOOPEN.
class Club_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Club_PageBehaviour)
  WIDGET(ClubMain_Slide, main)

 public:
  explicit Club_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;
};
