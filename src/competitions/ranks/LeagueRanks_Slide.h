#pragma once

#include "competitions/table/LeagueSide.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

/// The clubs of a league by the strength of their teams.
class LeagueRanks_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueRanks_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(LeagueSide, side)
  WIDGET(Scroller, scroller)

 public:
  QString GetSlideName() const override;

 protected:
  void OnShow() override;

 private:
  void ShowData(std::vector<Zarvo::Club> clubs, int seasonDay);
};
