#pragma once

#include "competitions/ladder/LadderRanking.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/PodiumPlace.h"
#include "ui/widgets/controls/Tabs.h"

struct LadderRanksPage {
  bool isOfWorldTour = false;
};

inline void read(const Json& json, LadderRanksPage& told) {
  Members{json}.ifReadable("show_as_world_tour", told.isOfWorldTour);
}

/// The ranking of the ladder, or that of the world tour's season: of all clubs, or of those of the same country, fan
/// section or league. The best three stand on a podium beside it.
class LadderRanks_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LadderRanks_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Tabs, rankings)
  WIDGET(MainButton, worldRank)
  WIDGET(MainButton, countryRank)
  WIDGET(MainButton, clubRank)
  WIDGET(MainButton, leagueRank)
  WIDGET(Tabs, seasons)
  WIDGET(Countdown, labelUpdateMinutes)
  WIDGET(Scroller, ladderScroller)
  WIDGET(PodiumPlace, first)
  WIDGET(PodiumPlace, second)
  WIDGET(PodiumPlace, third)

 public:
  QString GetSlideName() const override;

 protected:
  void OnShow() override;

 private:
  void ChooseRanking(int tab);
  void ChooseSeason(int tab);
  void Restart();
  APICallManager::Call NextPage() const;
  void OnData(const LadderRanksReply& reply);
  void ShowOwnRanks() const;
  void ShowUpdate(const std::optional<qint64>& seasonEnd);
  void ShowRows();
  void ShowPodium();
  int OwnRank() const;

  bool isWorldTour_ = false;
  int sortType_ = 0;  // the chosen tab
  bool isLastSeason_ = false;
  bool isAtTheTop_ = true;  // a new list begins
  int currentSeason_ = 0;
  LadderRanksReply::OwnRanks ownRanks_;
  LadderRanking ranking_;
};
