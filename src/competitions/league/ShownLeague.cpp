#include "competitions/league/ShownLeague.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

ShownLeague ShownLeague::current() {
  const auto told = PageManager::Instance().GetPageOptions().Get<LeaguePage>();
  const Zarvo::Club& own = ownClub();
  if (!told.division) {
    return {.type = own.league_type, .division = own.league_division, .group = own.group};
  }
  const int division = *told.division;
  return {.type = told.isPremierDivision ? Level::gold : Zarvo::Club::ClubLeagueTypeFromToken(told.type, division),
          .division = division,
          .group = told.group,
          .isOwn = false,
          .fields = {{"division", told.type + QString::number(division)}, {"group", QString::number(told.group)}}};
}

void ShownLeague::learnFrom(const std::vector<Zarvo::Club>& clubs) {
  std::ranges::for_each(clubs, updateOwnClub);
  isOwn = std::ranges::count(clubs, ownClub().id, &Zarvo::Club::id) > 0;
  if (!fields.empty() || clubs.empty() || !clubs.front().hasLeagueType) return;  // the league was named in the request
  type = clubs.front().league_type;
  division = clubs.front().league_division;
  group = clubs.front().group;
}

bool ShownLeague::changesPage() const {
  PageManager& pages = PageManager::Instance();
  const bool isSuperLeaguePage = pages.CurrentPageState == PageState::Page_Tournaments_SuperLeague;
  if (!isOwn || !fields.empty() || isAboveNormal() == isSuperLeaguePage) return false;
  pages.ShowPage(PageState::Page_League_Redirect, {}, false);
  return true;
}

QString ShownLeague::name() const {
  return text(type == Level::gold     ? "Tournaments/TourneyNames/Premier Division"
              : type <= Level::normal ? "Tournaments/TourneyNames/League"
                                      : "Tournaments/TourneyNames/Super League");
}

LeagueZone ShownLeague::zoneOf(int place) const {
  // leagueZone() takes the division of the user's own club, whichever league is shown.
  const LeagueZone zone = leagueZone(type, ownClub().league_division, place);
  const bool isSpared = std::ranges::count(sparedPlaces, place) > 0;
  return isSpared && zone == LeagueZone::Down ? LeagueZone::Stay : zone;
}
