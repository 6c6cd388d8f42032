#pragma once

#include "competitions/cup/CupReply.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The cup as a bracket, opened at the round that the club has reached. The rounds before the last 32 have a bracket of
/// their own; swiping beyond the end of one leads to the other.
class Cup_Schedule_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Cup_Schedule_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(KnockOutScroller, knockoutView)

 protected:
  void OnShow() override;

 private:
  void OnData(const CupReply& reply);
  void ShowBeginning(int column, int comesFrom);
  void ShowMainRounds(int column, int comesFrom);

  CupReply reply_;
  PageHold pageHold_;
};
