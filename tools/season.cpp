// Plays seasons of the practice world in fast motion, and prints what becomes of its clubs and of what they were told.

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QResource>
#include <cstdio>

#include "practice_server/Auditor.h"
#include "practice_server/Career.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"
#include "practice_server/world/Stadium.h"

namespace {

// Averages the best skill of each player. The sum is divided by the size of the squad, so the club
// needs at least one player.
double averageSkill(const Club& club) {
  double sum = 0;
  for (const Player& player : club.squad) sum += skillSumOf(player).best();
  return sum / double(club.squad.size());
}

// Joins the type and the division of a league. The number is used directly as an index into
// Rules::leagues, so it must be in range.
QString nameOf(int league) {
  const Rules::League& one = Rules::leagues[std::size_t(league)];
  return QString(one.type) + QString::number(one.division);
}

/// The season that has just ended.
void printTable(const World& world, int league) {
  // The map sorts the rows by rank while clubs arrive in any order. It keeps a pointer to the club
  // but a copy of its row.
  std::map<int, std::pair<const Club*, Json>> rows;  // by place
  for (const Club& club : world.clubs()) {
    // The last entry of the history is the season just played, so every club must have finished at
    // least one before this is called.
    const Json& row = club.history.back();
    if (Season::leagueOf(row) == league) rows[row["rank"]] = {&club, row};
  }
  std::printf("\n    %-24s  W  D  L   goals pts    cash skill wages\n", qPrintable("League " + nameOf(league)));
  for (const auto& [place, entry] : rows) {
    const auto& [club, row] = entry;
    // The init capture makes an ordinary reference of row, because a structured binding could not
    // be captured by name before C++20.
    const auto number = [&row = row](const char* key) { return row[key].get<int>(); };
    std::printf("%2d  %-24s %2d %2d %2d %3d-%-3d %3d %6.1fM %5.1f %4.0fK\n", place,
                club->card["name"].get<std::string>().c_str(), number("won"), number("drawn"), number("lost"),
                number("goals"), number("goals_against"), number("points"), double(club->cash) / 1e6,
                averageSkill(*club), double(wagesOf(*club)) / 1e3);
  }
}

void printLeagues(const Auditor::Season& season) {
  std::printf("\n    %-8s %8s %8s %8s %8s %7s\n", "league", "cash", "players", "income", "spent", "fans");
  // Prints the highest number first. The test comes before the decrement, so three leagues give 2,
  // 1 and 0, and an empty list prints nothing although the counter is unsigned.
  for (std::size_t i = season.leagues.size(); i-- > 0;) {
    const auto& [cash, income, spent, fans] = season.leagues[i];
    // The players column is cash divided by the value of a player with the strength of that
    // league: 6 million at 1.5 million each prints 4.0.
    std::printf("    %-8s %7.1fM %8.1f %7.1fM %7.1fM %7d\n", qPrintable(nameOf(int(i))), double(cash) / 1e6,
                double(cash) / double(Rules::value(Rules::strengthOf(int(i)))), double(income) / 1e6,
                double(spent) / 1e6, fans);
  }
}

/// After how many seasons the first upgrade of a facility has earned its price.
void printStadium() {
  std::printf("\n    %-8s", "league");
  // The heading takes its names from league 0, while the rows below print numbers by position. The
  // columns fit only while every league lists the same facilities in the same order.
  for (const auto& [facility, seasons] : Stadiums::seasonsToPay(0)) std::printf(" %11s", facility.c_str());
  // A signed counter, since the loop ends when it reaches -1.
  for (int league = int(Rules::leagues.size()) - 1; league >= 0; --league) {
    std::printf("\n    %-8s", qPrintable(nameOf(league)));
    for (const auto& [facility, seasons] : Stadiums::seasonsToPay(league)) std::printf(" %11.1f", seasons);
  }
  std::printf("\n");
}

/// Four managers who begin in the same league. Returns how often something has gone wrong.
std::size_t playCareers(World& world, int seasons) {
  std::vector<Career> careers;
  for (const Career::Habit habit : Career::habits) careers.emplace_back(world, habit);
  std::vector<std::vector<Career::Season>> played;
  // Everything is played before anything is printed: the managers share one world and advance
  // together, but the output is grouped by manager. With 0 seasons nothing is played and no fault
  // is counted.
  for (; seasons > 0; --seasons) played.push_back(Career::playSeason(world, careers));

  std::size_t faults = 0;
  for (const Career::Habit habit : Career::habits) {
    std::printf("\nA manager who %s\n    season league place  W  D  L strength rivals   cash wages\n",
                Career::nameOf(habit));
    for (const std::vector<Career::Season>& all : played) {
      // The habit itself serves as the index, so the results of a season must stand in the order
      // of the habits' values.
      const Career::Season& season = all[habit];
      const auto number = [&](const char* key) { return season.result[key].get<int>(); };
      std::printf("    %6d %6s %5d %2d %2d %2d %8d %6d %5.1fM %4.0fK\n", number("season"),
                  qPrintable(nameOf(Season::leagueOf(season.result))), number("rank"), number("won"), number("drawn"),
                  number("lost"), season.strength, season.rivals, double(season.cash) / 1e6,
                  double(season.wages) / 1e3);
      for (const std::string& fault : season.faults) std::printf("        !! He %s\n", fault.c_str());
      faults += season.faults.size();
    }
  }
  return faults;
}

}  // namespace

int main(int argc, char** argv) {
  const QCoreApplication application(argc, argv);
  // The path is known only once the application object exists, so this has to follow it.
  QResource::registerResource(QCoreApplication::applicationDirPath() + "/assets.rcc");  // what the commentator says
  QCommandLineParser arguments;
  arguments.setApplicationDescription(
      "Plays seasons of the practice world. It fails when the books don't add up, when its manager gets something else "
      "than he was promised, or when somebody plays short.\n\nFour managers with other habits live in a world of their "
      "own: it also fails when one of them is in debt without a warning, can't afford any player of his league for a "
      "season, wins every match of one, gets more for a player than in a season, or swims in money.\n\nAt the end it "
      "prints what a club of each league has, and how many players of its league that would buy, and after how many "
      "seasons a facility's first upgrade has earned its price.");
  arguments.addHelpOption();
  arguments.addOptions({{"seed", "Another world.", "NUMBER", "1"},
                        {"seasons", "How many are played.", "NUMBER", "10"},
                        {"managers", "Only plays the four managers."},
                        {"league", "Prints its table after every season; 0 is the lowest.", "NUMBER"}});
  arguments.process(application);

  // Time passes only from round to round, so that a season is the same whenever it is played.
  const World::Options options{.seed = arguments.value("seed").toUInt(), .clock = [] { return qint64(1'800'000'000); }};
  // The managers get a world of their own. The one for the audit is built later from the same
  // options, so nothing they do changes its figures.
  World worldOfCareers(options);
  std::size_t faults = playCareers(worldOfCareers, arguments.value("seasons").toInt());
  if (arguments.isSet("managers")) return faults == 0 ? 0 : 1;

  World world(options);
  Auditor auditor(world);
  std::printf("\nseason    promised        paid  short teams\n");
  for (int left = arguments.value("seasons").toInt(); left > 0; --left) {
    // The season must be played before the table is printed, which reads the last entry of each
    // club's history.
    const Auditor::Season season = auditor.playSeason();
    std::printf("%6d %11lld %11lld %12d\n", season.number, season.promised, season.paid, season.shortTeams);
    for (const std::string& fault : season.faults) std::printf("        !! %s\n", fault.c_str());
    faults += season.faults.size();
    // Limits the league to the range 0 to 9, so 12 prints league 9. Text that is no number counts
    // as 0.
    if (arguments.isSet("league")) printTable(world, std::clamp(arguments.value("league").toInt(), 0, 9));
    // Both summaries follow the last season only.
    if (left == 1) printLeagues(season), printStadium();
    // Shows each season as soon as it is done, even when the output goes to a file or a pipe.
    std::fflush(stdout);
  }
  // The count includes the faults of the managers, so either part alone can make the exit status
  // 1.
  return faults == 0 ? 0 : 1;
}
