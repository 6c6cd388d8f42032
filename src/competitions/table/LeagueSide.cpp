#include "competitions/table/LeagueSide.h"

#include "account/DataManager.h"
#include "platform/Translations.h"
#include "ui/widgets/clubs/clubColour.h"

void LeagueSide::Show(const ShownLeague& league, const std::vector<LeagueTableCellData>& table, int seasonDay) {
  ShowLeague(league, seasonDay);
  ladder_.clear();
  for (const LeagueTableCellData& club : table) ladder_.append(LeaguePlace::colourOf(club.zone));
  const auto own = std::ranges::find(table, DataManager::Instance().CLUBID, [](const auto& row) { return row.club.id; });
  const bool isOwn = own != table.end();
  ShowClub(isOwn ? *own : table.front(), isOwn);
  Q_EMIT changed();
}

void LeagueSide::ShowLeague(const ShownLeague& league, int seasonDay) {
  using Zarvo::Club;
  leagueLevelBadge->setSprite(Club::ClubLeagueTypeIconFromToken(league.type));
  leagueLevel->setText(Club::GetLeagueDivisionText(league.type, league.division));
  labelHeader->setText(league.name());
  const QString day = translations().text("Misc/Season day X of 14").replace("[day]", QString::number(seasonDay));
  const QString group = translations().text("Tournaments/Group") + " " + QString::number(league.group);
  labelSubHeader->setText(league.isAboveNormal() ? group : seasonDay > 0 ? day : QString());
}

void LeagueSide::ShowClub(const LeagueTableCellData& club, bool isOwn) {
  const Zarvo::ClubKit kit = club.club.kit.value_or(Zarvo::ClubKit::ReturnDefault());
  colour_ = colourOf(club.club);
  place->Show(club.position, club.zone);
  if (isOwn)
    team->ShowOwn(kit);
  else
    team->ShowRivals(kit, club.club.name);
}
