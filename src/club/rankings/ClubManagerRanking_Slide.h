#pragma once

#include "club/rankings/Ranking.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/PodiumPlace.h"
#include "ui/widgets/controls/FlagButton.h"
#include "ui/widgets/controls/Tabs.h"
#include "ui/widgets/lists/Scroller.h"

/// Clubs by their strength or managers by their reputation, in the world or in a country: three on the podium, the
/// others in a list, and the user's own place always in sight. A tap on a place opens the club.
class ClubManagerRanking_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubManagerRanking_SlideBehaviour)
  WIDGET(Tabs, lists)
  WIDGET(FlagButton, countryButton)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, podium)
  WIDGET(PodiumPlace, first)
  WIDGET(PodiumPlace, second)
  WIDGET(PodiumPlace, third)
  WIDGET(Scroller, scroller)
  WIDGET(Scroller, ownPlace)
  Q_PROPERTY(bool areManagers READ areManagers NOTIFY changed)

 public:
  enum class ManagerRankingSortingOption { CLUB_STRENGTH, MANAGER_REPUTATION };

  bool areManagers() const { return currentSelectedSortingOption_ == ManagerRankingSortingOption::MANAGER_REPUTATION; }

 Q_SIGNALS:
  void changed();

 protected:
  void OnShow() override;

 private:
  void Restart();
  APICallManager::Call NextPage() const;
  void ShowRanking(const RankingReply& reply);
  void ShowPodium();
  void ShowPlaces();
  void ChooseCountry();

  ManagerRankingSortingOption currentSelectedSortingOption_ = ManagerRankingSortingOption::CLUB_STRENGTH;
  QString currentSelectedCountrySuffix_;  // empty for the world
  QStringList countrySuffixes_;
  Ranking ranking_;
  bool isAtTheTop_ = true;  // a new list begins
};
