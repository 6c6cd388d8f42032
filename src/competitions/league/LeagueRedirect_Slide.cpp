#include "competitions/league/LeagueRedirect_Slide.h"

#include "account/OwnClub.h"
#include "ui/navigation/PageManager.h"

void LeagueRedirect_Slide::OnShow() {
  using Level = Zarvo::Club::LeaguelLevelType;
  const PageOptions asked = PageManager::Instance().GetPageOptions();
  Level level = ownClub().league_type;
  PageOptions options;
  if (asked.Has("division_num")) {
    const int division = asked.GetInt("division_num");
    const QString code = asked.GetString("division_type");
    level = Zarvo::Club::ClubLeagueTypeFromToken(code, division);
    options.Add("division_num", division).Add("division_type", code).Add("group", asked.GetInt("group"));
    if (level > Level::normal) options.Add("forced_pd", asked.GetBool("forced_pd"));
  }
  const bool isAbove = level > Level::normal;  // a new club will begin in a normal league
  PageManager::Instance().ShowPage(
      isAbove ? PageState::Page_Tournaments_SuperLeague : PageState::Page_Tournaments_League, options, false);
}
