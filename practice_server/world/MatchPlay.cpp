/*
 * Takes a match from its line-ups to the report. line fixes both teams and packs them into the
 * match; then playOut settles it at once without words, or begin hands out a live simulation that
 * ends in settle or, from the stored orders, in finish. The course hangs on the packed teams, the
 * match id and the orders, so a match can be run again instead of being stored minute by minute.
 * told returns the kept report or makes it by such a second run. Clubs and players are booked
 * through conclude or forfeit, which a second run must not call.
 */
#include "practice_server/world/MatchPlay.h"

#include <QDataStream>

#include "practice_server/world/Cups.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/MatchOutcome.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Squads.h"
#include "practice_server/world/Stadium.h"

namespace Matches {
namespace {

/// In few bytes, since the world keeps the teams of every match.
std::string pack(const std::array<Team, 2>& teams) {
  // The bytes carry no names or version, so unpack has to read the same fields in the same order
  // and widths. Mentality, style, focus, the skills and the number of men must fit into 0 to 255,
  // lift and knowHow into 16 bits with a sign.
  QByteArray packed;
  QDataStream out(&packed, QIODevice::WriteOnly);
  for (const Team& team : teams) {
    const auto& [penalty, freeKick, corner, captain] = team.takers;
    out << team.club << quint8(team.mentality) << quint8(team.style) << quint8(team.focus) << qint16(team.lift);
    for (const Team::Taker& taker : {penalty, freeKick, corner}) out << taker.id << qint16(taker.skill);
    out << captain << quint8(team.men.size());
    for (const auto& [id, place, skill, knowHow, best] : team.men) {
      out << id << QByteArray::fromStdString(place) << QByteArray::fromStdString(best) << qint16(knowHow);
      out << quint8(skill.attack) << quint8(skill.midfield) << quint8(skill.defence) << quint8(skill.goal);
    }
  }
  return packed.toBase64().toStdString();
}

std::array<Team, 2> unpack(const std::string& packed) {
  QDataStream in(QByteArray::fromBase64(QByteArray::fromStdString(packed)));
  // The argument serves only to name the type, and with it the number of bytes to read.
  const auto read = [&](auto value) {
    in >> value;
    return value;
  };
  std::array<Team, 2> teams;
  for (Team& team : teams) {
    auto& [penalty, freeKick, corner, captain] = team.takers;
    in >> team.club;
    for (int* value : {&team.mentality, &team.style, &team.focus}) *value = read(quint8());
    team.lift = read(qint16());
    // Braces make sure that the id is read before the skill. In the parentheses of a function call
    // the order would be open.
    for (Team::Taker* taker : {&penalty, &freeKick, &corner}) *taker = {read(qint64()), read(qint16())};
    in >> captain;
    team.men.resize(read(quint8()));
    for (auto& [id, place, skill, knowHow, best] : team.men) {
      in >> id;
      // The best place follows the place directly, although the structure has it last, because
      // pack writes it so.
      for (std::string* name : {&place, &best}) *name = read(QByteArray()).toStdString();
      knowHow = read(qint16());
      for (int* value : {&skill.attack, &skill.midfield, &skill.defence, &skill.goal}) *value = read(quint8());
    }
  }
  return teams;
}

/// To whose manager it is told.
Club& listenerOf(World& world, const Match& match) {
  Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  // The guests' manager is the listener only if the home club has none. With two managers, or with
  // none, it is the home club.
  return away.isManaged && !home.isManaged ? away : home;
}

MatchSimulation simulate(World& world, const Match& match, const Team& home, const Team& away, bool isTold) {
  // The match id is the seed, so the same teams lead to the same match. Told or untold it must run
  // alike, for playAgain tells what playOut has played in silence.
  MatchSimulation simulation(home, away, needsWinner(world, match), std::uint64_t(match.id), isTold);
  // The words heard in earlier matches are handed over so that the commentator can use others.
  if (isTold) simulation.setHeard(listenerOf(world, match).heard);
  if (const auto before = Cups::firstLegBefore(world, match)) simulation.setFirstLeg(*before);
  return simulation;
}

/// Where a manager watches, a club without one plays a booster card, too.
MatchSimulation simulateLive(World& world, const Match& match, const Team& home, const Team& away) {
  MatchSimulation simulation = simulate(world, match, home, away, true);
  simulation.spreadChances();
  static constexpr std::array lines{"def", "mid", "att"};
  for (const Team* team : {&home, &away}) {
    if (world.findClub(team->club)->isManaged) continue;
    // Both the line and the number come from the match id, not from the dice, so that finish plans
    // the same card as begin. Match 100 gives 100 % 3 = 1, "mid", and 15 + 40 = 55.
    simulation.planBoost(team->club, lines[std::size_t(match.id) % lines.size()], 15 + int(match.id % 60));
  }
  return simulation;
}

/// The assistant writes to a manager who plays instead of somebody else.
void tellStandIns(World& world, const Match& match, const Team& team) {
  Club& club = *world.findClub(team.club);
  if (!club.isManaged || !takesPart(world, world.numberOf(club), match)) return;
  for (const Player& player : club.squad) {
    const auto man = std::ranges::find(team.men, player.id, &Team::Man::id);
    // He is in the team on the pitch, while his position in the squad is off it: teamOf has put
    // him in for somebody.
    const bool hasSteppedIn = man != team.men.end() && isOnPitch(man->place) && !isOnPitch(player.position);
    if (hasSteppedIn) Inbox::fromStaff(world, club, Inbox::News::SteppedIn, player.id);
  }
}

/// Writes down both line-ups, and tells the managers which players have stepped in.
std::array<Team, 2> line(World& world, Match& match) {
  const Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  std::array teams{teamOf(world, home), teamOf(world, away)};
  for (Team& team : teams) {
    const Club& club = *world.findClub(team.club);
    // A manager who stays away costs each of his men 10 points of knowHow for every step lost, so
    // 2 steps cost 20. Clubs without a manager lose nothing.
    const int lost = club.isManaged ? Rules::lostWithoutManager(world.round() - club.lastVisit) : 0;
    for (Team::Man& man : team.men) man.knowHow -= 10 * lost;
  }
  // Only the first team, the home side, gets a lift.
  teams[0].lift = Stadiums::boost(world, home, "home_advantage") + home.boost(Rules::HomeAdvantage);
  const bool isPaid = counts(match) && takesPart(world, match.home, match);
  // The gate is only noted here. conclude pays it when the match is over.
  match.tickets = isPaid ? Stadiums::gateMoney(world, home) : 0;
  // Everything that alters the teams has to be done by now, since finish and playAgain know them
  // only from this string.
  match.teams = pack(teams);
  for (const Team& team : teams) tellStandIns(world, match, team);
  return teams;
}

Json asItWasTold(const Match& match) {
  // Undoes the steps of keep in reverse: base64 first, then the compression, then the text.
  return Json::parse(qUncompress(QByteArray::fromBase64(QByteArray::fromStdString(match.told))).toStdString());
}

/// Small talk is for those who wait for something to happen.
Json withoutSmallTalk(Json report) {
  for (Json& half : report) {
    for (Json& minute : half) {
      for (Json& event : minute) {
        // The event keeps its place in the minute and loses just its name and words, so the run of
        // events stays as long as it was.
        if (event["name"] == MatchSimulation::smallTalk) event["name"] = "play", event["content"] = Json::array();
      }
    }
  }
  return report;
}

/// Keeps it as it was told, for the next match will use other words. Returns all that there is to know of it.
Json keep(World& world, Match& match, const Json& clubs, const MatchSimulation& simulation) {
  listenerOf(world, match).heard = simulation.heard();
  Json whole{{"clubs", clubs},
             {"report", withoutSmallTalk(simulation.report())},
             {"postmatch", resultOf(world, match, simulation)}};
  // From now on told answers from this text and does not run the match again.
  match.told = qCompress(QByteArray::fromStdString(whole.dump())).toBase64().toStdString();
  return whole;
}

/// The same match once more, minute by minute, out of what was written down.
Json playAgain(World& world, Match& match) {
  const auto [home, away] = unpack(match.teams);
  const Json clubs = clubsInMatch(world, home, away);
  // A forfeited match has no course to run, so the report names the club that could not play and
  // the score. It is not kept, and is made anew each time somebody asks.
  if (!canField(home) || !canField(away)) {
    const Json report{{"nomatch", canField(home) ? home.club : away.club},
                      {"home_score", match.homeScore},
                      {"away_score", match.awayScore}};
    return {{"clubs", clubs}, {"report", report}};
  }
  // Plain simulate, as in playOut, since only matches settled there come without a kept report.
  // The result is booked already, so nothing is concluded here.
  MatchSimulation simulation = simulate(world, match, home, away, true);
  simulation.playOut();
  return keep(world, match, clubs, simulation);
}

}  // namespace

std::optional<MatchSimulation> begin(World& world, Match& match) {
  const auto [home, away] = line(world, match);
  // Empty means that a team is missing. The match is then not live, though its line-ups are
  // written down, and the caller has to settle it otherwise.
  if (!canField(home) || !canField(away)) return {};
  match.isLive = true;
  return simulateLive(world, match, home, away);
}

void playOut(World& world, Match& match) {
  const auto [home, away] = line(world, match);
  if (!canField(home) || !canField(away)) return forfeit(world, match, canField(home));
  // No report is made or kept, which saves work for the many matches that nobody looks at. told
  // makes it when it is wanted.
  MatchSimulation simulation = simulate(world, match, home, away, false);
  simulation.playOut();
  conclude(world, match, simulation);
}

bool carryOut(MatchSimulation& match, const Match::Order& order) {
  // What first and second mean depends on the command: players for "sub" and "pos", the new
  // setting in first for "men", "att" and "foc".
  const auto& [minute, club, command, first, second, place] = order;
  // Must stand before the general "sub": with 0 for the second player nobody comes on, and the
  // first just leaves.
  if (command == "sub" && second == 0) return match.move(club, first, 0, "subout");
  if (command == "sub") return match.substitute(club, first, second);
  if (command == "pos") return match.move(club, first, second, place);
  if (command == "men") return match.instruct(club, "mentality", int(first));
  if (command == "att") return match.instruct(club, "attacking_style", int(first));
  if (command == "foc") return match.instruct(club, "focus", int(first));
  // The line follows the six letters of the prefix, so "boost_att" gives "att". An unknown command
  // changes nothing and returns false.
  return command.starts_with("boost_") && match.boost(club, command.substr(6));
}

void finish(World& world, Match& match) {
  const auto [home, away] = unpack(match.teams);
  // Has to be set up just as in begin, with chances spread and boosts planned, or the minutes
  // already seen would run differently.
  MatchSimulation simulation = simulateLive(world, match, home, away);
  for (const Team* team : {&home, &away}) {
    if (world.findClub(team->club)->isManaged) simulation.setManaged(team->club);
  }
  // Orders must be stored by rising minute. One of minute 30 is carried out when 30 minutes have
  // been played; an earlier one that follows it would come too late, as the simulation cannot go
  // back.
  for (const Match::Order& order : match.orders) {
    while (simulation.minutesPlayed() < order.minute) simulation.playMinute();
    carryOut(simulation, order);
  }
  simulation.playOut();
  settle(world, match, clubsInMatch(world, home, away), simulation);
}

Json settle(World& world, Match& match, const Json& clubs, const MatchSimulation& simulation) {
  match.orders.clear();
  // Comes before keep, whose result tells of the ladder points and the entry into the league that
  // are set here.
  conclude(world, match, simulation);
  return keep(world, match, clubs, simulation)["postmatch"];
}

Json told(World& world, Match& match) { return match.told.empty() ? playAgain(world, match) : asItWasTold(match); }

}  // namespace Matches
