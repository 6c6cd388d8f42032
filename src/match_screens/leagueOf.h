#pragma once

#include "account/OwnClub.h"
#include "records/MatchClub.h"
#include "ui/navigation/PageValues.h"

/// What Page_League_Redirect is opened with after a match: the league of the user's club if it played, or else that of
/// the home club. Since then a new season may have led either into another one.
inline LeaguePage leagueOf(const Zarvo::MatchClubs& clubs) {
  const Zarvo::Club& home = clubs.home;
  if (home.id == ownClub().id || clubs.away.id == ownClub().id) return {};
  return {.division = home.division, .type = home.LeagueLevelTypeAbbr, .group = home.group};
}
