#pragma once

#include "ui/navigation/Slide.h"

/// The way to a league for links that don't know which of the two pages shows it. Back leads past it.
class LeagueRedirect_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueRedirect_SlideBehaviour)

 protected:
  void OnShow() override;
};
