#pragma once

#include "ui/navigation/Slide.h"

/// For links that don't know which of the two league pages to open. It is replaced by the right one.
class LeagueRedirect_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueRedirect_SlideBehaviour)

 protected:
  void OnShow() override;
};
