/*
 * Refills a slide with news of its match while in view, when shown again and at the end.
 */
#include "match_screens/report/MatchFacts_Slide.h"

void MatchFacts_Slide::OnData(MatchController& controller) {
  controller_ = &controller;
  controller.OnTold.add(*this, [this] {
    if (IsCurrentSlide()) ShowData();
  });
  controller.OnEndMatch.add(*this, [this] { ShowData(); });
  ShowData();
}

void MatchFacts_Slide::OnShow() {
  if (controller_) ShowData();
}
