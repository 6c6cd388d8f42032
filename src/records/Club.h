#pragma once

#include <array>

#include "records/ClubKit.h"
#include "records/Franchise.h"

namespace Zarvo {

/// One club: who it is, who manages it, how it stands and how strong it is.
struct Club {
  enum class LeaguelLevelType { none = 0, normal = 1, bronze = 2, silver = 3, gold = 4 };
  enum class outcome { na = -1, loss = 0, draw = 1, win = 3 };

  struct Strenght {
    int goalkeeping = 0, defending = 0, midfeilding = 0, attacking = 0;

    int total() const { return goalkeeping + defending + midfeilding + attacking; }
  };
  struct Rank {
    int world = 0, country = 0, club = 0;
  };
  struct LevelInfo {
    int level = 0;
    int xp = 0;
  };
  struct Manager_level {
    int xp = 0;
    LevelInfo current, next;
    int percent = 0;  // of the way to the next level
    int spent_levels = 0;
    int boostersAvailable = 0;
  };
  struct ReputationNextLevel {
    int currentExperience = 0, nextLevelExperience = 0;
  };
  struct League_info {
    int position = 0, won = 0, lost = 0, drawn = 0, points = 0, goals = 0, goals_against = 0, games_played = 0;
  };
  /// The last five matches, as the server orders them.
  using Club_form = std::array<outcome, 5>;

  static constexpr Club_form noForm{outcome::na, outcome::na, outcome::na, outcome::na, outcome::na};

  qint64 userId = 0;
  qint64 id = 0;
  QString name, nameShort, nameMed;
  bool nameMedSet = false;  // the user chose a medium name of his own
  std::optional<Franchise> franchise;
  qint64 franchiseId = 0;
  QString managerName;
  QString managerCountry;
  int fans = 0;
  QString fanclub;
  qint64 cash = 0;
  QString country;  // lower-case code
  int division = 0;
  int group = 0;
  int status = 0;
  int league_division = 0;  // within the league level
  LeaguelLevelType league_type = LeaguelLevelType::none;
  QString LeagueLevelTypeAbbr;  // "ll", "sl" or "pd"
  bool hasLeagueType = false;
  qint64 created = 0;  // Unix time
  QString createdString;
  int cup = 0;
  int cl = 0;
  QString stadium;
  QString city;
  bool is_facebook_friend = false;
  QString facebook_id;
  QString facebook_name;
  bool has_profile_image = false;
  int listRank = 0;  // in the ranking it came with
  bool isOwnClub = false;
  bool isBlocked = false;
  int sponsor = 0;
  int sponsorExpiry = 0;
  int ManagerReputationLevel = 0;
  std::optional<Strenght> strenght;
  std::optional<ClubKit> kit;
  std::optional<FullClubKit> kits;
  std::optional<Rank> ranks;
  std::optional<ReputationNextLevel> reputationNextLevel;
  Club_form club_form = noForm;
  std::optional<League_info> league_info;
  std::optional<Manager_level> manager_level;

  /// A club that cannot be read to its end keeps what came before.
  static Club ClubFromToken(const Json& json);
  /// Elements without content are left out.
  static std::vector<Club> ClubsFromToken(const Json& json);

  static LeaguelLevelType ClubLeagueTypeFromToken(const QString& code, int leagueDivision);
  /// The badge's picture.
  static QString ClubLeagueTypeIconFromToken(LeaguelLevelType type);
  static QString GetLeagueDivisionText(LeaguelLevelType type, int leagueDivision);
  static QString GetLeagueDivisionText(const QString& code, int leagueDivision);
  static QString GetLeagueTypeString(LeaguelLevelType type);

  QString ManagerReputationString() const;
};

/// Fills a club, also the inherited part of a match's club.
void read(const Json& json, Club& club);
void read(const Json& json, Club::Strenght& strength);

}  // namespace Zarvo
