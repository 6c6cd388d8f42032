// Matches: friendlies, kick-off, orders from the bench, and what has been played.

#include "practice_server/calls/Forms.h"
#include "practice_server/network/LiveFeed.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/MatchPlay.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Squads.h"

namespace {

// The live feed knows clubs by id, while matches and user.club() use the number of a club in
// world.clubs(). The two must not be mixed; this gives the id.
qint64 ownClub(World& world, const User& user) { return world.clubOf(user).id(); }

// Takes the clubs by value, adds the ranks to that copy and hands it back, so the caller's data
// stays as it was.
Json withRanks(World& world, const Match& match, Json clubs) {
  for (const auto& [side, number] : {std::pair("home", match.home), std::pair("away", match.away)}) {
    clubs[side]["ranks"] = ranksOf(world, world.clubs()[std::size_t(number)]);
  }
  return clubs;
}

/// A manager sees his own team as he has set it up, so that he can mend it.
Json clubsBefore(World& world, const User& user, const Match& match) {
  // The own team keeps its gaps here. The other one is shown as teamOf would field it.
  const auto teamIn = [&](int number) {
    const Club& club = world.clubs()[std::size_t(number)];
    return number == user.club() ? teamAsSet(club) : teamOf(world, club);
  };
  return withRanks(world, match, Matches::clubsInMatch(world, teamIn(match.home), teamIn(match.away)));
}

/// What both kinds of reply tell of a match that has begun; nothing before.
Json begun(LiveFeed& feed, World& world, const User& user, Match& match) {
  const bool isLive = feed.find(match.id) != nullptr;
  // An empty object means that the match hasn't begun; getMatchInfo relies on that to decide
  // whether to add the preparation.
  if (!isLive && !match.isPlayed()) return Json::object();
  // A running match is told by the feed and a finished one from the record. Only the latter has a
  // report, which is why just that one is translated.
  Json played = isLive ? Json{{"clubs", feed.clubsOf(match.id)}} : Matches::told(world, match);
  if (!isLive) Commentary::translate(played["report"], user.profile.language);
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

/// He sends on a substitute for whoever is missing, as long as there are enough.
Json assistantsWord(const World& world, const Club& club, const Json& own, const Json& other) {
  // The strength of a team is the sum over its lines.
  const auto strength = [](const Json& side) {
    int sum = 0;
    for (const Json& line : side["team_strength"]) sum += line.get<int>();
    return sum;
  };
  const int lead = strength(own) - strength(other);
  // The order matters: a team that cannot be fielded is told of first, then one that isn't ready,
  // and only then the odds. Sums of 250 and 215 give a lead of 35 and "favourite"; a lead of
  // exactly 30 is still "even".
  return {{"text_key", !canField(teamOf(world, club)) ? "gaps1"
                       : !isReady(world, club)        ? "standin1"
                       : lead > 30                    ? "favourite"
                       : lead < -30                   ? "underdog"
                                                      : "even"},
          {"replace", {{"[opponent]", other["name"]}}}};
}

// Fills in what a manager sees before kick-off. It is called only for matches that haven't begun.
void addPreparation(Json& data, World& world, const User& user, const Match& match) {
  const Json clubs = clubsBefore(world, user, match);
  const bool isHome = match.home == user.club();
  const qint64 toKickOff = Matches::secondsToKickOff(world, match);
  data["prematch"] = {{"match_type", match.type},
                      {"match_stage", match.stage},
                      {"personnel_text_2", assistantsWord(world, world.clubOf(user), clubs[isHome ? "home" : "away"],
                                                          clubs[isHome ? "away" : "home"])},
                      {"home", sideBefore(clubs["home"])},
                      {"away", sideBefore(clubs["away"])}};
  data["home_team"] = clubs["home"];
  data["away_team"] = clubs["away"];
  // Both are needed: the time has come, and the user's club takes part. Someone who merely looks
  // on gets the countdown but cannot start.
  data["play_now"] = toKickOff == 0 && Matches::takesPart(world, user.club(), match);
  data["play_in"] = toKickOff;
  if (Matches::isCup(match) && match.stage == 1) data["prep_status"] = match.isPrepared;
}

Json tournamentInfo(const World& world, const Match& match) {
  // Stages count down to the final, so the index is the stage less one: 1 is "final", 3 is "1/4",
  // 6 is "4" and 9 is "1". A cup match must have a stage from 1 to 9.
  static constexpr std::array rounds{"final", "1/2", "1/4", "1/8", "1/16", "4", "3", "2", "1"};
  if (match.type == Match::League) return {{"match_day", match.stage}};
  if (match.type == Match::Cup) return {{"round_name", rounds[std::size_t(match.stage - 1)]}};
  if (!Matches::isCup(match)) return Json::object();
  const char* stage = match.type == Match::InternationalGroup ? "group" : match.stage == 1 ? "final" : "knockout";
  Json info{{"int_cup", stage}, {"cup_round", match.stage}};
  // Only where there has been a first leg to tell of.
  if (const Json firstLeg = Cups::firstLegTold(world, match); !firstLeg.is_null()) info["legged_result"] = firstLeg;
  return info;
}

Json getMatchInfo(LiveFeed& feed, World& world, User& user, const Request& request) {
  Match& match = Matches::find(world, request["match_id"]);
  Json data = begun(feed, world, user, match);
  data["match_type"] = match.type;
  data["settings"] = {{"live_clips_on", true}};
  data["tournament_info"] = tournamentInfo(world, match);
  // By now data has other entries in any case, so the missing match is the sign that it hasn't
  // begun.
  if (!data.contains("match")) {
    addPreparation(data, world, user, match);
    const Club& rival = world.clubs()[std::size_t(match.home == user.club() ? match.away : match.home)];
    // This match isn't running, so whatever the feed finds for the club is another one. The
    // manager may still look at the preparation, but cannot start.
    if (feed.matchOf(ownClub(world, user)) != 0) {
      data["play_now"] = false;
      data.erase("prep_status");
    } else if (feed.matchOf(rival.id()) != 0) {
      // The error takes the data along, so that the client still has the preparation to show.
      throw Error{"another_match_live", data};
    }
  }
  return data;
}

Json playMatchLive(LiveFeed& feed, World& world, User& user, const Request& request) {
  Match& match = Matches::find(world, request["match_id"]);
  // For a match that is running or over this whole block is skipped. Asking again therefore starts
  // nothing anew and gives the present state.
  if (!feed.find(match.id) && !match.isPlayed()) {
    if (!match.has(user.club())) throw Error{"match_not_found"};
    if (!Matches::takesPart(world, user.club(), match)) throw Error{"league_not_entered"};
    const Json clubs = withRanks(world, match, Matches::clubsOf(world, match));
    if (Matches::secondsToKickOff(world, match) > 0) {
      // Too early: the teams are shown, but nothing is started and no record is changed.
      return {{"match", playable(feed, {{"clubs", clubs}}, match.type)}, {"is_live", false}};
    }
    // A club can be in one live match at a time, so both sides must be free. The feed is asked by
    // id, which the cards carry.
    if (feed.matchOf(clubs["home"]["id"]) != 0 || feed.matchOf(clubs["away"]["id"]) != 0) {
      throw Error{"another_match_live"};
    }
    if (auto simulation = Matches::begin(world, match)) {
      simulation->setManaged(ownClub(world, user));
      // The feed takes over the simulation and notes the user's club as the one that started it,
      // on which can_skip depends.
      feed.start(match.id, clubs, std::move(*simulation), ownClub(world, user));
    } else {  // a club that cannot field seven players loses without a kick
      Matches::playOut(world, match);
    }
  }
  // Reads the state again, so one reply serves a match just started, one already running and one
  // that was decided without play.
  return begun(feed, world, user, match);
}

Json setMatchPrepped(World& world, User&, const Request& request) {
  Matches::find(world, request["match_id"]).isPrepared = true;
  return {{"success", true}};
}

/// All orders of a request are carried out, or none.
Json runLiveOrders(LiveFeed& feed, World& world, User& user, const Request& request) {
  const qint64 id = request["match_id"].toLongLong(), club = ownClub(world, user);
  MatchSimulation* match = feed.find(id);
  // The match must be running, and the user's club must be in it. Otherwise a manager could give
  // orders in a match of others.
  if (!match || feed.matchOf(club) != id) return {{"success", false}};

  // The orders are tried on a copy. The running match is replaced only after all of them have
  // worked, so a failure in the middle leaves no trace.
  MatchSimulation changed = *match;
  std::vector<Match::Order> orders;
  // The orders come as numbered fields, such as orders[0][command] and orders[0][par1]. The first
  // number without a command ends the list, so a gap cuts off whatever follows.
  for (int i = 0;; ++i) {
    const auto field = [&](const char* name) { return request[QStringLiteral("orders[%1][%2]").arg(i).arg(name)]; };
    const std::string command = field("command").toStdString();
    if (command.empty()) break;
    orders.push_back({changed.minutesPlayed(), club, command, field("par1").toLongLong(), field("par2").toLongLong(),
                      field("par3").toStdString()});
    // Each order works on the result of those before it, so their sequence counts. Leaving here
    // drops the copy and the list.
    if (!Matches::carryOut(changed, orders.back())) return {{"success", false}};
  }
  // The orders are also kept with the match in the world, each with its minute and the club that
  // gave it.
  std::ranges::move(orders, std::back_inserter(Matches::find(world, request["match_id"]).orders));
  *match = std::move(changed);
  feed.pause(id, club, 3000);
  return {{"success", true}};
}

Json createFriendly(World& world, User& user, const Request& request) {
  const Club& rival = clubFrom(world, user, request);
  // He may only have looked at the others. They wait, but not for ever.
  constexpr int mostPlayed = 6, mostOpen = 10;
  std::vector<qint64> open;
  int played = 0;
  for (const Match& match : world.matches()) {
    if (match.type != Match::Friendly || match.home != user.club()) continue;
    // The limits are for one day. Friendlies from earlier days are neither counted nor found
    // again.
    if (match.round / Rules::roundsInDay != world.day()) continue;
    // A running match already counts as played.
    if (match.isPlayed() || match.isLive) {
      ++played;
    } else if (match.away == world.numberOf(rival)) {
      // Asking again for the same rival leads back to the match that is waiting. This comes before
      // the limits, so no second one is arranged and nothing is removed.
      return {{"match_id", match.id}};
    } else {
      open.push_back(match.id);
    }
  }
  if (played >= mostPlayed) throw Error{"too_many_friendlies"};
  // Room is made for the new one: with 10 waiting, the first of them in the list is removed, so
  // that 10 wait again after the challenge.
  if (open.size() >= mostOpen) std::erase_if(world.matches(), [&](const Match& one) { return one.id == open.front(); });
  return challenge(world, user, rival, Match::Friendly);
}

}  // namespace

// Gives running and finished matches the same form. The clubs must be there; report and postmatch
// are passed on only if the match has them.
Json playable(const LiveFeed& feed, const Json& played, Match::Type type) {
  Json whole{{"started_by", played["clubs"]["home"]["user_id"]},
             {"settings", feed.settings()},
             {"prematch", {{"match_type", Matches::nameOf(type)}}},
             {"match_data", Json::object()},
             {"clubs", played["clubs"]}};
  if (played.contains("report")) whole["report"] = played["report"];
  if (played.contains("postmatch")) whole["match_data"]["postmatch"] = played["postmatch"];
  return whole;
}

Json challenge(World& world, const User& user, const Club& rival, Match::Type type) {
  // The number comes from the address, so rival must be an element of world.clubs() and not a
  // copy.
  const int own = user.club(), other = int(&rival - world.clubs().data());
  if (own == other) throw Error{"invalid_request"};
  // The challenger plays at home. The counts for friendlies and for the ladder rely on that when
  // they look for a user's own matches.
  return {{"match_id", Matches::arrange(world, own, other, type, world.round()).id}};
}

Endpoints matchEndpoints(LiveFeed& feed) {
  // Endpoints take no feed, so this wraps the functions that need one. The wrapper keeps a
  // reference, and the feed must therefore outlive the endpoints.
  const auto with = [&feed](Json (*answer)(LiveFeed&, World&, User&, const Request&)) -> Endpoint {
    return [&feed, answer](World& world, User& user, const Request& request) {
      return answer(feed, world, user, request);
    };
  };
  return {{"match/get-match-info", with(getMatchInfo)},
          {"match/play-match-live", with(playMatchLive)},
          {"match/run-live-orders", with(runLiveOrders)},
          {"match/set-match-prepped", setMatchPrepped},
          {"match/create-friendly", createFriendly}};
}

Json liveMatchesOf(LiveFeed& feed, qint64 club) {
  const qint64 match = feed.matchOf(club);
  // The feed gives 0 for a club that isn't playing. The answer is a list in either case, empty or
  // with one match.
  if (match == 0) return Json::array();
  Json live{{"match_id", match}};
  for (const char* side : {"home", "away"}) {
    const Json& one = feed.clubsOf(match)[side];
    live["shirts"][side] = one["kit"];
    live["names"][side] = {{"name_short", one["name_short"]}};
  }
  return Json::array({live});
}
