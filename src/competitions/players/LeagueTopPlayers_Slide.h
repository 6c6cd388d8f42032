#pragma once

#include "competitions/players/PlayerRanking.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PlayerModel.h"
#include "ui/navigation/PageValues.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

struct TopPlayersPage {
  QString ranking = {};  // the key of a PlayerRanking
  LeaguePage league = {};
};

inline void read(const Json& json, TopPlayersPage& told) {
  const Members member(json);
  member.ifReadable("PageType", told.ranking);
  member.ifReadable("stat_division_type", told.league.type);
  member.ifReadable("stat_division_league", told.league.division);
  member.ifReadable("stat_group", told.league.group);
}

/// The ranking of a league's players, ten more with each tap at its end. The first one stands beside it.
class LeagueTopPlayers_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueTopPlayers_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Label, pageHeaderLabel)
  WIDGET(Label, pageAmountLabel)
  WIDGET(Scroller, scroller)
  WIDGET(PlayerModel, first)
  WIDGET(Label, firstName)
  WIDGET(Label, firstClub)
  WIDGET(Label, firstAmount)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY colourChanged)  // of the first one's club

 public:
  static constexpr int EntriesToLoad = 10;

 Q_SIGNALS:
  void colourChanged();

 protected:
  void OnShow() override;

 private:
  APICallManager::Call NextPage() const;
  void OnData(const std::vector<Zarvo::Player>& page);
  void ShowFirst(const Zarvo::Player& player);

  const PlayerRanking* ranking_ = nullptr;
  std::vector<Zarvo::Player> players_;  // the best one first
  QColor colour_;
};
