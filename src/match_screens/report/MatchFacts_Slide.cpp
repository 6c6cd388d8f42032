#include "match_screens/report/MatchFacts_Slide.h"

void MatchFacts_Slide::OnData(MatchController& controller) {
  controller_ = &controller;
  controller.OnEndMatchAction.add(*this, [this](int) {
    if (IsCurrentSlide()) Render();
  });
  controller.OnEndMatch.add(*this, [this] { Render(); });
  Render();
}

void MatchFacts_Slide::OnShow() {
  if (controller_) Render();
}
