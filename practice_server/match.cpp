// Matches: what comes next, kick-off, orders from the bench, and what has been played.

#include "practice_server/LiveFeed.h"
#include "practice_server/Matches.h"

namespace {

qint64 ownClub(World& world, const Json& user) { return world.clubOf(user)["id"]; }

/// A match as it is played or played again.
Json playable(const LiveFeed& feed, const Json& match, const Json& clubs) {
  Json whole{{"started_by", clubs["home"]["user_id"]},
             {"settings", feed.settings()},
             {"prematch",
              {{"match_type", match["type"] == "l"   ? "league"
                              : match["type"] == "c" ? "cup"
                                                     : "friendly"}}},
             {"match_data", Json::object()},
             {"clubs", clubs}};
  // Before the match is played there is no report, and match_data stays an empty object.
  if (!Matches::isPlayed(match)) return whole;
  const Json& played = match["played"];
  whole["report"] = played["report"];
  if (played.contains("postmatch")) whole["match_data"]["postmatch"] = played["postmatch"];
  return whole;
}

/// What both kinds of reply tell of a match that has begun; nothing before.
Json begun(LiveFeed& feed, World& world, const Json& user, const Json& match) {
  const qint64 id = match["id"];
  const bool isLive = feed.find(id) != nullptr;
  // The empty object is a signal: getMatchInfo sees that "match" is missing and adds the
  // preparation instead.
  if (!isLive && !Matches::isPlayed(match)) return Json::object();
  // While the match is live the clubs come from the feed, afterwards from the record of the match.
  // They are not built anew from the squads, which may have changed since.
  return {{"match", playable(feed, match, isLive ? feed.clubsOf(id) : match["played"]["clubs"])},
          {"is_live", isLive},
          {"can_skip", isLive && feed.starterOf(id) == ownClub(world, user)},
          {"block_skip_on_action", true}};
}

Json sideBefore(const Json& club) {
  Strength strength;
  for (const Json& player : club["lineup"]) strength += strengthAt(player["match_position"], player["skill_sum"]);
  return {{"lineup", club["lineup"]},
          {"attacking_style", club["match_data"]["attacking_style"]},
          {"mentality", club["match_data"]["mentality"]},
          {"strength", toJson(strength)}};
}

Json assistantsWord(const Json& own, const Json& other) {
  // Only a lead of more than 5 counts: 80 against 74 is 6 and makes a favourite, 80 against 75 is
  // still even.
  const int lead = own["team_strength"]["m"].get<int>() - other["team_strength"]["m"].get<int>();
  return {{"text_key", lead > 5    ? "favourite"
                       : lead < -5 ? "underdog"
                                   : "even"},
          {"replace", {{"[opponent]", other["name"]}}}};
}

// Adds to what is already in data and expects a match that has not begun. The clubs are built from
// the world as it is at this request, so line-up and strength can differ from one request to the
// next.
void addPreparation(Json& data, World& world, const Json& user, const Json& match) {
  const Json clubs = Matches::clubsOf(world, match);
  const bool isHome = clubs["home"]["id"] == ownClub(world, user);
  const qint64 toKickOff = Matches::secondsToKickOff(match);
  data["prematch"] = {
      {"match_type", match["type"]},
      {"match_stage", match["type"] == "c" ? Json(1) : match["round"]},
      {"personnel_text_2", assistantsWord(clubs[isHome ? "home" : "away"], clubs[isHome ? "away" : "home"])},
      {"home", sideBefore(clubs["home"])},
      {"away", sideBefore(clubs["away"])}};
  data["home_team"] = clubs["home"];
  data["away_team"] = clubs["away"];
  data["play_now"] = toKickOff == 0;
  data["play_in"] = toKickOff;
  if (match["type"] == "c") data["prep_status"] = match.value("is_prepared", false);
}

Json getMatchInfo(LiveFeed& feed, World& world, Json& user, const Request& request) {
  const Json& match = Matches::find(world, request["match_id"]);
  Json data = begun(feed, world, user, match);
  data["match_type"] = match["type"];
  data["settings"] = {{"live_clips_on", false}};
  data["tournament_info"] = match["type"] == "c" ? Json{{"round_name", "1"}} : Json{{"match_day", match["round"]}};
  if (!data.contains("match")) {
    addPreparation(data, world, user, match);
    // Thrown only after the preparation has been added, because the error carries the data along:
    // the client gets the whole preview together with the refusal.
    if (feed.matchOf(ownClub(world, user)) != 0) throw Error{"another_match_live", data};
  }
  return data;
}

Json playMatchLive(LiveFeed& feed, World& world, Json& user, const Request& request) {
  Json& match = Matches::find(world, request["match_id"]);
  const qint64 id = match["id"];
  // A match that is live or played skips all of this, so asking again starts nothing twice and
  // just returns its present state.
  if (!feed.find(id) && !Matches::isPlayed(match)) {
    const Json clubs = Matches::clubsOf(world, match);
    // Too early is no error: the reply holds the match without a report and is_live false, and
    // nothing is started.
    if (Matches::secondsToKickOff(match) > 0) return {{"match", playable(feed, match, clubs)}, {"is_live", false}};
    // Both clubs are checked, not just the user's, since a club can be in only one live match at a
    // time.
    if (feed.matchOf(clubs["home"]["id"]) != 0 || feed.matchOf(clubs["away"]["id"]) != 0) {
      throw Error{"another_match_live"};
    }
    // If either side cannot field a team, the match is settled at once as a forfeit and never
    // enters the feed.
    if (Matches::canField(clubs["home"]) && Matches::canField(clubs["away"])) {
      MatchSimulation simulation = Matches::begin(match, clubs);
      // Must come before the simulation is moved into the feed; after that the local one is no
      // longer to be used.
      simulation.setManaged(ownClub(world, user));
      feed.start(id, clubs, std::move(simulation), ownClub(world, user));
    } else {
      Matches::forfeit(world, match, clubs);
    }
  }
  // Asked only now, so that it finds the match that was just started in the feed.
  Json data = begun(feed, world, user, match);
  if (Matches::isPlayed(match) && match["played"].contains("postmatch"))
    data["postmatch"] = match["played"]["postmatch"];
  return data;
}

Json setMatchPrepped(World& world, Json&, const Request& request) {
  // The match found is the world's own, so the mark stays. Only cup matches show it, as
  // prep_status in addPreparation and nextBlock.
  Matches::find(world, request["match_id"])["is_prepared"] = true;
  return {{"success", true}};
}

/// The three who are shown beside the fixture.
Json bestPlayers(const Json& club) {
  auto players = club["lineup"].get<std::vector<Json>>();
  // A player counts by the highest of his sums, not by their total: 40, 71 and 55 count as 71.
  const auto best = [](const Json& player) {
    int highest = 0;
    for (const Json& sum : player["skill_sum"]) highest = std::max(highest, sum.get<int>());
    return highest;
  };
  // Stable, so players of equal value keep the order of the line-up and the same three are shown
  // each time.
  std::ranges::stable_sort(players, std::greater(), best);
  // The smaller number matters: resizing a shorter list to 3 would add null players.
  players.resize(std::min<std::size_t>(3, players.size()));
  return players;
}

Json nextBlock(LiveFeed& feed, World& world, const Json& match) {
  const Json clubs = Matches::clubsOf(world, match);
  const qint64 toKickOff = Matches::secondsToKickOff(match);
  const bool isLive = feed.find(match["id"]) != nullptr;
  Json playInfo{
      {"play_now", toKickOff == 0 && !isLive}, {"is_live", isLive}, {"play_in", toKickOff}, {"play_before", -1}};
  if (match["type"] == "c") playInfo["prep_status"] = match.value("is_prepared", false);
  Json block{{"season_update", false}, {"match_id", match["id"]}, {"play_info", playInfo}};
  for (const auto& [side, key] : {std::pair("home", "home_team"), std::pair("away", "away_team")}) {
    block["best_players"][key] = bestPlayers(clubs[side]);
    block[key] = clubs[side];
    // Only the copy in the block loses its line-up. The best players are taken from clubs, which
    // keeps it.
    block[key].erase("lineup");
  }
  return block;
}

Json getNextMatch(LiveFeed& feed, World& world, Json& user, const Request&) {
  // League and cup are both sent in full; match_tab merely picks the one to open, which is the cup
  // only while its tie is live.
  const Json league = Matches::leagueRound(world, user, Matches::currentRound(world, user));
  const Json cup = Matches::cupTie(world, user);
  return {{"match",
           {{"match_status",
             {{"match_tab", feed.find(cup["id"]) ? "c" : "l"},
              {"l", std::to_string(league["round"].get<int>())},
              {"c", "1"},
              {"cl", "dnq"}}},
            {"l", nextBlock(feed, world, league)},
            {"c", nextBlock(feed, world, cup)},
            {"wt", {{"season_update", false}}},
            {"wt2", {{"tickets", 0}, {"total_matches", 0}, {"total_matches_required", 10}, {"not_started", true}}}}},
          {"season_day", "4"}};
}

/// All orders of a request are carried out, or none.
Json runLiveOrders(LiveFeed& feed, World& world, Json& user, const Request& request) {
  const qint64 id = request["match_id"].toLongLong(), club = ownClub(world, user);
  MatchSimulation* match = feed.find(id);
  // The match must be live and also be the one this club is playing, so nobody gives orders in a
  // match of others.
  if (!match || feed.matchOf(club) != id) return {{"success", false}};

  // Orders go to a copy, and the feed's match is replaced only when the last one has succeeded. If
  // the third of three is refused, the first two vanish with the copy.
  MatchSimulation changed = *match;
  // Parameters count from 1, and one that is missing or no number is read as 0. An unknown command
  // returns false and so fails the whole request. What follows "boost_" is the name of the boost:
  // "boost_att" gives "att".
  const auto carryOut = [&](const QString& command, const auto& parameter) {
    const qint64 first = parameter(1).toLongLong(), second = parameter(2).toLongLong();
    if (command == "sub") return changed.substitute(club, first, second);
    if (command == "pos") return changed.move(club, first, second, parameter(3).toStdString());
    if (command == "men") return changed.instruct(club, "mentality", int(first));
    if (command == "att") return changed.instruct(club, "attacking_style", int(first));
    if (command == "foc") return changed.instruct(club, "focus", int(first));
    return command.startsWith("boost_") && changed.boost(club, command.mid(6).toStdString());
  };
  // Orders are numbered from 0 without gaps, as the first empty command ends the list: after
  // orders[0] and orders[2] only the first is carried out. A request without orders succeeds too,
  // and pauses the match.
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

/// The match that a new manager learns on: at these minutes the client stops for him to do what is told next, and in
/// the end his club wins. Not every seed gives one.
std::optional<MatchSimulation> lessonBetween(const Json& clubs, unsigned seed) {
  // The user's club has to be at home, since its players and its goals are looked up on that side.
  const qint64 own = clubs["home"]["id"];
  qint64 striker = 0, fresh = 0;
  for (const Json& player : clubs["home"]["lineup"]) {
    if (player["match_position"] == "fcr") striker = player["id"];
    if (player["match_position"] == "sub5") fresh = player["id"];
  }
  MatchSimulation match(clubs["home"], clubs["away"], false, seed);
  match.setManaged(own);
  // next is the minute about to be played, so an order takes effect before it: the boost is given
  // after minute 4 and already counts in minute 5.
  for (int next = 1; !match.isOver(); next = match.playMinute().number + 1) {
    if (next == 5) match.boost(own, "att");
    if (next == 24) match.instruct(own, "mentality", 5);
    // A refused substitution makes this seed useless, as the lesson needs the change.
    if (next == 78 && !match.substitute(own, striker, fresh)) return {};
  }
  // A draw is not enough, the home side must have more goals.
  return match.goals(true) > match.goals(false) ? std::optional(match) : std::nullopt;
}

Json getFakeMatch(LiveFeed& feed, World& world, Json& user, const Request&) {
  const int own = user["club"];
  // This match exists only in the reply and is not added to the world. The rival is the next club
  // in the list, and the last club meets the first: of 20 clubs, 19 meets 0.
  Json match{{"home", own}, {"away", (own + 1) % int(world.clubs().size())}, {"type", "f"}};
  Json clubs = Matches::clubsOf(world, match);
  for (Json& player : clubs["home"]["lineup"]) {
    // lessonBetween takes off the player at "fcr", so a lone striker at "fc" is moved there, in
    // this copy of the club only.
    if (player["match_position"] == "fc") player["field_position"] = player["match_position"] = "fcr";
  }
  // Tries seeds from 0 upwards. The first win is recorded, which makes the match a played one and
  // ends the loop; after 200 seeds without a win it gives up with an error.
  for (unsigned seed = 0; seed < 200 && !Matches::isPlayed(match); ++seed) {
    if (const auto lesson = lessonBetween(clubs, seed)) Matches::record(match, clubs, *lesson);
  }
  if (!Matches::isPlayed(match)) throw Error{"squad_too_small"};
  return {{"match", playable(feed, match, clubs)}, {"match_type", "f"}, {"is_live", false}};
}

}  // namespace

Endpoints matchEndpoints(LiveFeed& feed) {
  // Turns a function that also needs the feed into a plain endpoint. The feed is held by reference
  // and must outlive the endpoints.
  const auto with = [&feed](Json (*answer)(LiveFeed&, World&, Json&, const Request&)) -> Endpoint {
    return [&feed, answer](World& world, Json& user, const Request& request) {
      return answer(feed, world, user, request);
    };
  };
  return {{"match/get-match-info", with(getMatchInfo)}, {"match/play-match-live", with(playMatchLive)},
          {"match/get-next-match", with(getNextMatch)}, {"match/run-live-orders", with(runLiveOrders)},
          {"match/set-match-prepped", setMatchPrepped}, {"tutorial/get-fake-match", with(getFakeMatch)}};
}

// Gives a list of one match, or an empty one: 0 from the feed means that the club is not playing.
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
