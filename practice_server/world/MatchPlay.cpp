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

std::string pack(const Team& home, const Team& away) {
  QByteArray packed;
  QDataStream out(&packed, QIODevice::WriteOnly);
  for (const Team* team : {&home, &away}) {
    out << team->club << quint8(team->mentality) << quint8(team->style) << quint8(team->focus)
        << quint8(team->men.size());
    for (const auto& [id, place, skill, knowHow, best] : team->men) {
      out << id << QByteArray::fromStdString(place);
      out << quint8(skill.attack) << quint8(skill.midfield) << quint8(skill.defence) << quint8(skill.goal);
    }
  }
  for (const Team* team : {&home, &away}) {
    out << team->takers.penalty.id << team->takers.freeKick.id << team->takers.corner.id;
  }
  for (const Team* team : {&home, &away}) {
    const auto& [penalty, freeKick, corner, captain] = team->takers;
    out << captain << qint16(penalty.skill) << qint16(freeKick.skill) << qint16(corner.skill) << qint16(team->lift);
    for (const Team::Man& man : team->men) out << qint16(man.knowHow) << QByteArray::fromStdString(man.best);
  }
  out << quint8(home.rules);
  return packed.toBase64().toStdString();
}

std::array<Team, 2> unpack(const std::string& packed) {
  QDataStream in(QByteArray::fromBase64(QByteArray::fromStdString(packed)));
  const auto read = [&](auto value) {
    in >> value;
    return int(value);
  };
  const auto number = [&] { return read(quint8()); };
  std::array<Team, 2> teams;
  for (Team& team : teams) {
    in >> team.club;
    for (int* value : {&team.mentality, &team.style, &team.focus}) *value = number();
    team.men.resize(std::size_t(number()));
    for (auto& [id, place, skill, knowHow, best] : team.men) {
      QByteArray at;
      in >> id >> at;
      place = at.toStdString();
      for (int* value : {&skill.attack, &skill.midfield, &skill.defence, &skill.goal}) *value = number();
    }
  }
  // An older world knows less of them: it stays 0, and the match as it was.
  for (Team& team : teams) in >> team.takers.penalty.id >> team.takers.freeKick.id >> team.takers.corner.id;
  const bool isOldest = in.atEnd();
  for (Team& team : teams) {
    in >> team.takers.captain;
    for (Team::Taker* taker : {&team.takers.penalty, &team.takers.freeKick, &team.takers.corner}) {
      taker->skill = read(qint16());
    }
    team.lift = read(qint16());
    for (Team::Man& man : team.men) {
      man.knowHow = read(qint16());
      QByteArray best;
      in >> best;
      man.best = best.toStdString();
    }
  }
  const int rules = isOldest ? 0 : in.atEnd() ? 1 : number();
  for (Team& team : teams) team.rules = rules;
  return teams;
}

MatchSimulation simulate(const World& world, const Match& match, const Team& home, const Team& away, bool isTold) {
  MatchSimulation simulation(home, away, needsWinner(world, match), std::uint64_t(match.id), isTold);
  if (const auto before = Cups::firstLegBefore(world, match)) simulation.setFirstLeg(*before);
  return simulation;
}

/// The assistant writes to a manager who plays instead of somebody else.
void tellStandIns(World& world, const Match& match, const Team& team) {
  Club& club = *world.findClub(team.club);
  if (!club.isManaged || !takesPart(world, world.numberOf(club), match)) return;
  for (const Player& player : club.squad) {
    const auto man = std::ranges::find(team.men, player.id, &Team::Man::id);
    const bool hasSteppedIn = man != team.men.end() && isOnPitch(man->place) && !isOnPitch(player.position);
    if (hasSteppedIn) Inbox::fromStaff(world, club, Inbox::News::SteppedIn, player.id);
  }
}

/// Writes down with whom it begins, and tells who has stepped in.
std::array<Team, 2> line(World& world, Match& match) {
  const Club& home = world.clubs()[std::size_t(match.home)];
  std::array teams{teamOf(world, home), teamOf(world, world.clubs()[std::size_t(match.away)])};
  teams[0].lift = Stadiums::boost(world, home, "home_advantage") + home.boost(Rules::HomeAdvantage);
  const int boost =
      100 + Stadiums::boost(world, home, "match_revenue") + home.boost(StadiumManager) + home.boost(Rules::HomeIncome);
  const bool isPaid = counts(match) && takesPart(world, match.home, match);
  match.tickets = isPaid ? home.card["fans"].get<qint64>() * Rules::ticketsPerFan * boost / 100 : 0;
  match.teams = pack(teams[0], teams[1]);
  for (const Team& team : teams) tellStandIns(world, match, team);
  return teams;
}

Json asItWasTold(const Match& match) {
  return Json::parse(qUncompress(QByteArray::fromBase64(QByteArray::fromStdString(match.told))).toStdString());
}

/// The same match once more, minute by minute, out of what was written down.
Json playAgain(World& world, const Match& match) {
  const auto [home, away] = unpack(match.teams);
  Json whole{{"clubs", clubsInMatch(world, home, away)}};
  if (!canField(home) || !canField(away)) {
    whole["report"] = {{"nomatch", canField(home) ? home.club : away.club},
                       {"home_score", match.homeScore},
                       {"away_score", match.awayScore}};
    return whole;
  }
  MatchSimulation simulation = simulate(world, match, home, away, true);
  simulation.playOut();
  whole["report"] = simulation.report();
  whole["postmatch"] = resultOf(world, match, simulation);
  return whole;
}

}  // namespace

std::optional<MatchSimulation> begin(World& world, Match& match) {
  const auto [home, away] = line(world, match);
  if (!canField(home) || !canField(away)) return {};
  match.isLive = true;
  return simulate(world, match, home, away, true);
}

void playOut(World& world, Match& match) {
  const auto [home, away] = line(world, match);
  if (!canField(home) || !canField(away)) return forfeit(world, match, canField(home));
  MatchSimulation simulation = simulate(world, match, home, away, false);
  simulation.playOut();
  conclude(world, match, simulation);
}

bool carryOut(MatchSimulation& match, const Match::Order& order) {
  const auto& [minute, club, command, first, second, place] = order;
  if (command == "sub" && second == 0) return match.move(club, first, 0, "subout");
  if (command == "sub") return match.substitute(club, first, second);
  if (command == "pos") return match.move(club, first, second, place);
  if (command == "men") return match.instruct(club, "mentality", int(first));
  if (command == "att") return match.instruct(club, "attacking_style", int(first));
  if (command == "foc") return match.instruct(club, "focus", int(first));
  return command.starts_with("boost_") && match.boost(club, command.substr(6));
}

void finish(World& world, Match& match) {
  const auto [home, away] = unpack(match.teams);
  MatchSimulation simulation = simulate(world, match, home, away, true);
  for (const Team* team : {&home, &away}) {
    if (world.findClub(team->club)->isManaged) simulation.setManaged(team->club);
  }
  for (const Match::Order& order : match.orders) {
    while (simulation.minutesPlayed() < order.minute) simulation.playMinute();
    carryOut(simulation, order);
  }
  simulation.playOut();
  settle(world, match, clubsInMatch(world, home, away), simulation);
}

Json settle(World& world, Match& match, const Json& clubs, const MatchSimulation& simulation) {
  match.orders.clear();
  conclude(world, match, simulation);
  const Json result = resultOf(world, match, simulation);
  const Json whole{{"clubs", clubs}, {"report", simulation.report()}, {"postmatch", result}};
  match.told = qCompress(QByteArray::fromStdString(whole.dump())).toBase64().toStdString();
  return result;
}

Json told(World& world, const Match& match) {
  Json whole = match.told.empty() ? playAgain(world, match) : asItWasTold(match);
  const bool isOldNews = match.round < world.round();
  if (isOldNews && whole.contains("postmatch")) whole["postmatch"]["entering_league"] = false;
  return whole;
}

}  // namespace Matches
