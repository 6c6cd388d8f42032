// Plays seasons of the practice world in fast motion and prints what becomes of a league.

#include <QCommandLineParser>
#include <QCoreApplication>
#include <cstdio>

#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace {

double averageSkill(const Club& club) {
  double sum = 0;
  for (const Player& player : club.squad) sum += skillSumOf(player).best();
  return sum / double(club.squad.size());
}

/// Between two seasons the one that has just ended is told.
void printTable(const World& world, const Rules::League& league) {
  std::map<int, std::pair<const Club*, Json>> rows;  // by place
  for (const Club& club : world.clubs()) {
    const Json row = world.roundOfSeason() == 0 ? club.history.back() : Season::review(world, club);
    if (row["league_type"] == league.type && row["division"] == league.division) rows[row["rank"]] = {&club, row};
  }
  std::printf("\nSeason %d after %d rounds\n", rows[1].second["season"].get<int>(),
              rows[1].second["matches"].get<int>());
  std::printf("    %-24s  W  D  L   goals pts    cash skill wages\n", "");
  for (const auto& [place, entry] : rows) {
    const auto& [club, row] = entry;
    const auto number = [&row = row](const char* key) { return row[key].get<int>(); };
    std::printf("%2d  %-24s %2d %2d %2d %3d-%-3d %3d %6.1fM %5.1f %4.0fK\n", place,
                club->card["name"].get<std::string>().c_str(), number("won"), number("drawn"), number("lost"),
                number("goals"), number("goals_against"), number("points"), double(club->cash) / 1e6,
                averageSkill(*club), double(wagesOf(*club)) / 1e3);
  }
}

}  // namespace

int main(int argc, char** argv) {
  const QCoreApplication application(argc, argv);
  QCommandLineParser arguments;
  arguments.setApplicationDescription("Plays seasons of the practice world and prints a league's tables.");
  arguments.addHelpOption();
  arguments.addOptions({{"seed", "Another world.", "NUMBER", "1"},
                        {"seasons", "How many are played.", "NUMBER", "1"},
                        {"league", "Which one, from 0, the lowest.", "NUMBER", "2"},
                        {"every", "Prints a table after so many rounds each.", "NUMBER", "26"}});
  arguments.process(application);

  const auto number = [&](const char* name) { return std::max(0, arguments.value(name).toInt()); };
  const Rules::League& league =
      Rules::leagues[std::min<std::size_t>(std::size_t(number("league")), Rules::leagues.size() - 1)];
  World world({.seed = unsigned(number("seed"))});
  for (const int last = world.season() + number("seasons"); world.season() < last;) {
    world.skip(world.roundLength());
    if (world.roundOfSeason() % std::max(1, number("every")) == 0) printTable(world, league);
  }
}
