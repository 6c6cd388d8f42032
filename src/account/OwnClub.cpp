/*
 * Reads and updates the signed-in user's club inside DataManager. takeOwnClub replaces the record,
 * fills certain gaps from the former one, applies the kit's colours and announces the change.
 * updateOwnClub merges just names and league, and announces only a difference in the values it
 * compares. Neither stores a club with another id over a known one: takeOwnClub raises
 * ownClubReplaced instead, and updateOwnClub returns.
 */
#include "account/OwnClub.h"

#include "account/DataManager.h"
#include "core/util/Colors.h"
#include "platform/scene/Look.h"

const Zarvo::Club& ownClub() { return DataManager::Instance().Club; }

Zarvo::ClubKit ownKit() { return ownClub().kit.value_or(Zarvo::ClubKit::ReturnDefault()); }

Zarvo::Franchise ownFranchise() { return ownClub().franchise.value_or(Zarvo::Franchise()); }

Zarvo::ClubKit ownFranchiseKit() { return ownFranchise().kit.value_or(Zarvo::ClubKit::ReturnDefault()); }

static void copyLeague(const Zarvo::Club& from, Zarvo::Club& to) {
  to.hasLeagueType = from.hasLeagueType;
  to.league_type = from.league_type;
  to.LeagueLevelTypeAbbr = from.LeagueLevelTypeAbbr;
  to.league_division = from.league_division;
  to.division = from.division;
  to.group = from.group;
}

void updateOwnClub(const Zarvo::Club& told) {
  Zarvo::Club& own = DataManager::Instance().Club;
  if (told.id != own.id) return;
  // The tuple holds copies, so the result taken before the changes keeps the old values for the
  // comparison at the end.
  const auto shown = [&] { return std::tuple(own.name, own.nameMed, own.league_type, own.league_division); };
  const auto before = shown();
  for (const auto name : {&Zarvo::Club::name, &Zarvo::Club::nameShort, &Zarvo::Club::nameMed}) {
    if (!(told.*name).isEmpty()) own.*name = told.*name;
  }
  if (told.hasLeagueType) copyLeague(told, own);
  if (shown() != before) ownClubChanged().raise();
}

/// Replies about a change tell less of the club than a login does.
static void keepUntold(const Zarvo::Club& before, Zarvo::Club& club) {
  if (!club.hasLeagueType) copyLeague(before, club);
  if (club.managerName.isEmpty()) club.managerName = before.managerName;
  if (!club.kit) club.kit = before.kit;
  // The former franchise fits only the same id; with another id it stays empty, rather than
  // pairing the new id with the old record.
  if (!club.franchise && club.franchiseId == before.franchiseId) club.franchise = before.franchise;
}

void takeOwnClub(const Zarvo::Club& club) {
  Zarvo::Club& own = DataManager::Instance().Club;
  // An own id of 0 means no club yet, so the first one is accepted whatever its id.
  if (own.id != 0 && club.id != own.id) return ownClubReplaced().raise();
  const Zarvo::Club before = std::exchange(own, club);
  if (before.id == club.id) keepUntold(before, own);
  if (const auto& kit = own.kit) {
    Look::wear(UtilityFunctions::HexToColor(kit->two_colors_1), UtilityFunctions::HexToColor(kit->two_colors_2));
  }
  ownClubChanged().raise();
}

Event<>& ownClubChanged() {
  static Event<> changed;
  return changed;
}

Event<>& ownClubReplaced() {
  static Event<> replaced;
  return replaced;
}

void takeOwnClub(const Json& data) {
  if (Json club; Members(data).filled("club", club)) takeOwnClub(Zarvo::Club::ClubFromToken(club));
}
