#pragma once

#include "competitions/players/BestPlayer.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The best players of the league: in goals, in assists, by their matches. Each leads on to the whole ranking.
class LeagueStats_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueStats_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(BestPlayer, topScorer)
  WIDGET(BestPlayer, topAssister)
  WIDGET(BestPlayer, topPerformer)

 public:
  QString GetSlideName() const override;

 protected:
  void OnShow() override;

 private:
  void OnData(const LeagueStatsReply& reply);
};
