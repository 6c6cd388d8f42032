#include "competitions/league/ShownLeague.h"

#include "account/DataManager.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

ShownLeague ShownLeague::current() {
  const PageOptions options = PageManager::Instance().GetPageOptions();
  const DataManager& own = DataManager::Instance();
  if (!options.Has("division_num")) return {.type = own.LEAGUETYPE, .division = own.DIVISION, .group = own.GROUP};
  const QString code = options.GetString("division_type");
  const int division = options.GetInt("division_num"), group = options.GetInt("group");
  return {.type = options.GetBool("forced_pd") ? Level::gold : Zarvo::Club::ClubLeagueTypeFromToken(code, division),
          .division = division,
          .group = group,
          .isOwn = false,
          .fields = {{"division", code + QString::number(division)}, {"group", QString::number(group)}}};
}

QString ShownLeague::name() const {
  return translations().text(type == Level::gold     ? "Tournaments/TourneyNames/Premier Division"
                             : type <= Level::normal ? "Tournaments/TourneyNames/League"
                                                     : "Tournaments/TourneyNames/Super League");
}

LeagueZone ShownLeague::zoneOf(int place) const {
  // Whether anybody goes down is told by the division of the user's own club, whichever league he looks at.
  return leagueZone(type, DataManager::Instance().DIVISION, place);
}
