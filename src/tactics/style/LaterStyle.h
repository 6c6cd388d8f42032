#pragma once

#include "tactics/style/TacticsAdvanced_Slide.h"

/// The place of the team's style beside its line-up. Most visitors only set the latter.
class LaterStyle : public SlideContainer {
  Q_OBJECT
  QML_ELEMENT

 public:
  void OnData(const LineUp& lineUp, const Tactics& tactics);
  void OnNews(const Tactics& told);

 protected:
  void OnAddSlide(Slide& slide) override;

 private:
  TacticsAdvanced_Slide* style_ = nullptr;
  const LineUp* lineUp_ = nullptr;
  Tactics tactics_;  // as they were told last
};
