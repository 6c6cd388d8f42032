#include "competitions/league/ShownLeague.h"

#include "account/DataManager.h"
#include "ui/navigation/PageManager.h"

ShownLeague ShownLeague::current() {
  const PageOptions options = PageManager::Instance().GetPageOptions();
  const DataManager& own = DataManager::Instance();
  if (!options.Has("division_num")) return {own.LEAGUETYPE, own.DIVISION, {}};
  const QString code = options.GetString("division_type");
  const int division = options.GetInt("division_num");
  return {Zarvo::Club::ClubLeagueTypeFromToken(code, division),
          division,
          {{"division", code + QString::number(division)}, {"group", QString::number(options.GetInt("group"))}}};
}
