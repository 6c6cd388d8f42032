#include "competitions/league/LeagueRedirect_Slide.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

void LeagueRedirect_Slide::OnShow() {
  using Level = Zarvo::Club::LeaguelLevelType;
  const auto asked = PageManager::Instance().GetPageOptions().Get<LeaguePage>();
  Level level = ownClub().league_type;
  if (asked.division) level = Zarvo::Club::ClubLeagueTypeFromToken(asked.type, *asked.division);
  const bool isAbove = level > Level::normal;  // a new club will begin in a normal league
  const LeaguePage league{.division = asked.division,
                          .type = asked.type,
                          .group = asked.group,
                          .isPremierDivision = isAbove && asked.isPremierDivision};
  PageManager::Instance().ShowPage(
      isAbove ? PageState::Page_Tournaments_SuperLeague : PageState::Page_Tournaments_League, league, false);
}
