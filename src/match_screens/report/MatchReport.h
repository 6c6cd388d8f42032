#pragma once

#include "match/MatchController.h"
#include "ui/widgets/lists/Scroller.h"

/// An event of the report: when, who, and how it stood then.
struct ReportEvent : ScrollerData {
  QString minute;  // none in a shoot-out
  bool isHome = false;
  bool isGoal = false;
  bool isImportant = false;  // a goal, a card or a penalty
  QColor colour;             // the club's
  QString icon1, icon2, name1, name2;
  const Zarvo::MatchPlayer* player = nullptr;  // he belongs to the match
  QString score;
  int number = 0;              // in the report
  std::vector<QString> words;  // the commentary
  bool isOpen = false;

  /// Where nothing happened to anybody, the row begins with the words.
  std::size_t firstHidden() const { return name1.isEmpty() ? 1 : 0; }
};

/// What was said about the event above it.
struct ReportWords : ScrollerData {
  QString text;
  bool isHome = false;
  bool isLast = false;
};

/// Everything that was told, once and in order, through extra time and a shoot-out.
std::vector<ReportEvent> reportOf(const MatchController& match);
