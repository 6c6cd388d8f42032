#pragma once

#include "practice_server/network/LiveFeed.h"
#include "practice_server/network/Router.h"

/// Lives in the world as one of its managers, season after season, and compares what he is told with what he gets.
class Auditor {
 public:
  explicit Auditor(World& world);

  struct League {
    qint64 cash = 0, income = 0, spent = 0;  // of a club on average
    int fans = 0;
  };
  struct Season {
    int number = 0;
    std::vector<League> leagues;      // the lowest first
    qint64 promised = 0, paid = 0;    // to the manager, by sponsors, matches and the league
    int shortTeams = 0;               // that went into a match with fewer than eleven, though there were enough
    std::vector<std::string> faults;  // all that didn't hold, in words
  };
  Season playSeason();

 private:
  Json ask(const QString& path, QMap<QString, QString> fields = {});
  Club& own() { return world_.clubOf(*world_.user(manager)); }
  void playRound(Season& season);
  qint64 toldAfterMatches(int round);
  void checkNextMatch(Season& season);
  void checkRanking(Season& season);
  void fetchPrizes(Season& season);
  void checkBooks(Season& season, const std::vector<Club>& before) const;
  void checkLeagues(Season& season) const;
  void checkSquads(Season& season) const;

  static constexpr auto manager = "auditor";
  World& world_;
  LiveFeed feed_{1, [](auto&&...) { return Json(); }};
  Router router_{world_, feed_};
  qint64 waiting_ = 0;  // prizes that he hasn't fetched yet
};
