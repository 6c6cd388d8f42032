#pragma once

#include "competitions/brackets/KnockOutScroller.h"
#include "competitions/champions/ChampionsLeagueReply.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/Slide.h"

/// The whole champions league as one bracket, from the groups to the final, opened at the round that the club has
/// reached.
class ChampionsLeagueKnockOut_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ChampionsLeagueKnockOut_SlideBehaviour)
  WIDGET(KnockOutScroller, knockOutScroller)

 protected:
  void OnShow() override;

 private:
  PageHold pageHold_;
};
