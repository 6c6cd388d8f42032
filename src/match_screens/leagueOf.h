#pragma once

#include "records/Club.h"
#include "ui/navigation/PageOptions.h"

/// The league that a match was played in is its home club's: what Page_League_Redirect is opened with.
inline PageOptions leagueOf(const Zarvo::Club& home) {
  return PageOptions::GetInstance("division_num", home.division)
      .Add("division_type", home.LeagueLevelTypeAbbr)
      .Add("group", home.group);
}
