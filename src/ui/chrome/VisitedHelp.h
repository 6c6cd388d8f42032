#pragma once

#include <set>

#include "core/config/PageStateForward.h"
#include "ui/navigation/Slide.h"

/// Where the user has opened the help. Slides with a course of their own count for themselves, wherever they are shown;
/// the others as their page.
class VisitedHelp {
 public:
  static VisitedHelp& Instance();

  bool has(PageState page, Slide::SlideState slide) const;
  void add(PageState page, Slide::SlideState slide);

 private:
  VisitedHelp();
  void save() const;

  std::set<int> pages_;
  std::set<int> slides_;
};
