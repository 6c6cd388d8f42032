#pragma once

#include "competitions/league/LeagueTableReply.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"
#include "ui/widgets/lists/Table.h"

/// The table of a league. A tap on a club leads to its page.
class LeagueTable_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueTable_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Scroller, scroller)

 public:
  explicit LeagueTable_Slide(QQuickItem* parent = nullptr) : Slide(parent) {}
  QString GetSlideName() const override;

 protected:
  void OnShow() override;

 private:
  void ShowTable(const LeagueTableReply& reply);
};
