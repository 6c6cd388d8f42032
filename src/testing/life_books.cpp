/*
 * Writes out as plain text what the practice server's world holds for one user: the club's books,
 * its squad and its matches. Each public function reads the world and returns finished lines,
 * while small helpers turn amounts, JSON values and round numbers into words. booksOf ends early
 * for a user without a club.
 */
#include "testing/life_books.h"

#include <QLocale>

#include "practice_server/world/Names.h"
#include "practice_server/world/Season.h"
#include "practice_server/world/Squads.h"

namespace {

// The locale is fixed, so the machine's own settings don't change the digits' grouping: 1234567
// reads "1,234,567".
QString money(qint64 amount) { return QLocale(QLocale::English).toString(amount); }
// A JSON string comes without its quotes; anything else is dumped as JSON, so the number 7 reads
// "7" instead of throwing.
QString textOf(const Json& json) {
  return QString::fromStdString(json.is_string() ? json.get<std::string>() : json.dump());
}
QString nameOf(const World& world, int club) { return textOf(world.clubs()[std::size_t(club)].card["name"]); }

// Empty once that round is reached, so callers can append it without a check. With until 12 in
// round 9, "hurt" gives " hurt for 3 rounds". Both numbers are counted as world.round() counts,
// not within the season.
QString rounds(const char* what, int until, const World& world) {
  return until > world.round() ? QStringLiteral(" %1 for %2 rounds").arg(what).arg(until - world.round()) : QString();
}

}  // namespace

QString booksOf(World& world, const User& user) {
  QString text = QStringLiteral("season %1, round %2, next in %3 s; credits %4\n")
                     .arg(world.seasonNumber())
                     .arg(world.roundOfSeason())
                     .arg(world.startOf(world.round() + 1) - world.now())
                     .arg(user.credits);
  if (!user.hasClub()) return text + "no club\n";
  const Club& club = world.clubOf(user);
  const Rules::League& league = Rules::leagues[std::size_t(club.league)];
  const std::vector<int> table = Season::table(world, club.league);
  // The table holds club numbers in order of place, so the index plus one is the place: index 0 is
  // first.
  const auto place = std::ranges::find(table, world.numberOf(club)) - table.begin() + 1;
  const Json strength = lineStrengths(club);
  text += QStringLiteral("%1, league %2%3, place %4: %5 won, %6 drawn, %7 lost, goals %8-%9, %10 points\n")
              .arg(nameOf(world, world.numberOf(club)), league.type)
              .arg(league.division)
              .arg(place)
              .arg(club.tally.won)
              .arg(club.tally.drawn)
              .arg(club.tally.lost)
              .arg(club.tally.goals)
              .arg(club.tally.against)
              .arg(club.tally.points());
  text += QStringLiteral("cash %1, wages %2, sponsor %3%4\n")
              .arg(money(club.cash), money(wagesOf(club)), money(club.sponsor.perRound),
                   rounds("", club.sponsor.until, world));
  text += QStringLiteral("strength: attack %1, midfield %2, defence %3, goal %4; %5 players\n")
              .arg(strength["a"].get<int>())
              .arg(strength["m"].get<int>())
              .arg(strength["d"].get<int>())
              .arg(strength["g"].get<int>())
              .arg(club.squad.size());
  text += QStringLiteral(
              "tour: %1 matches until the league, %2 tickets, %3 points; ladder %4, experience %5, %6 messages\n")
              .arg(club.tour.toLeague)
              .arg(club.tour.tickets)
              .arg(club.tour.points)
              .arg(club.ladder)
              .arg(club.experience)
              .arg(club.messages.size());
  return text;
}

QString squadOf(World& world, const User& user) {
  QString text;
  for (const Player& player : world.clubOf(user).squad) {
    // The name is worked out from the id, not read from the player.
    const auto [first, last] = Names::player(player.id);
    const SkillSum skill = skillSumOf(player);
    text += QStringLiteral("%1 %2 %3, %4, %5 as %6: attack %7, midfield %8, defence %9, goal %10; %11")
                .arg(player.id)
                .arg(QString::fromStdString(first), QString::fromStdString(last))
                .arg(ageOf(world, player))
                .arg(QString::fromStdString(player.place), QString::fromStdString(player.position))
                .arg(skill.attack)
                .arg(skill.midfield)
                .arg(skill.defence)
                .arg(skill.goal)
                .arg(money(priceOf(world, player)));
    // Both parts are empty for a player who is fit and not listed, so the line then ends with the
    // price. A ban counts matches, not rounds.
    text += rounds("hurt", player.fitAgain, world) + rounds("on the list", player.listedUntil, world);
    if (player.ban > 0) text += QStringLiteral(" banned for %1 matches").arg(player.ban);
    text += '\n';
  }
  return text;
}

QString matchesOf(World& world, const User& user) {
  // Sorts by the full round and keeps matches of one round in the order they were found. The
  // printed round is the one within the season: with 26 rounds to a season, round 30 reads 4.
  std::multimap<int, QString> lines;  // by round
  for (const Match& match : world.matches()) {
    if (!match.has(user.club())) continue;
    const QString line =
        QStringLiteral("round %1 %2 %3: %4 %5 %6\n")
            .arg(match.round % Rules::roundsInSeason)
            .arg(QString::fromStdString(Json(match.type)))
            .arg(match.id)
            .arg(nameOf(world, match.home),
                 match.isPlayed() ? QStringLiteral("%1-%2").arg(match.homeScore).arg(match.awayScore) : "-",
                 nameOf(world, match.away) + (match.isLive ? " (live)" : ""));
    lines.emplace(match.round, line);
  }
  QString text;
  for (const auto& [round, line] : lines) text += line;
  return text;
}
