/*
 * Declares the row that a scroller fills with a ClubSeason through SetData(). Figures and honours
 * go straight to the child widgets, while isCurrentSeason reaches QML as a property.
 */
#pragma once

#include "club/rankings/LeagueBadge.h"
#include "club/seasons/HonourView.h"

/// A season in figures, with what was won in it.
class ClubStats_CellView : public CellView, public ScrollerCellView<ClubSeason> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubStats_CellViewBehaviour)
  WIDGET(Label, seasonText)
  WIDGET(LeagueBadge, league)
  WIDGET(Label, matchesText)
  WIDGET(Label, winText)
  WIDGET(Label, drawText)
  WIDGET(Label, lostText)
  WIDGET(Label, goalsForAndAgainstText)
  WIDGET(Label, goalsDifferenceText)
  WIDGET(Label, pointsText)
  WIDGET(HonourView, placement)
  WIDGET(HonourView, cup)
  WIDGET(HonourView, championsLeague)
  Q_PROPERTY(bool isCurrentSeason MEMBER isCurrentSeason_ NOTIFY changed)

 public:
  void SetData(const ClubSeason& row) override;

 Q_SIGNALS:
  void changed();

 private:
  // False until the first SetData(), which takes it from the row's isRunning.
  bool isCurrentSeason_ = false;
};
