#include "match_screens/report/Match_Report_Slide.h"

#include "match_screens/report/MatchEventTitleRow.h"
#include "platform/Translations.h"

QString Match_Report_Slide::GetSlideName() const { return text("Matches/Report"); }

void Match_Report_Slide::componentComplete() {
  MatchFacts_Slide::componentComplete();
  list->AddKind<MatchEventTitleRow>([this](const ReportEvent& event) {
    report_[std::size_t(event.number)].isOpen ^= true;
    Show();
  });
  list->AddKind<MatchEventTextRow>();
  toggleImportantButton->ButtonClick = [this] { ToggleImportant(); };
  toggleOpenButton->ButtonClick = [this] { ToggleAllEvents(); };
}

void Match_Report_Slide::ShowData() {
  if (Controller().matchState != MatchState::ENDGAME || !report_.empty()) return;
  report_ = reportOf(Controller());
  _important = Controller().matchRunningType != MatchRunningType::RELIVE;
  Show();
}

void Match_Report_Slide::ToggleImportant() {
  _important = !_important;
  Show();
}

void Match_Report_Slide::ToggleAllEvents() {
  _allOn = !_allOn;
  for (ReportEvent& event : report_) event.isOpen = _allOn;
  Show();
}

void Match_Report_Slide::Show() {
  toggleImportantButton->SetLabel(text(_important ? "Matches/Report/All" : "Matches/Report/Important"));
  toggleOpenButton->SetLabel("+/- " + text(_allOn ? "Matches/Show overview" : "Matches/Show details"));
  Scroller::Rows rows;
  for (const ReportEvent& event : report_) {
    if (_important && !event.isImportant) continue;
    rows.push_back(std::make_shared<ReportEvent>(event));
    if (!event.isOpen) continue;
    for (std::size_t i = event.firstHidden(); i < event.words.size(); ++i) {
      ReportWords line;
      line.text = event.words[i];
      line.isHome = event.isHome;
      line.isLast = i + 1 == event.words.size();
      rows.push_back(std::make_shared<ReportWords>(line));
    }
  }
  list->SetRows(std::move(rows), true);
}
