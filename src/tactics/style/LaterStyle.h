#pragma once

#include "tactics/style/TacticsAdvanced_Slide.h"

/// The slide with the team's style. It is created when it is first seen, since most visits are about the line-up.
class LaterStyle : public SlideContainer {
  Q_OBJECT
  QML_ELEMENT

 public:
  void OnData(const LineUp& lineUp, const Tactics& tactics);
  void Refresh(const Tactics& told);

 protected:
  void OnShow() override;
  void OnAddSlide(Slide& slide) override;

 private:
  void LearnRoles();

  TacticsAdvanced_Slide* style_ = nullptr;
  const LineUp* lineUp_ = nullptr;
  Tactics tactics_;  // as they were told last
};
