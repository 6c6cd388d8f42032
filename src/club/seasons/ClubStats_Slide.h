#pragma once

#include "club/seasons/SeasonStairs.h"
#include "presentation3d/items/PlayerModel.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// A club season by season: its way through the leagues as stairs, and the figures below.
class ClubStats_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubStats_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SeasonStairs, stairs)
  WIDGET(PlayerModel, captain)
  WIDGET(Scroller, scroller)

 protected:
  void OnShow() override;
};
