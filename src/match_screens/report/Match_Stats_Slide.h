#pragma once

#include "match_screens/report/MatchFacts_Slide.h"
#include "match_screens/report/PercentageBar.h"

/// Both clubs measured: shots, set pieces, cards, and in the end who had the ball.
class Match_Stats_Slide : public MatchFacts_Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Match_Stats_SlideBehaviour)
  WIDGET(PercentageBar, posBar)
  WIDGET(PercentageBar, shotsBar)
  WIDGET(PercentageBar, targetBar)
  WIDGET(PercentageBar, setBar)
  WIDGET(PercentageBar, cardsBar)

 public:
  QString GetSlideName() const override;

 protected:
  void ShowData() override;
};
