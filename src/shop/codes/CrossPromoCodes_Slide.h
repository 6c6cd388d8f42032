#pragma once

#include "shop/codes/PromoGames.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// Codes between the games of the house: theirs are typed in at the left, those of this game are taken along from the
/// right.
class CrossPromoCodes_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(CrossPromoCodes_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Label, headerLabel)
  WIDGET(Scroller, games)
  WIDGET(Scroller, codes)

 protected:
  void OnShow() override;
};
