#pragma once

#include "club/rankings/Ranking.h"
#include "fans/support/FanHero.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

struct FanManagersReply : RankingReply {
  std::optional<Zarvo::Franchise> franchise;
};

/// The managers who support a great club, by the strength of their own ones. The user's place among them is always in
/// sight.
class FanClubManagerRank_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanClubManagerRank_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(FanHero, hero)
  WIDGET(Scroller, scroller)
  WIDGET(Scroller, ownPlace)

 protected:
  void OnShow() override;

 private:
  bool IsOwn() const;
  APICallManager::Call NextPage() const;
  void OnData(const FanManagersReply& reply);
  void ShowRows();

  qint64 franchise_ = 0;
  Ranking ranking_;
};
