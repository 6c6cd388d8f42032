#pragma once

#include "match_screens/report/MatchFacts_Slide.h"
#include "match_screens/report/Match_PlayersSlide_Row.h"

/// Both line-ups side by side: who stands where, and what happened to each. A tap on a player opens his card.
class Match_Players_Slide : public MatchFacts_Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Match_Players_SlideBehaviour)
  WIDGET(Scroller, homeList)
  WIDGET(Scroller, awayList)

 public:
  QString GetSlideName() const override;

 protected:
  void componentComplete() override;
  void ShowData() override;
};
