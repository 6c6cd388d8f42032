#pragma once

#include "records/ClubKit.h"
#include "records/MatchType.h"

namespace Zarvo {

/// One scheduled or played match, as the lists of fixtures show it.
struct Fixture {
  struct Kit {
    QString main, secondary, shorts, socks, logoMain, logoSecondary;
  };

  struct Team_Info {
    QString name, name_short, name_medium, nickname;
    QString logo;
    QString manager_name;
    QString country;
    qint64 id = 0;
    int clubs_franchise_id = 0;
    qint64 user_id = 0;
    int group = 0;
    int division = 0;
    QString stadium;
    std::optional<Kit> kit;
    std::optional<ClubKit> clubkit;
  };

  qint64 id = 0;
  qint64 match_id = 0;
  MatchType matchType;
  qint64 match_time = 0;  // Unix time
  int season = 0;
  qint64 home_team_id = 0;
  qint64 away_team_id = 0;
  bool is_playable = false;
  bool is_live = false;
  bool show_score = false;
  int home_score = -1;  // -1 where none is known
  int away_score = -1;
  int home_kicks = 0, away_kicks = 0;  // scored in a penalty shoot-out, if there was one
  std::optional<Team_Info> homeTeam_Info;
  std::optional<Team_Info> awayTeam_Info;

  bool has(qint64 club) const { return home_team_id == club || away_team_id == club; }
  /// By how much a club has won, or lost; penalties count where goals don't decide. 0 as long as nobody has.
  int leadOf(qint64 club) const;
};

void read(const Json& json, Fixture& fixture);

}  // namespace Zarvo
