#pragma once

#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// Every match of a league's season. A tap leads to the match, or to its report.
class LeagueFixtures_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueFixtures_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Scroller, scroller)

 public:
  explicit LeagueFixtures_Slide(QQuickItem* parent = nullptr) : Slide(parent) {}
  QString GetSlideName() const override;

 protected:
  void OnShow() override;
};
