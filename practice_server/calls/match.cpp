// Matches: what comes next, kick-off, orders from the bench, and what has been played.

#include "practice_server/calls/Forms.h"
#include "practice_server/network/LiveFeed.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Season.h"

namespace {

qint64 ownClub(World& world, const Json& user) { return world.clubOf(user).id(); }

Json clubsBefore(World& world, const Match& match) {
  Json clubs = Matches::clubsOf(world, match);
  for (const auto& [side, number] : {std::pair("home", match.home), std::pair("away", match.away)}) {
    clubs[side]["ranks"] = ranksOf(world, world.clubs()[std::size_t(number)]);
  }
  return clubs;
}

/// A match as it is played or played again.
Json playable(const LiveFeed& feed, const Json& played, const std::string& type) {
  Json whole{{"started_by", played["clubs"]["home"]["user_id"]},
             {"settings", feed.settings()},
             {"prematch", {{"match_type", Matches::nameOf(type)}}},
             {"match_data", Json::object()},
             {"clubs", played["clubs"]}};
  if (played.contains("report")) whole["report"] = played["report"];
  if (played.contains("postmatch")) whole["match_data"]["postmatch"] = played["postmatch"];
  return whole;
}

/// What both kinds of reply tell of a match that has begun; nothing before.
Json begun(LiveFeed& feed, World& world, const Json& user, const Match& match) {
  const bool isLive = feed.find(match.id) != nullptr;
  if (!isLive && !match.isPlayed()) return Json::object();
  Json played = isLive ? Json{{"clubs", feed.clubsOf(match.id)}} : Matches::told(world, match);
  if (!isLive) Commentary::translate(played["report"], user["profile"]["language"]);
  Json data{{"match", playable(feed, played, match.type)},
            {"is_live", isLive},
            {"can_skip", isLive && feed.starterOf(match.id) == ownClub(world, user)},
            {"block_skip_on_action", true}};
  if (played.contains("postmatch")) data["postmatch"] = played["postmatch"];
  return data;
}

Json sideBefore(const Json& club) {
  return {{"lineup", club["lineup"]},
          {"attacking_style", club["match_data"]["attacking_style"]},
          {"mentality", club["match_data"]["mentality"]},
          {"strength", club["team_strength"]}};
}

Json assistantsWord(const Json& own, const Json& other) {
  const auto strength = [](const Json& club) {
    int sum = 0;
    for (const Json& line : club["team_strength"]) sum += line.get<int>();
    return sum;
  };
  const int lead = strength(own) - strength(other);
  return {{"text_key", own["lineup"].size() < 11 ? "gaps1"
                       : lead > 30               ? "favourite"
                       : lead < -30              ? "underdog"
                                                 : "even"},
          {"replace", {{"[opponent]", other["name"]}}}};
}

void addPreparation(Json& data, World& world, const Json& user, const Match& match) {
  const Json clubs = clubsBefore(world, match);
  const bool isHome = match.home == user["club"];
  const qint64 toKickOff = Matches::secondsToKickOff(world, match);
  data["prematch"] = {
      {"match_type", match.type},
      {"match_stage", match.stage},
      {"personnel_text_2", assistantsWord(clubs[isHome ? "home" : "away"], clubs[isHome ? "away" : "home"])},
      {"home", sideBefore(clubs["home"])},
      {"away", sideBefore(clubs["away"])}};
  data["home_team"] = clubs["home"];
  data["away_team"] = clubs["away"];
  data["play_now"] = toKickOff == 0 && Matches::takesPart(world, user["club"], match);
  data["play_in"] = toKickOff;
  if (Matches::isCup(match) && match.stage == 1) data["prep_status"] = match.isPrepared;
}

Json tournamentInfo(const World& world, const Match& match) {
  static constexpr std::array rounds{"final", "1/2", "1/4", "1/8", "1/16", "4", "3", "2", "1"};
  if (match.type == "l") return {{"match_day", match.stage}};
  if (match.type == "c") return {{"round_name", rounds[std::size_t(match.stage - 1)]}};
  if (!Matches::isCup(match)) return Json::object();
  const char* stage = match.type == "cl" ? "group" : match.stage == 1 ? "final" : "knockout";
  Json info{{"int_cup", stage}, {"cup_round", match.stage}};
  if (const Json firstLeg = Cups::firstLegTold(world, match); !firstLeg.is_null()) info["legged_result"] = firstLeg;
  return info;
}

Json getMatchInfo(LiveFeed& feed, World& world, Json& user, const Request& request) {
  const Match& match = Matches::find(world, request["match_id"]);
  Json data = begun(feed, world, user, match);
  data["match_type"] = match.type;
  data["settings"] = {{"live_clips_on", true}};
  data["tournament_info"] = tournamentInfo(world, match);
  if (!data.contains("match")) {
    addPreparation(data, world, user, match);
    const Club& rival = world.clubs()[std::size_t(match.home == user["club"] ? match.away : match.home)];
    if (feed.matchOf(ownClub(world, user)) != 0) {
      data["play_now"] = false;
      data.erase("prep_status");
    } else if (feed.matchOf(rival.id()) != 0) {
      throw Error{"another_match_live", data};
    }
  }
  return data;
}

Json playMatchLive(LiveFeed& feed, World& world, Json& user, const Request& request) {
  Match& match = Matches::find(world, request["match_id"]);
  if (!feed.find(match.id) && !match.isPlayed()) {
    if (!match.has(user["club"])) throw Error{"match_not_found"};
    if (!Matches::takesPart(world, user["club"], match)) throw Error{"league_not_entered"};
    const Json clubs = clubsBefore(world, match);
    if (Matches::secondsToKickOff(world, match) > 0) {
      return {{"match", playable(feed, {{"clubs", clubs}}, match.type)}, {"is_live", false}};
    }
    if (feed.matchOf(clubs["home"]["id"]) != 0 || feed.matchOf(clubs["away"]["id"]) != 0) {
      throw Error{"another_match_live"};
    }
    if (auto simulation = Matches::begin(world, match)) {
      simulation->setManaged(ownClub(world, user));
      feed.start(match.id, clubs, std::move(*simulation), ownClub(world, user));
    } else {  // a club that cannot field seven players loses without a kick
      Matches::playOut(world, match);
    }
  }
  return begun(feed, world, user, match);
}

Json setMatchPrepped(World& world, Json&, const Request& request) {
  Matches::find(world, request["match_id"]).isPrepared = true;
  return {{"success", true}};
}

/// The three who are shown beside the fixture.
Json bestPlayers(const World& world, const Club& club, const Json& kit) {
  std::vector<const Player*> players;
  for (const Player& player : club.squad) {
    if (isOnPitch(player.position) && canPlay(world, player)) players.push_back(&player);
  }
  std::ranges::stable_sort(players, std::greater(), [](const Player* player) { return skillSumOf(*player).best(); });
  Json cards = Json::array();
  for (std::size_t i = 0; i < std::min<std::size_t>(3, players.size()); ++i) {
    cards.push_back(playerCard(world, club, *players[i]));
    if (!players[i]->isKeeper()) cards.back()["appearance"]["kit"] = kit;
  }
  return cards;
}

Json nextBlock(const World& world, const Json& user, const Match& match) {
  const Club &home = world.clubs()[std::size_t(match.home)], &away = world.clubs()[std::size_t(match.away)];
  Json block{
      {"season_update", false}, {"match_id", match.id}, {"play_info", Matches::playInfo(world, match, user["club"])}};
  for (const auto& [club, key, kit] :
       {std::tuple(&home, "home_team", home.card["kit"]), std::tuple(&away, "away_team", awayKitOf(away, home))}) {
    block["best_players"][key] = bestPlayers(world, *club, kit);
    block[key] = rivalCard(world, *club);
    block[key]["kit"] = kit;
  }
  return block;
}

/// Where a club stands in a cup: the round it plays next, or how its cup has ended. A club that was founded too late
/// for it doesn't take part.
std::string cupStatus(const World& world, const Json& user, const Match* next, const char* type, const char* unplayed) {
  if (next) return std::to_string(next->stage);
  const Club& own = world.clubOf(user);
  const Match* last = nullptr;
  bool isLate = !own.isInLeague();
  for (const Match& match : world.matches()) {
    const bool isOfCup = type == std::string("c") ? match.type == type : match.type.starts_with(type);
    if (!isOfCup || !match.has(user["club"]) || match.round / Rules::roundsInSeason != world.season()) continue;
    if (!Matches::takesPart(world, user["club"], match))
      isLate = true;
    else if (!last || match.round > last->round)
      last = &match;
  }
  if (!last) return isLate ? "dnq" : unplayed;
  const bool hasWon = last->type != "cl" && Cups::winnerOf(world, *last) == user["club"];
  if (last->stage == 1) return hasWon ? "winner" : "runner_up";
  return hasWon ? "waiting" : "knocked_out";
}

Json worldTourBlock(World& world, const Json& user) {
  const Tour& tour = world.clubOf(user).tour;
  const int required = Rules::matchesToLeague;
  Json block{
      {"tickets", tour.tickets}, {"total_matches", required - tour.toLeague}, {"total_matches_required", required}};
  if (tour.matches.empty()) block["not_started"] = true;
  const Match* match = Matches::nextOf(world, user["club"], {"wt2"});
  if (match && match->isLive) block.update(nextBlock(world, user, *match));  // it stands there only while it is played
  return block;
}

/// The tab of the match that comes next, as home tells it.
std::string firstTab(const World& world, int club) {
  const Match* next = Matches::nextOf(world, club);
  if (!next) return "l";
  return next->type.starts_with("cl") ? "cl" : next->type;
}

Json getNextMatch(World& world, Json& user, const Request&) {
  const int club = user["club"];
  const Match* league = Matches::nextOf(world, club, {"l"});
  const Match* cup = Matches::nextOf(world, club, {"c"});
  const Match* international = Matches::nextOf(world, club, {"cl", "clknl", "clf"});
  Json match{{"match_status",
              {{"match_tab", firstTab(world, club)},
               {"l", std::to_string(league ? league->stage : Rules::clubsInLeague - 1)},
               {"c", cupStatus(world, user, cup, "c", "to_be_drawn")},
               {"cl", cupStatus(world, user, international, "cl", "dnq")}}},
             {"wt", {{"season_update", false}}},
             {"wt2", worldTourBlock(world, user)}};
  for (const auto& [key, next] : {std::pair("l", league), std::pair("c", cup), std::pair("cl", international)}) {
    if (next) match[key] = nextBlock(world, user, *next);
  }
  if (!league && world.clubOf(user).isInLeague()) match["l"] = {{"season_update", true}};  // all matches are played
  return {{"match", match}, {"season_day", std::to_string(Season::dayOf(world))}};
}

/// All orders of a request are carried out, or none.
Json runLiveOrders(LiveFeed& feed, World& world, Json& user, const Request& request) {
  const qint64 id = request["match_id"].toLongLong(), club = ownClub(world, user);
  MatchSimulation* match = feed.find(id);
  if (!match || feed.matchOf(club) != id) return {{"success", false}};

  MatchSimulation changed = *match;
  const auto carryOut = [&](const QString& command, const auto& parameter) {
    const qint64 first = parameter(1).toLongLong(), second = parameter(2).toLongLong();
    if (command == "sub" && second == 0) return changed.move(club, first, 0, "subout");
    if (command == "sub") return changed.substitute(club, first, second);
    if (command == "pos") return changed.move(club, first, second, parameter(3).toStdString());
    if (command == "men") return changed.instruct(club, "mentality", int(first));
    if (command == "att") return changed.instruct(club, "attacking_style", int(first));
    if (command == "foc") return changed.instruct(club, "focus", int(first));
    return command.startsWith("boost_") && changed.boost(club, command.mid(6).toStdString());
  };
  for (int i = 0;; ++i) {
    const QString order = QStringLiteral("orders[%1]").arg(i);
    const QString command = request[order + "[command]"];
    if (command.isEmpty()) break;
    const auto parameter = [&](int number) { return request[order + QStringLiteral("[par%1]").arg(number)]; };
    if (!carryOut(command, parameter)) return {{"success", false}};
  }
  *match = std::move(changed);
  feed.pause(id, club, 2000);
  return {{"success", true}};
}

/// The match that a new manager learns on: at these minutes the client stops for him to do what is told next. Nobody of
/// his is hurt or sent off, and in the end his club wins. Not every seed gives one.
std::optional<MatchSimulation> lessonBetween(const Json& clubs, unsigned seed) {
  const qint64 own = clubs["home"]["id"];
  qint64 striker = 0, fresh = 0;
  for (const Json& player : clubs["home"]["lineup"]) {
    if (player["match_position"] == "fcr") striker = player["id"];
    if (player["match_position"] == "sub5") fresh = player["id"];
  }
  MatchSimulation match(clubs["home"], clubs["away"], false, seed);
  match.setManaged(own);
  for (int next = 1; !match.isOver(); next = match.playMinute().number + 1) {
    if (next == 5) match.boost(own, "att");
    if (next == 24) match.instruct(own, "mentality", 2);
    if (next == 78 && !match.substitute(own, striker, fresh)) return {};
  }
  const auto isLost = [](const MatchSimulation::Man& man) { return man.isHurt || man.isSentOff; };
  const bool isJoy = match.goals(true) > match.goals(false) && std::ranges::none_of(match.men(true), isLost);
  return isJoy ? std::optional(match) : std::nullopt;
}

/// Who stands where.
Json placesOf(const Json& lineUp) {
  Json places;
  for (const Json& player : lineUp) places[player["match_position"].get<std::string>()] = player["id"];
  return places;
}

/// With the manager's own line-up where that will do, else as his assistant would line them up. He may leave the match
/// and come back a day later: until he lines up others, it stays the same.
Json getFakeMatch(LiveFeed& feed, World& world, Json& user, const Request&) {
  const Json own = Matches::clubsOfLesson(world, user["club"], true);
  const Json places = placesOf(own["home"]["lineup"]);
  Json& lesson = user["first_match"];
  if (lesson.is_null() || lesson["places"] != places) {
    lesson = {{"places", places}, {"clubs", Json::array({own, Matches::clubsOfLesson(world, user["club"], false)})}};
  }
  for (const Json& clubs : lesson["clubs"]) {
    for (unsigned seed = 0; seed < 100; ++seed) {
      if (const auto match = lessonBetween(clubs, seed)) {
        Json played{
            {"clubs", clubs}, {"report", match->report()}, {"postmatch", Matches::resultOfLesson(world, *match)}};
        Commentary::translate(played["report"], user["profile"]["language"]);
        return {{"match", playable(feed, played, "f")}, {"match_type", "f"}, {"is_live", false}};
      }
    }
  }
  throw Error{"match_not_found"};
}

}  // namespace

Endpoints matchEndpoints(LiveFeed& feed) {
  const auto with = [&feed](Json (*answer)(LiveFeed&, World&, Json&, const Request&)) -> Endpoint {
    return [&feed, answer](World& world, Json& user, const Request& request) {
      return answer(feed, world, user, request);
    };
  };
  return {{"match/get-match-info", with(getMatchInfo)}, {"match/play-match-live", with(playMatchLive)},
          {"match/get-next-match", getNextMatch},       {"match/run-live-orders", with(runLiveOrders)},
          {"match/set-match-prepped", setMatchPrepped}, {"tutorial/get-fake-match", with(getFakeMatch)}};
}

Json liveMatchesOf(LiveFeed& feed, qint64 club) {
  const qint64 match = feed.matchOf(club);
  if (match == 0) return Json::array();
  Json live{{"match_id", match}};
  for (const char* side : {"home", "away"}) {
    const Json& one = feed.clubsOf(match)[side];
    live["shirts"][side] = one["kit"];
    live["names"][side] = {{"name_short", one["name_short"]}};
  }
  return Json::array({live});
}
