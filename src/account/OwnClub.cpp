#include "account/OwnClub.h"

#include "account/DataManager.h"
#include "core/util/UtilityFunctions.h"
#include "platform/scene/Look.h"

void takeOwnClub(const Zarvo::Club& club) {
  DataManager& state = DataManager::Instance();
  state.Club = club;
  state.CLUBID = club.id;
  state.CLUBFRANCHISEID = club.franchiseId;
  state.CLUBNAME = club.name;
  state.CLUBNAMEMED = club.nameMed;
  state.COUNTRY = club.country;
  if (!club.kit) return;
  state.CLUBKIT = *club.kit;
  Look::wear(UtilityFunctions::HexToColor(club.kit->two_colors_1),
             UtilityFunctions::HexToColor(club.kit->two_colors_2));
}

void takeOwnClub(const Json& data) {
  if (Json club; Members(data).filled("club", club)) takeOwnClub(Zarvo::Club::ClubFromToken(club));
}
