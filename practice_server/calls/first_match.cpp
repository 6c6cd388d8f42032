// The match on which a new manager learns.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/MatchCards.h"

namespace {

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

/// The player on each place.
Json placesOf(const Json& lineUp) {
  Json places;
  for (const Json& player : lineUp) places[player["match_position"].get<std::string>()] = player["id"];
  return places;
}

/// With the manager's own line-up where that will do, else as his assistant would line them up. He may leave the match
/// and come back a day later: until he lines up others, it stays the same.
Json getFakeMatch(const LiveFeed& feed, World& world, User& user, const Request&) {
  const Json own = Matches::clubsOfLesson(world, user.club(), true);
  const Json places = placesOf(own["home"]["lineup"]);
  User::FirstMatch& lesson = user.firstMatch;
  if (lesson.places != places) {
    lesson = {places, Json::array({own, Matches::clubsOfLesson(world, user.club(), false)})};
  }
  for (const Json& clubs : lesson.clubs) {
    for (unsigned seed = 0; seed < 100; ++seed) {
      if (const auto match = lessonBetween(clubs, seed)) {
        Json played{
            {"clubs", clubs}, {"report", match->report()}, {"postmatch", Matches::resultOfLesson(world, *match)}};
        Commentary::translate(played["report"], user.profile.language);
        return {
            {"match", playable(feed, played, Match::Friendly)}, {"match_type", Match::Friendly}, {"is_live", false}};
      }
    }
  }
  throw Error{"match_not_found"};
}

}  // namespace

Endpoints firstMatchEndpoints(LiveFeed& feed) {
  return {{"tutorial/get-fake-match", [&feed](World& world, User& user, const Request& request) {
             return getFakeMatch(feed, world, user, request);
           }}};
}
