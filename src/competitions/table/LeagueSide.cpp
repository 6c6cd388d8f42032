#include "competitions/table/LeagueSide.h"

#include "account/OwnClub.h"
#include "platform/Translations.h"
#include "records/clubColour.h"
#include "records/roundNames.h"

void LeagueSide::show(const ShownLeague& league, const std::vector<Zarvo::Club>& clubs, int seasonDay) {
  showLeague(league, seasonDay);
  ladder_.clear();
  for (int number = 1; number <= int(clubs.size()); ++number) {
    ladder_.append(hasZones_ ? LeaguePlace::colourOf(league.zoneOf(number)) : Look::raised());
  }
  const auto own = std::ranges::find(clubs, ownClub().id, &Zarvo::Club::id);
  const auto shown = own == clubs.end() ? clubs.begin() : own;
  const int number = int(shown - clubs.begin()) + 1;
  place->show(number, league.zoneOf(number));
  showClub(*shown, own != clubs.end());
  Q_EMIT changed();
}

void LeagueSide::showLeague(const ShownLeague& league, int seasonDay) {
  using Zarvo::Club;
  leagueLevelBadge->setSprite(Club::ClubLeagueTypeIconFromToken(league.type));
  leagueLevel->setText(Club::GetLeagueDivisionText(league.type, league.division));
  labelHeader->setText(league.name());
  constexpr int longMatchDay = 7;  // takes two days of the season
  const QString day = matchDayName(seasonDay > longMatchDay ? seasonDay - 1 : seasonDay);
  const QString group = text("Tournaments/Group") + " " + QString::number(league.group);
  labelSubHeader->setText(league.isAboveNormal() ? group : seasonDay > 0 ? day : QString());
}

void LeagueSide::showClub(const Zarvo::Club& club, bool isOwn) {
  colour_ = colourOf(club);
  if (isOwn)
    team->showOwn(club.kit);
  else
    team->showRivals(club.kit, club.name);
}
