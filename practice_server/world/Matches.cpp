#include "practice_server/world/Matches.h"

#include <QDataStream>
#include <cmath>
#include <numeric>

#include "practice_server/world/Cups.h"
#include "practice_server/world/Inbox.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/Stadium.h"

namespace Matches {
namespace {

std::string pack(const Team& home, const Team& away) {
  QByteArray packed;
  QDataStream out(&packed, QIODevice::WriteOnly);
  for (const Team* team : {&home, &away}) {
    out << team->club << qint8(team->mentality) << qint8(team->style) << qint8(team->focus) << qint8(team->men.size());
    for (const auto& [id, place, skill] : team->men) {
      out << id << QByteArray::fromStdString(place);
      out << qint8(skill.attack) << qint8(skill.midfield) << qint8(skill.defence) << qint8(skill.goal);
    }
  }
  return packed.toBase64().toStdString();
}

std::array<Team, 2> unpack(const std::string& packed) {
  QDataStream in(QByteArray::fromBase64(QByteArray::fromStdString(packed)));
  const auto number = [&] {
    qint8 value = 0;
    in >> value;
    return int(value);
  };
  std::array<Team, 2> teams;
  for (Team& team : teams) {
    in >> team.club;
    for (int* value : {&team.mentality, &team.style, &team.focus}) *value = number();
    team.men.resize(std::size_t(number()));
    for (auto& [id, place, skill] : team.men) {
      QByteArray at;
      in >> id >> at;
      place = at.toStdString();
      for (int* value : {&skill.attack, &skill.midfield, &skill.defence, &skill.goal}) *value = number();
    }
  }
  return teams;
}

Json sides(const Json& home, const Json& away) { return {{"home", home}, {"away", away}}; }

/// A club with its line-up, as the client knows those who play, in what they wear.
Json clubInMatch(World& world, const Team& team, const Json& kit) {
  const Club& club = *world.findClub(team.club);
  Json card = clubCard(world, club);
  card.erase("cash");
  card["kits"] = kitsOf(club);
  card["kit"] = kit;
  card["team_strength"] = lineStrengths(team);
  card["match_data"] = {{"mentality", team.mentality}, {"attacking_style", team.style}, {"focus", team.focus}};
  card["lineup"] = Json::array();
  for (const Team::Man& man : team.men) {
    const Player* known = findPlayer(world, man.id);
    Json player = playerCard(world, club, known ? *known : longRetired(world, man.id, man.place));
    player["field_position"] = player["match_position"] = man.place;
    for (auto& [line, value] : player["skill_sum"].items()) value = Json(man.skill)[line];
    player["appearance"]["kit"] = man.place == "gk" || man.skill.isKeeper() ? card["kits"]["keeper"] : kit;
    card["lineup"].push_back(std::move(player));
  }
  return card;
}

Json clubsInMatch(World& world, const Team& home, const Team& away) {
  const Club& host = *world.findClub(home.club);
  return sides(clubInMatch(world, home, host.card["kit"]),
               clubInMatch(world, away, awayKitOf(*world.findClub(away.club), host)));
}

/// Only what is played for points or a cup fills the stands, and costs cards and injuries.
bool counts(const Match& match) { return match.type == "l" || isCup(match); }

// What a match brings a club. The manager is told the same as is booked.

qint64 bonusFor(const World& world, const Match& match, int club) {
  const bool isForGlory = match.type == "f" || match.type == "ld";
  return match.leadOf(club) > 0 && !isForGlory && takesPart(world, club, match) ? Rules::winBonus : 0;
}

Json shootOutOf(const Match& match) { return sides(match.homeKicks, match.awayKicks); }

/// The points by what they are for, the result first.
Json experienceFor(const World& world, const Match& match, int club) {
  const int lead = match.leadOf(club);
  Json points = Json::object();
  if (!takesPart(world, club, match)) return points;
  points[lead > 0 ? "match_win" : lead == 0 ? "match_draw" : "match_loss"] = lead > 0 ? 30 : lead == 0 ? 15 : 5;
  if (match.goalsOf(club) > 0) points["match_goals"] = 2 * match.goalsOf(club);
  if (match.goalsAgainst(club) == 0) points["match_clean_sheet"] = 5;
  return points;
}

int sumOf(const Json& points) {
  return std::accumulate(points.begin(), points.end(), 0,
                         [](int sum, const Json& one) { return sum + one.get<int>(); });
}

/// What the assistant thinks of it: one of a few remarks for such a result.
std::string remarkOn(const Match& match, int club) {
  if (match.homeKicks != match.awayKicks) return match.leadOf(club) > 0 ? "shootoutwin1" : "shootoutloss1";
  const int own = match.goalsOf(club), theirs = match.goalsAgainst(club);
  struct Remarks {
    const char* result;
    int count;
  };
  const int lead = own - theirs;
  const Remarks remarks = lead > 3                ? Remarks{"bigwin", 3}
                          : lead > 1              ? Remarks{"win", 5}
                          : lead == 1             ? Remarks{"narrowwin", 2}
                          : own == 0 && lead == 0 ? Remarks{"goalless", 2}
                          : lead == 0             ? Remarks{"draw", 4}
                          : lead == -1            ? Remarks{"narrowloss", 2}
                          : lead > -4             ? Remarks{"loss", 4}
                                                  : Remarks{"bigloss", 3};
  return remarks.result + std::to_string(1 + match.id % remarks.count);
}

void addFigures(Player::Season& season, const MatchSimulation::Man& man, bool isBest) {
  ++season.matches;
  season.goals += man.goals;
  season.assists += man.assists;
  season.cards += man.isBooked || man.isSentOff;
  season.mom += isBest;
  season.ratings += std::clamp(man.rating, 3.0, 10.0);
}

/// What a match means for who was in it.
void tire(World& world, const Match& match, Club& club, const MatchSimulation& simulation, bool isHome) {
  if (!takesPart(world, world.numberOf(club), match)) return;
  for (Player& player : club.squad) {
    if (player.ban > 0 && counts(match)) --player.ban;
  }
  for (const MatchSimulation::Man& man : simulation.men(isHome)) {
    const auto player = std::ranges::find(club.squad, man.id, &Player::id);
    if (player == club.squad.end() || !man.hasPlayed) continue;
    ++player->experience;
    if (match.type == "l") addFigures(player->season, man, man.id == simulation.manOfTheMatch());
    if (!counts(match)) continue;
    if (man.isHurt) {
      const int saved = Stadiums::boost(world, club, "injury_reduction");
      const int longest = (Rules::longestInjury - club.boost(Physio) / 3) * (100 - saved) / 100;
      player->fitAgain = world.round() + 1 + world.dice().pick(1, std::max(1, longest));
      Inbox::fromStaff(world, club, Inbox::News::Injured, player->id);
    }
    if (man.isSentOff) player->ban = Rules::redBan;
    if (man.isBooked && ++player->yellows == Rules::yellowsForBan) {
      player->yellows = 0;
      player->ban = std::max(1, player->ban);
    }
  }
}

constexpr std::array afterMatch{"Good game! My team are still out of breath.", "You won't have it so easy next time.",
                                "Fair result. Shall we do that again some day?",
                                "Who is your number nine? Asking for a friend."};

/// What a manager has done counts for his quests, his achievements and his tour.
void countDeeds(const World& world, Match& match, Club& club, int number) {
  const int own = match.goalsOf(number), theirs = match.goalsAgainst(number), lead = match.leadOf(number);
  const int points = lead > 0 ? 3 : lead == 0 ? 1 : 0;
  ++club.deeds["play_ball"];
  if (match.type == "l") club.deeds["goals"] += own;
  if (points == 3) ++club.deeds["powerhouse"];
  if (theirs == 0) ++club.deeds["clean_sheets"];
  if (match.type == "c" && match.stage == 1 && points == 3) ++club.deeds["knockout_king"];
  for (Tour* tour : {&club.tour, &club.earlierTour.country}) {
    const auto leg = std::ranges::find(tour->matches, match.id, &Tour::Leg::match);
    if (leg == tour->matches.end()) continue;
    leg->result = std::to_string(own) + "-" + std::to_string(theirs);
    leg->points = points;
    tour->points += points;
    tour->seasonPoints += points;
    if (tour->toLeague == 0 || --tour->toLeague > 0) continue;
    tour->inLeagueSince = world.round();
    match.leadsToLeague = true;
  }
}

/// The result is known: all that follows from it for both clubs.
void conclude(World& world, Match& match) {
  match.isLive = false;
  Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  if (match.type == "ld") {
    const int points = match.homeScore > match.awayScore ? 3 : match.homeScore == match.awayScore ? 1 : 0;
    match.ladderGain = Rules::ladderGain(home.ladder, away.ladder, points);
    home.ladder += match.ladderGain;
    ++home.ladderMatches;
  }
  for (const int number : {match.home, match.away}) {
    Club& club = world.clubs()[std::size_t(number)];
    const int own = match.goalsOf(number), theirs = match.goalsAgainst(number);
    if (!takesPart(world, number, match)) continue;
    if (match.type == "l") {  // the table and the form beside it tell of the same matches
      club.tally.count(own, theirs);
      club.form.push_back(own > theirs ? 3 : own == theirs ? 1 : 0);
      if (club.form.size() > 5) club.form.erase(club.form.begin());
    }
    club.experience += sumOf(experienceFor(world, match, number));
    if (const qint64 bonus = bonusFor(world, match, number); bonus > 0) pay(club, PrizeMoney, bonus);
    if (!club.isManaged) continue;
    countDeeds(world, match, club, number);
    club.results.push_back(resultFor(world, match, number));
    if (world.dice().happens(0.15)) {
      Inbox::fromManager(world, club, &club == &home ? away : home, world.dice().oneOf(afterMatch));
    }
    if (own > theirs && match.id % 5 == 0) {
      Inbox::present(world, club, Inbox::News::HatPassedAround, {{"type", "cash"}, {"amount", 50'000}});
    }
  }
  if (match.tickets > 0) pay(home, Stadium, match.tickets);
}

void conclude(World& world, Match& match, const MatchSimulation& simulation) {
  match.homeScore = simulation.goals(true);
  match.awayScore = simulation.goals(false);
  match.homeKicks = simulation.kicksScored(true);
  match.awayKicks = simulation.kicksScored(false);
  conclude(world, match);
  tire(world, match, world.clubs()[std::size_t(match.home)], simulation, true);
  tire(world, match, world.clubs()[std::size_t(match.away)], simulation, false);
}

/// Nobody plays against a club that cannot field a team.
void forfeit(World& world, Match& match, bool isHomeThere) {
  constexpr int goals = 3;
  match.homeScore = isHomeThere ? goals : 0;
  match.awayScore = isHomeThere ? 0 : goals;
  conclude(world, match);
}

/// What the managers are told of it.
Json resultOf(const World& world, const Match& match, const MatchSimulation& simulation) {
  const auto ofBoth = [&](auto tell) { return sides(tell(world, match, match.home), tell(world, match, match.away)); };
  const auto experience = [](const World& world, const Match& match, int club) -> Json {
    const Json points = experienceFor(world, match, club);
    return {{"total_xp", sumOf(points)}, {"breakdown", points}};
  };
  Json result{{"xp", ofBoth(experience)},
              {"ratings", simulation.ratings()},
              {"ladder_pts", match.ladderGain},
              {"score", simulation.score()},
              {"mom", simulation.manOfTheMatch()},
              {"attendance_cash", sides(match.tickets, 0)},
              {"bonus_cash", ofBoth(bonusFor)},
              {"personnel_text", sides(remarkOn(match, match.home), remarkOn(match, match.away))},
              {"routine", sides(0.1, 0.1)},
              {"possession", simulation.possession()},
              {"entering_league", match.leadsToLeague}};
  if (match.homeKicks != match.awayKicks) result["shoot_out"] = shootOutOf(match);
  return result;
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
  const int loud = Stadiums::boost(world, home, "home_advantage") + home.boost(Rules::HomeAdvantage);
  for (auto& man : teams[0].men) man.skill.midfield = std::min(99, man.skill.midfield * (400 + loud) / 400);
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

Match& arrange(World& world, int home, int away, const char* type, int round, int stage, int group) {
  world.matches().push_back(
      {.id = world.newId(), .home = home, .away = away, .type = type, .round = round, .stage = stage, .group = group});
  return world.matches().back();
}

Match& find(World& world, const QString& id) {
  const auto found = std::ranges::find(world.matches(), id.toLongLong(), &Match::id);
  if (found == world.matches().end()) throw Error{"match_not_found"};
  return *found;
}

const Match* nextOf(const World& world, int club, std::initializer_list<std::string_view> types) {
  const auto isWanted = [&](const Match& match) {
    return types.size() == 0 ? counts(match) : std::ranges::find(types, match.type) != types.end();
  };
  const auto order = [](const Match& match) { return std::pair(!match.isLive, match.round); };
  const Match* next = nullptr;
  for (const Match& match : world.matches()) {
    if (!takesPart(world, club, match) || match.isPlayed() || !isWanted(match)) continue;
    if (!next || order(match) < order(*next)) next = &match;
  }
  return next;
}

std::vector<const Match*> allOf(const World& world, int club) {
  std::vector<const Match*> all;
  for (const Match& match : world.matches()) {
    if (takesPart(world, club, match) && isTold(world, match)) all.push_back(&match);
  }
  std::ranges::stable_sort(all, {}, [](const Match* match) { return std::pair(match->round, !match->isPlayed()); });
  return all;
}

bool waitsForManager(const World& world, const Match& match) {
  return match.type != "l" && !isCup(match) && world.clubs()[std::size_t(match.home)].isManaged;
}

/// Cup ties begin in the middle of their round.
qint64 kickOffOf(const World& world, const Match& match) {
  return world.startOf(match.round) + (isCup(match) ? world.roundLength() / 2 : 0);
}

qint64 secondsToKickOff(const World& world, const Match& match) {
  return std::max<qint64>(0, kickOffOf(world, match) - world.now());
}

qint64 secondsLeft(const World& world, const Match& match) {
  return waitsForManager(world, match) ? -1 : std::max<qint64>(1, world.startOf(match.round + 1) - world.now());
}

bool takesPart(const World& world, int club, const Match& match) {
  const Club& one = world.clubs()[std::size_t(club)];
  const bool isInLeague = one.isInLeague() && match.round >= one.tour.inLeagueSince;
  return match.has(club) && (isInLeague || !counts(match));
}

bool isTold(const World& world, const Match& match) {
  return !match.isPlayed() || (takesPart(world, match.home, match) && takesPart(world, match.away, match));
}

bool isCup(const Match& match) { return match.type == "c" || match.type.starts_with("cl"); }

/// Any cup match but those of a group, and a first leg.
bool needsWinner(const World& world, const Match& match) {
  return match.type == "c" || match.type == "clf" || Cups::isSecondLeg(world, match);
}

const char* nameOf(const std::string& type) {
  static const std::map<std::string, const char*> names{{"l", "league"},
                                                        {"c", "cup"},
                                                        {"cl", "international_cup_group"},
                                                        {"clknl", "international_cup_knockout"},
                                                        {"clf", "international_cup_final"}};
  const auto name = names.find(type);
  return name == names.end() ? "friendly" : name->second;
}

Json playInfo(const World& world, const Match& match, int club) {
  const qint64 toKickOff = secondsToKickOff(world, match);
  const bool mayBegin = toKickOff == 0 && !match.isLive && !match.isPlayed() && takesPart(world, club, match);
  Json info{{"play_now", mayBegin},
            {"is_live", match.isLive},
            {"play_in", toKickOff},
            {"play_before", mayBegin ? secondsLeft(world, match) : -1}};
  if (match.home == club) info["next_home_match"] = toKickOff;
  if (isCup(match) && match.stage == 1) info["prep_status"] = match.isPrepared;
  if (const Json firstLeg = Cups::firstLegTold(world, match); !firstLeg.is_null()) info["previous_match"] = firstLeg;
  return info;
}

Club::Result resultFor(const World& world, const Match& match, int club) {
  return {match.goalsOf(club), match.goalsAgainst(club), match.home == club ? match.away : match.home,
          world.startOf(match.round)};
}

Json fixture(const World& world, const Match& match, int club) {
  const Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  Json fixture{{"id", match.id},
               {"match_id", match.id},
               {"match_type_text", match.type},
               {"match_type_text_long", nameOf(match.type)},
               {"match_time", kickOffOf(world, match)},
               {"season", Rules::seasonsBefore + 1 + match.round / Rules::roundsInSeason},
               {"show_score", match.isPlayed()},
               {"is_live", match.isLive},
               {"play_info", playInfo(world, match, club)},
               {"home_team_id", home.id()},
               {"away_team_id", away.id()},
               {"home_team_info", teamInfo(home)},
               {"away_team_info", teamInfo(away)}};
  if (match.isPlayed()) {
    fixture["home_score"] = match.homeScore;
    fixture["away_score"] = match.awayScore;
    if (match.homeKicks != match.awayKicks) fixture["shoot_out"] = shootOutOf(match);
  }
  return fixture;
}

Json clubsOf(World& world, const Match& match) {
  return clubsInMatch(world, teamOf(world, world.clubs()[std::size_t(match.home)]),
                      teamOf(world, world.clubs()[std::size_t(match.away)]));
}

Json clubsOfLesson(World& world, int club, bool isOwnChoice) {
  Club& own = world.clubs()[std::size_t(club)];
  const std::vector<Player> squad = own.squad;
  if (!isOwnChoice) chooseLineup(world, own);
  Json clubs = clubsOf(world, {.home = club, .away = (club + 1) % int(world.clubs().size())});
  own.squad = squad;
  for (Json& player : clubs["home"]["lineup"]) {
    if (player["match_position"] == "fc") player["field_position"] = player["match_position"] = "fcr";
  }
  return clubs;
}

Json resultOfLesson(const World& world, const MatchSimulation& simulation) {
  return resultOf(world,
                  {.away = 1, .type = "f", .homeScore = simulation.goals(true), .awayScore = simulation.goals(false)},
                  simulation);
}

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

void finish(World& world, Match& match) {
  const auto [home, away] = unpack(match.teams);
  MatchSimulation simulation = simulate(world, match, home, away, true);
  for (const Team* team : {&home, &away}) {
    if (world.findClub(team->club)->isManaged) simulation.setManaged(team->club);
  }
  simulation.playOut();
  settle(world, match, clubsInMatch(world, home, away), simulation);
}

Json settle(World& world, Match& match, const Json& clubs, const MatchSimulation& simulation) {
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
