#pragma once

#include "records/Player.h"

/// The competitions in the order of their tabs.
enum class Competition { League, Cup, ChampionsLeague, WorldTour };

/// The match that a club plays next in one competition.
struct ComingMatch {
  static constexpr qint64 soon = -1;  // in place of the seconds until kick-off

  bool isSeasonUpdate = false;  // the competition is between two seasons: there is no match
  qint64 id = 0;
  bool playNow = false;
  bool isLive = false;
  qint64 playIn = 0;                         // seconds until it may be kicked off
  qint64 playBefore = 0;                     // seconds that are left for it
  std::optional<qint64> nextHomeMatch = {};  // seconds until the user may kick off himself
  std::optional<bool> isPrepared = {};       // of a final
  QString firstLeg = {};                     // its result
  bool showsIntro = false;                   // the cup is about to begin
  std::optional<Zarvo::Club> home, away;
  std::vector<Zarvo::Player> bestOfHome, bestOfAway;

  bool isHome(qint64 club) const { return home && home->id == club; }
};

/// All that the screen of the next match knows.
struct NextMatchReply {
  static constexpr auto call = "match/get-next-match";

  enum class LeagueStatus { NOT_AVAILABLE, WAITING, AVAILABLE };
  enum class WorldTourStatus { NOT_STARTED, NO_OPPONENT, READY, LIVE, WAITING, SEASON_UPDATE };

  /// More points than usual, for a while.
  struct Campaign {
    qint64 expiresIn = 0;  // seconds
    int multiplier = 1;
  };

  bool hasMatch = false;
  Competition firstTab = Competition::League;
  QString leagueDay, cupStatus, championsLeagueStatus;  // a number, or what became of the club
  QString seasonDay;                                    // of the world tour; "season_done" after the last
  std::array<std::optional<ComingMatch>, 4> matches;    // by competition

  WorldTourStatus worldTour = WorldTourStatus::READY;
  int tickets = 0;
  int tourMatches = 0, tourMatchesRequired = 0;  // before the club gets into a league
  std::optional<Campaign> campaign;

  const std::optional<ComingMatch>& match(Competition competition) const { return matches[std::size_t(competition)]; }
  LeagueStatus leagueStatus() const;
  /// Of all competitions at once: there is nothing to play.
  bool isSeasonUpdate() const;
};

void read(const Json& json, NextMatchReply& reply);
