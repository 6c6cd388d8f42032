#pragma once

#include <set>

#include "practice_server/network/LiveFeed.h"
#include "practice_server/network/Router.h"

/// Plays a manager with certain habits, season after season, and notes what would end the game for him, such as a club
/// that can't pay its players any more.
class Career {
 public:
  enum Habit { TrainsDaily, TradesAndBuilds, StaysAway, ComesWeekly };
  static constexpr std::array habits{TrainsDaily, TradesAndBuilds, StaysAway, ComesWeekly};
  static const char* nameOf(Habit habit);

  Career(World& world, Habit habit);

  struct Season {
    Json result;                      // as the club's history tells it
    int strength = 0, rivals = 0;     // of his eleven, and of the others in his league on average
    qint64 cash = 0, wages = 0;       // the wages are those of a round
    std::vector<std::string> faults;  // in words that go on from "He"
  };
  /// Plays until the season turns, with all of them in the same world.
  static std::vector<Season> playSeason(World& world, std::vector<Career>& careers);

 private:
  Club& club() { return world_->clubOf(*world_->user(token_)); }
  Json ask(const QString& path, QMap<QString, QString> fields = {});  // null when it is refused

  void live();
  bool isThere();
  void lookIn();
  void collect();
  bool isToldToSave();
  void trade();
  void buy();
  void build();
  void checkMoney();
  void compareWithRivals();
  bool canBuyPlayerOfLeague();
  Season closeSeason();

  World* world_;
  Habit habit_;
  QString token_;
  std::unique_ptr<LiveFeed> feed_ = std::make_unique<LiveFeed>(1, [](auto&&...) { return Json(); });
  std::unique_ptr<Router> router_ = std::make_unique<Router>(*world_, *feed_);
  Season season_;        // under way
  qint64 lastSafe_ = 0;  // Unix time at which he last had cash for a week
  bool couldBuy_ = false;
  int visits_ = 0;                // this season
  bool isChampion_ = false;       // of the last season
  std::set<std::string> faults_;  // of this season
};
