#pragma once

#include "competitions/table/LeagueSide.h"
#include "competitions/table/LeagueTableCellView.h"
#include "competitions/table/LeagueTableReply.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The table of a league, and where the own club stands in it. A tap on a club leads to its page.
class LeagueTable_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueTable_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(LeagueSide, side)
  WIDGET(Label, teammanagerLabel)
  WIDGET(Scroller, scroller)

 public:
  QString GetSlideName() const override;

 protected:
  void OnShow() override;

 private:
  void OnData(const LeagueTableReply& reply);
  void ShowData(const LeagueTableReply& reply);
  /// To the other tables of the Super League; none for a normal league.
  std::function<void()> WayToOthers(const LeagueTableReply& reply) const;

  ShownLeague league_;
  PageHold pageHold_;
};
