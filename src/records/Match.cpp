/*
 * Reads a match for playback: settings, clubs, report and result. MatchFromToken catches errors
 * and returns the match either way, so a caller learns from IsComplete, not from a failure,
 * whether enough has arrived.
 */
#include "records/Match.h"

#include "records/ReadAsFarAsPossible.h"

namespace Zarvo {

static void read(const Json& json, Match::EffectsTimeings& effects) {
  const Members member(json);
  member("whistle", effects.whistle);
  member("goal", effects.goal);
  member("yellow", effects.yellow);
  member("red", effects.red);
  member("injury", effects.injury);
  member("sub", effects.sub);
  member("pen_given", effects.pen_given);
  member("pen_miss", effects.pen_miss);
  member("halftime", effects.halftime);
  member("boost", effects.boost);
}

static void read(const Json& json, Match::ReliveTimeouts& times) {
  const Members member(json);
  // The keys are the speeds. With the defaults, a base of 1000 and factors of 1.5, 0.5 and 0.2, an
  // action stays 1500, 500 or 200 milliseconds.
  member("1", times.x1);
  member("2", times.x2);
  member("3", times.x3);
  member("base", times.baseValue);
}

static void read(const Json& json, Match::MatchSettings& settings) {
  const Members member(json);
  member("live_url", settings.nodeURL);
  member("timeout", settings.timeout);
  member("timeout_empty", settings.timeout_empty);
  member("priority_level", settings.priorityLevel);
  member.filled("effects", settings.effects);
  member.filled("relive_timeouts", settings.reliveTimes);
  member("live_clips_on", settings.liveClipsOn);
}

// A match that can't be read to its end keeps the members before the error, so those that it needs to be played come
// first.
static void fill(const Json& json, Match& match) {
  const Members member(json);
  member("started_by", match.startedBy);
  // An error in here leaves the settings incomplete or unset and skips the clubs too.
  member("settings", match.settings);
  member("clubs", match.clubs);
  member.ifReadable("report", match.report);
  member("prematch", "match_type", match.matchType);
  member("match_data", "postmatch", match.postMatch);
}

Match Match::MatchFromToken(const Json& json) {
  Match match;
  readAsFarAsPossible("Construct Matches error", [&] { fill(json, match); });
  return match;
}

bool Match::IsComplete() const {
  const bool hasPlayers = !clubs.home.players.empty() && !clubs.away.players.empty();
  // Settings are needed in any case. Players are needed on both sides, unless the match was
  // forfeited: then the report alone will do.
  return settings && (hasPlayers || report.forfeit);
}

}  // namespace Zarvo
