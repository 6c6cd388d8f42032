#pragma once

#include "records/Club.h"
#include "ui/navigation/PageValues.h"

/// The league that a match was played in is its home club's: what Page_League_Redirect is opened with.
inline LeaguePage leagueOf(const Zarvo::Club& home) {
  return {.division = home.division, .type = home.LeagueLevelTypeAbbr, .group = home.group};
}
