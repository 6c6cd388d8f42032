#include "account/OwnClub.h"

#include "account/DataManager.h"
#include "core/util/UtilityFunctions.h"
#include "platform/scene/Look.h"

static void copyLeague(const Zarvo::Club& from, Zarvo::Club& to) {
  to.hasLeagueType = from.hasLeagueType;
  to.league_type = from.league_type;
  to.LeagueLevelTypeAbbr = from.LeagueLevelTypeAbbr;
  to.league_division = from.league_division;
  to.division = from.division;
  to.group = from.group;
}

void takeOwnLeague(const Zarvo::Club& told) {
  Zarvo::Club& own = DataManager::Instance().Club;
  if (told.id == own.id && told.hasLeagueType) copyLeague(told, own);
}

void takeOwnClub(const Zarvo::Club& club) {
  DataManager& state = DataManager::Instance();
  const Zarvo::Club before = std::exchange(state.Club, club);
  if (before.id == club.id && !club.hasLeagueType) copyLeague(before, state.Club);
  state.CLUBID = club.id;
  state.CLUBFRANCHISEID = club.franchiseId;
  state.CLUBNAME = club.name;
  state.CLUBNAMEMED = club.nameMed;
  state.COUNTRY = club.country;
  if (club.kit) {
    state.CLUBKIT = *club.kit;
    Look::wear(UtilityFunctions::HexToColor(club.kit->two_colors_1),
               UtilityFunctions::HexToColor(club.kit->two_colors_2));
  }
  ownClubChanged().raise();
}

Event<>& ownClubChanged() {
  static Event<> changed;
  return changed;
}

void takeOwnClub(const Json& data) {
  if (Json club; Members(data).filled("club", club)) takeOwnClub(Zarvo::Club::ClubFromToken(club));
}
