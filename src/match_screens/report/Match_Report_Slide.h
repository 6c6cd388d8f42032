#pragma once

#include "match_screens/report/MatchFacts_Slide.h"
#include "match_screens/report/MatchReport.h"
#include "ui/widgets/controls/MainButton.h"

/// The match told in its events, once it is over. A tap on one opens what was said about it; two buttons open them all
/// and leave out what mattered less.
class Match_Report_Slide : public MatchFacts_Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Match_Report_SlideBehaviour)
  WIDGET(Scroller, list)
  WIDGET(MainButton, toggleImportantButton)
  WIDGET(MainButton, toggleOpenButton)

 public:
  QString GetSlideName() const override;

 protected:
  void componentComplete() override;
  void ShowData() override;

 private:
  void ToggleImportant();
  void ToggleAllEvents();
  void Show();

  std::vector<ReportEvent> report_;
  bool _important = true, _allOn = false;
};
