/*
 * Turns a list of seasons into three parallel lists for QML: league names, step heights and prize
 * pictures.
 */
#include "club/seasons/SeasonStairs.h"

#include <set>

void SeasonStairs::show(const std::vector<ClubSeason>& seasons) {
  constexpr std::size_t most = 12;
  const std::vector<ClubSeason> shown(seasons.begin(),
                                      seasons.begin() + std::ptrdiff_t(std::min(most, seasons.size())));
  std::set<int> leagues;
  for (const ClubSeason& season : shown) leagues.insert(season.height());

  levels_.clear();
  heights_.clear();
  prizes_.clear();
  // Backwards, so the first season of the list becomes the last step, on the right.
  for (auto season = shown.rbegin(); season != shown.rend(); ++season) {
    const auto below = std::distance(leagues.begin(), leagues.find(season->height()));
    levels_ << Zarvo::Club::GetLeagueDivisionText(season->league(), season->division);
    // Three different leagues give 0, 0.5 and 1; a single one gets 0.5, which also avoids dividing
    // by zero.
    heights_ << (leagues.size() > 1 ? double(below) / double(leagues.size() - 1) : 0.5);
    constexpr std::array pictures{"", "trophies/league", "trophies/second", "trophies/third"};
    prizes_ << pictures[std::size_t(leagueHonour(*season).kind)];
  }
  Q_EMIT changed();
}
