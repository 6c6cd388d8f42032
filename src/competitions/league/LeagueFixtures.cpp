#include "competitions/league/LeagueFixtures.h"

#include "home/ManagerHubFixtureCell.h"

LeagueFixtures::LeagueFixtures(const std::vector<Zarvo::Fixture>& fixtures, qint64 ownClub) {
  int day = 0, headOfDay = 0;
  bool isNextFound = false;
  for (std::size_t i = 0; i < fixtures.size(); ++i) {
    const Zarvo::Fixture& match = fixtures[i];
    if (i % matchesInDay == 0) {
      headOfDay = int(rows.size());
      rows.push_back(std::make_shared<MatchdayRow>(++day));
    }
    const auto isOwn = [&](const auto& team) { return team && team->id == ownClub; };
    if (!isNextFound && !match.show_score && (isOwn(match.homeTeam_Info) || isOwn(match.awayTeam_Info))) {
      isNextFound = true;
      firstShown = headOfDay;
    }
    rows.push_back(std::make_shared<ManagerHubCellData>(match));
  }
}
