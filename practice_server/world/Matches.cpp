#include "practice_server/world/Matches.h"

#include <QDataStream>
#include <cmath>

#include "practice_server/world/Cups.h"
#include "practice_server/world/Inbox.h"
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

/// A club with its line-up, as the client knows those who play.
Json clubInMatch(World& world, const Team& team) {
  const Club& club = *world.findClub(team.club);
  Json card = clubCard(world, club);
  card.erase("cash");
  card["kits"] = kitsOf(club);
  card["match_data"] = {{"mentality", team.mentality}, {"attacking_style", team.style}, {"focus", team.focus}};
  card["lineup"] = Json::array();
  for (const Team::Man& man : team.men) {
    const Player* known = findPlayer(world, man.id);  // unless he has retired since
    Json player = playerCard(world, club, known ? *known : Player{.id = man.id, .place = man.place});
    player["field_position"] = player["match_position"] = man.place;
    for (auto& [line, value] : player["skill_sum"].items()) value = Json(man.skill)[line];
    card["lineup"].push_back(std::move(player));
  }
  return card;
}

int experience(int own, int theirs) { return own > theirs ? 30 : own == theirs ? 15 : 5; }

Json experienceOf(int own, int theirs) {
  Json breakdown{{own > theirs ? "match_win" : own == theirs ? "match_draw" : "match_loss", experience(own, theirs)}};
  if (own > 0) breakdown["match_goals"] = own * 2;
  if (theirs == 0) breakdown["match_clean_sheet"] = 5;
  int total = 0;
  for (const Json& points : breakdown) total += points.get<int>();
  return {{"total_xp", total}, {"breakdown", breakdown}};
}

/// What the assistant thinks of it: one of a few remarks for such a result.
std::string remarkOn(int own, int theirs, qint64 match) {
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
  return remarks.result + std::to_string(1 + match % remarks.count);
}

/// Only what is played for points or a cup brings money and cards.
bool counts(const Match& match) { return match.type == "l" || isCup(match); }

/// What a match means for who was in it.
void tire(World& world, Club& club, const MatchSimulation& simulation, bool isHome) {
  for (Player& player : club.squad) {
    if (player.ban > 0) --player.ban;
  }
  for (const MatchSimulation::Man& man : simulation.men(isHome)) {
    const auto player = std::ranges::find(club.squad, man.id, &Player::id);
    if (player == club.squad.end() || !man.hasPlayed) continue;
    ++player->experience;
    Player::Season& season = player->season;
    ++season.matches;
    season.goals += man.goals;
    season.assists += man.assists;
    season.cards += man.isBooked || man.isSentOff;
    season.mom += man.id == simulation.manOfTheMatch();
    season.ratings += std::clamp(man.rating, 3.0, 10.0);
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

constexpr std::array afterMatch{"Good game! My lads are still out of breath.", "You won't have it so easy next time.",
                                "Fair result. Shall we do that again some day?",
                                "Who is your number nine? Asking for a friend."};

/// What a manager has done counts for his quests, his achievements and his tour.
void countDeeds(World& world, Match& match, Club& club, int own, int theirs) {
  const int points = own > theirs ? 3 : own == theirs ? 1 : 0;
  ++club.deeds["play_ball"];
  club.deeds["goals"] += own;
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
    tour->toLeague = std::max(0, tour->toLeague - 1);
  }
}

/// Writes the result down, with all that follows from it for both clubs.
void conclude(World& world, Match& match, int homeGoals, int awayGoals) {
  match.isLive = false;
  match.homeScore = homeGoals;
  match.awayScore = awayGoals;
  Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  if (match.type == "ld") {
    const int points = homeGoals > awayGoals ? 3 : homeGoals == awayGoals ? 1 : 0;
    match.ladderGain = Rules::ladderGain(home.ladder, away.ladder, points);
    home.ladder += match.ladderGain;
  }
  for (Club* club : {&home, &away}) {
    const int own = club == &home ? homeGoals : awayGoals, theirs = club == &home ? awayGoals : homeGoals;
    club->experience += experience(own, theirs);
    if (club->isManaged) {
      countDeeds(world, match, *club, own, theirs);
      if (world.dice().happens(0.15)) {
        Inbox::fromManager(world, *club, club == &home ? away : home, world.dice().oneOf(afterMatch));
      }
      if (own > theirs && match.id % 5 == 0) {
        Inbox::present(world, *club, Inbox::News::HatPassedAround, {{"type", "cash"}, {"amount", 50'000}});
      }
    }
    if (!counts(match)) continue;
    if (own > theirs) pay(*club, PrizeMoney, Rules::winBonus);
    if (match.type != "l") continue;  // the table and the form beside it tell of the same matches
    club->tally.count(own, theirs);
    club->form.push_back(own > theirs ? 3 : own == theirs ? 1 : 0);
    if (club->form.size() > 5) club->form.erase(club->form.begin());
  }
  if (match.tickets > 0) pay(home, Stadium, match.tickets);
}

void conclude(World& world, Match& match, const MatchSimulation& simulation) {
  conclude(world, match, simulation.goals(true), simulation.goals(false));
  for (const bool isHome : {true, false}) {
    if (counts(match)) tire(world, world.clubs()[std::size_t(isHome ? match.home : match.away)], simulation, isHome);
  }
}

MatchSimulation simulate(const World& world, const Match& match, const Team& home, const Team& away, bool isTold) {
  MatchSimulation simulation(home, away, needsWinner(world, match), std::uint64_t(match.id), isTold);
  if (const auto before = Cups::firstLegBefore(world, match)) simulation.setFirstLeg(*before);
  return simulation;
}

/// Writes down with whom it begins.
std::array<Team, 2> line(World& world, Match& match) {
  const Club& home = world.clubs()[std::size_t(match.home)];
  std::array teams{teamOf(world, home), teamOf(world, world.clubs()[std::size_t(match.away)])};
  const int loud = Stadiums::boost(world, home, "home_advantage");
  for (auto& man : teams[0].men) man.skill.midfield = std::min(99, man.skill.midfield * (400 + loud) / 400);
  const int boost = 100 + Stadiums::boost(world, home, "match_revenue") + home.boost(StadiumManager);
  match.tickets = counts(match) ? home.card["fans"].get<qint64>() * Rules::ticketsPerFan * boost / 100 : 0;
  match.teams = pack(teams[0], teams[1]);
  return teams;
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

Match* nextOf(World& world, int club, const std::string& type) {
  Match* next = nullptr;
  for (Match& match : world.matches()) {
    const bool isHis = match.has(club) && match.type == type && !match.isPlayed() &&
                       !isClosedTo(world.clubs()[std::size_t(club)], match);
    if (isHis && (!next || match.round < next->round)) next = &match;
  }
  return next;
}

qint64 secondsToKickOff(const World& world, const Match& match) {
  const qint64 wait = isCup(match) ? world.roundLength() / 2 : 0;
  return std::max<qint64>(0, world.startOf(match.round) + wait - world.now());
}

qint64 secondsLeft(const World& world, const Match& match) {
  return std::max<qint64>(0, world.startOf(match.round + 1) - world.now());
}

bool isClosedTo(const Club& club, const Match& match) {
  return club.tour.toLeague > 0 && (match.type == "l" || isCup(match));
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

Json playInfo(const World& world, const Match& match) {
  const qint64 toKickOff = secondsToKickOff(world, match);
  const bool mayBegin = toKickOff == 0 && !match.isLive && !match.isPlayed();
  Json info{{"play_now", mayBegin},
            {"is_live", match.isLive},
            {"play_in", toKickOff},
            {"play_before", mayBegin ? std::max<qint64>(1, secondsLeft(world, match)) : -1},
            {"next_home_match", world.roundLength()}};
  if (isCup(match) && match.stage == 1) info["prep_status"] = match.isPrepared;
  return info;
}

Json fixture(const World& world, const Match& match) {
  const Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  Json fixture{{"id", match.id},
               {"match_id", match.id},
               {"match_type_text", match.type},
               {"match_type_text_long", nameOf(match.type)},
               {"match_time", world.startOf(match.round)},
               {"season", Rules::seasonsBefore + 1 + match.round / Rules::roundsInSeason},
               {"show_score", match.isPlayed()},
               {"is_live", match.isLive},
               {"play_info", playInfo(world, match)},
               {"home_team_id", home.id()},
               {"away_team_id", away.id()},
               {"home_team_info", teamInfo(home)},
               {"away_team_info", teamInfo(away)}};
  if (match.isPlayed()) {
    fixture["home_score"] = match.homeScore;
    fixture["away_score"] = match.awayScore;
  }
  return fixture;
}

Json clubsOf(World& world, const Match& match) {
  return sides(clubInMatch(world, teamOf(world, world.clubs()[std::size_t(match.home)])),
               clubInMatch(world, teamOf(world, world.clubs()[std::size_t(match.away)])));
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

std::optional<MatchSimulation> begin(World& world, Match& match) {
  const auto [home, away] = line(world, match);
  if (!canField(home) || !canField(away)) return {};
  match.isLive = true;
  return simulate(world, match, home, away, true);
}

void playOut(World& world, Match& match) {
  const auto [home, away] = line(world, match);
  if (!canField(home) || !canField(away)) return conclude(world, match, canField(home) ? 3 : 0, canField(home) ? 0 : 3);
  MatchSimulation simulation = simulate(world, match, home, away, false);
  simulation.playOut();
  conclude(world, match, simulation);
}

Json settle(World& world, Match& match, const Json& clubs, const MatchSimulation& simulation) {
  conclude(world, match, simulation);
  const Json result = resultOf(match, simulation);
  const Json whole{{"clubs", clubs}, {"report", simulation.report()}, {"postmatch", result}};
  match.told = qCompress(QByteArray::fromStdString(whole.dump())).toBase64().toStdString();
  return result;
}

Json resultOf(const Match& match, const MatchSimulation& simulation) {
  const int home = simulation.goals(true), away = simulation.goals(false);
  return {{"xp", sides(experienceOf(home, away), experienceOf(away, home))},
          {"ratings", simulation.ratings()},
          {"ladder_pts", match.ladderGain},
          {"score", simulation.score()},
          {"mom", simulation.manOfTheMatch()},
          {"attendance_cash", sides(match.tickets, 0)},
          {"bonus_cash", sides(home > away ? Rules::winBonus : 0, away > home ? Rules::winBonus : 0)},
          {"personnel_text", sides(remarkOn(home, away, match.id), remarkOn(away, home, match.id))},
          {"routine", sides(0.1, 0.1)},
          {"possession", simulation.possession()},
          {"entering_league", false}};
}

Json told(World& world, const Match& match) {
  if (!match.told.empty()) {
    return Json::parse(qUncompress(QByteArray::fromBase64(QByteArray::fromStdString(match.told))).toStdString());
  }
  const auto [home, away] = unpack(match.teams);
  Json whole{{"clubs", sides(clubInMatch(world, home), clubInMatch(world, away))}};
  if (!canField(home) || !canField(away)) {
    whole["report"] = {{"nomatch", canField(home) ? home.club : away.club},
                       {"home_score", match.homeScore},
                       {"away_score", match.awayScore}};
    return whole;
  }
  MatchSimulation simulation = simulate(world, match, home, away, true);
  simulation.playOut();
  whole["report"] = simulation.report();
  whole["postmatch"] = resultOf(match, simulation);
  return whole;
}

}  // namespace Matches
