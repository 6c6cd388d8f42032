#include "records/Club.h"

#include "core/util/ManagerRanks.h"
#include "platform/Translations.h"
#include "records/ReadAsFarAsPossible.h"
#include "records/readName.h"

namespace Zarvo {

void read(const Json& json, Club::Strenght& strength) {
  const Members member(json);
  member("a", strength.attacking);
  member("m", strength.midfeilding);
  member("d", strength.defending);
  member("g", strength.goalkeeping);
}

// Found by the reader through the types of their records, which it would not look for in an unnamed namespace.
static void read(const Json& json, Club::Rank& rank) {
  const Members member(json);
  if (!member("world", rank.world)) member("global", rank.world);
  member("country", rank.country);
  if (!member("club", rank.club)) member("franchise", rank.club);
}

static void read(const Json& json, Club::LevelInfo& level) {
  const Members member(json);
  member("xp", level.xp);
  member("level", level.level);
}

static void read(const Json& json, Club::Manager_level& level) {
  const Members member(json);
  member("current", level.current);
  member("next", level.next);
  member("xp", level.xp);
  member("percent", level.percent);
  member("spent_levels", level.spent_levels);
  member("available_boosters", level.boostersAvailable);
}

/// At the highest level there is no next one.
static void read(const Json& json, Club::ReputationNextLevel& reputation) {
  std::array<int, 2> experience{};
  ::read(json, experience);
  reputation = {experience[0], experience[1]};
}

static void read(const Json& json, Club::League_info& info) {
  const Members member(json);
  member("position", info.position);
  member("won", info.won);
  member("lost", info.lost);
  member("drawn", info.drawn);
  member("points", info.points);
  member("goals", info.goals);
  member("goals_against", info.goals_against);
  member("games_played", info.games_played);
}

// A club that can't be read to its end keeps the members before the error, so the important ones come first.
static void fill(const Json& json, Club& club) {
  const Members member(json);
  member("franchise", club.franchise);
  member("user_id", club.userId);
  member("id", club.id);
  readName(member, "name", club.name);
  readName(member, "name_short", club.nameShort);
  readName(member, "name_medium", club.nameMed);
  member("franchise_id", club.franchiseId);
  readName(member, "manager_name", club.managerName);
  member("manager_country", club.managerCountry);
  member("fans", club.fans);
  member("fanclub", club.fanclub);
  readName(member, "stadium", club.stadium);
  readName(member, "city", club.city);
  member("cash", club.cash);
  if (member("country", club.country)) club.country = club.country.toLower();
  member("division", club.division);
  member("group", club.group);
  member("status", club.status);
  club.league_division = 1;
  member("league_division", club.league_division);
  member("is_facebook_friend", club.is_facebook_friend);
  member("facebook_id", club.facebook_id);
  readName(member, "facebook_name", club.facebook_name);
  member("has_profile_image", club.has_profile_image);
  club.hasLeagueType = member("league_type", club.LeagueLevelTypeAbbr);
  if (club.hasLeagueType) {
    club.league_type = Club::ClubLeagueTypeFromToken(club.LeagueLevelTypeAbbr, club.league_division);
  }
  member("manager_level", club.manager_level);
  member("reputation_next_level", club.reputationNextLevel);
  member("created", club.created);
  member("created_date", club.createdString);
  member("cup", club.cup);
  member("cl", club.cl);
  member("sponsor", club.sponsor);
  member("sponsor_expiry", club.sponsorExpiry);
  member("own_club", club.isOwnClub);
  member("is_blocked", club.isBlocked);
  member("ranks", club.ranks);
  member("rank", club.listRank);
  club.club_form = Club::noForm;
  member("club_form", club.club_form);
  member("league_info", club.league_info);
  member("kit", club.kit);
  member("kits", club.kits);
  member("team_strength", club.strenght);
  member("manager_reputation_level", club.ManagerReputationLevel);
}

void read(const Json& json, Club& club) {
  readAsFarAsPossible("Construct club error", [&] { fill(json, club); });
}

Club Club::ClubFromToken(const Json& json) { return recordFrom<Club>(json); }
std::vector<Club> Club::ClubsFromToken(const Json& json) { return recordsFrom<Club>(json); }

Club::LeaguelLevelType Club::ClubLeagueTypeFromToken(const QString& code, int leagueDivision) {
  if (code == "sl") return leagueDivision <= 3 ? LeaguelLevelType::silver : LeaguelLevelType::bronze;
  return code == "pd" ? LeaguelLevelType::gold : LeaguelLevelType::normal;
}

QString Club::ClubLeagueTypeIconFromToken(LeaguelLevelType type) {
  switch (type) {
    case LeaguelLevelType::bronze:
      return "icons/superLeagueBronze";
    case LeaguelLevelType::silver:
      return "icons/superLeagueSilver";
    case LeaguelLevelType::gold:
      return "icons/premierLeague";
    default:
      return "icons/normalLeague";
  }
}

/// Without a league type the text is the number alone.
QString Club::GetLeagueDivisionText(LeaguelLevelType type, int leagueDivision) {
  return GetLeagueDivisionText(GetLeagueTypeString(type), leagueDivision);
}

QString Club::GetLeagueDivisionText(const QString& code, int leagueDivision) {
  const QString division = leagueDivision > 0 ? QString::number(leagueDivision) : "";  // none before its first league
  if (code == "ll") return division;
  if (code == "sl") return text("Tournaments/TourneyNames/Super League.abbr") + division;
  if (code == "pd") return text("Tournaments/TourneyNames/Premier Division.abbr");
  return "";
}

QString Club::GetLeagueTypeString(LeaguelLevelType type) {
  if (type == LeaguelLevelType::bronze || type == LeaguelLevelType::silver) return "sl";
  return type == LeaguelLevelType::gold ? "pd" : "ll";
}

QString Club::ManagerReputationString() const {
  return ZarvoHelper::GetManagerRankTextFromManagerWorldRank(ManagerReputationLevel);
}

}  // namespace Zarvo
