/*
 * Turns the JSON of a match into minutes of events, grouped by phase. Control passes down from the
 * report through its phases, minutes and events to texts, clips and parameters. Errors are caught
 * at several of these levels, so a broken clip or minute costs only itself. A live message goes
 * through the same event reader, but adds a single minute to a phase.
 */
#include "records/MatchReport.h"

#include "records/ReadAsFarAsPossible.h"

namespace Zarvo {

// Ties each JSON name to the member that holds its minutes. The reader of the report and
// AddToLiveReport both walk this table, so a phase that is missing here is read by neither.
const std::array<std::pair<const char*, MatchReport::Minutes MatchReport::*>, 5> MatchReport::phases{
    {{"half1", &MatchReport::half1},
     {"half2", &MatchReport::half2},
     {"extra_half1", &MatchReport::extra1},
     {"extra_half2", &MatchReport::extra2},
     {"penalties", &MatchReport::penalties}}};

static void read(const Json& json, MatchReport::MatchText& text) {
  const Members member(json);
  member("text", text.text);
  member("team", text.team);
  member("effect", text.effect);
}

static void read(const Json& json, MatchReport::MatchVideo& video) {
  static constexpr std::array defenders{"d1", "d2", "d3", "d4", "d5"};
  static constexpr std::array attackers{"a1", "a2", "a3", "a4", "a5"};
  const Members member(json);
  member("v", video.id);
  member("min", video.property);
  member("gk", video.goalkeeper);
  // The lists of names must be no longer than def and att, since their size drives the loops: "d1"
  // fills def[0], "a5" fills att[4].
  for (std::size_t i = 0; i < defenders.size(); ++i) member(defenders[i], video.def[i]);
  for (std::size_t i = 0; i < attackers.size(); ++i) member(attackers[i], video.att[i]);
  video.empty = false;
}

/// A clip that is missing or broken keeps its place: the texts are matched with the clips by it.
static void read(const Json& json, std::vector<MatchReport::MatchVideo>& videos) {
  if (!json.is_array()) JsonUtilityFunctions::fail(json, "a list");
  for (const Json& element : json) {
    videos.emplace_back();
    if (element.is_null()) continue;
    const bool isWhole = readAsFarAsPossible("Video Parse error:", [&] { read(element, videos.back()); });
    // The id is read first, so a clip that fails at "gk" would otherwise keep an id without its
    // players.
    if (!isWhole) videos.back() = {};
  }
}

static void read(const Json& json, MatchReport::MinuteContent& content) {
  const Members member(json);
  member("highlight", content.highlight);
  member("texts", content.texts);
  member("ref_text", content.refText);
  member("boost", content.boost);
  member("video", content.clips);
}

static void read(const Json& json, MatchReport::PlayerChange& change) {
  const Members member(json);
  member("player", change.player);
  member("position", change.position);
}

static void read(const Json& json, MatchReport::Sub& sub) {
  const Members member(json);
  member("player_in", sub.player_in);
  member("player_out", sub.player_out);
  member("injury", sub.injury);
}

/// A goal counts even when its scorer is unknown.
static void read(const Json& json, MatchReport::Shot& shot) {
  const Members member(json);
  member.ifReadable("assist", shot.assist);
  member.ifReadable("player", shot.player);
  member.ifReadable("team", shot.team);
  member.ifReadable("target", shot.target);
  member.ifReadable("goal", shot.goal);
  member.ifReadable("set_piece", shot.setPiece);
  member.ifReadable("penalty", shot.penalty);
}

static void read(const Json& json, MatchReport::Boost& boost) {
  const Members member(json);
  member("team", boost.team);
  member("min", boost.mins);
  QString line;
  member("type", line);
  // Compared exactly: "att" gives ACARD, while "ATT" or an unknown word leaves NONE.
  if (line == "def") boost.type = MatchBooster::DCARD;
  if (line == "mid") boost.type = MatchBooster::MCARD;
  if (line == "att") boost.type = MatchBooster::ACARD;
}

static void read(const Json& json, MatchReport::Parameters& parameters) {
  using Change = MatchReport::TacticalChange;
  // Where a tactic stands in the JSON, what its value is called there and which field takes it.
  struct Tactic {
    const char *change, *value;
    int Change::*field;
  };
  static constexpr Tactic tactics[] = {{"mentality_change", "mentality", &Change::mentality},
                                       {"attacking_change", "attacking", &Change::style},
                                       {"focus_change", "side", &Change::focus}};
  for (const Tactic& tactic : tactics) {
    if (!JsonUtilityFunctions::CheckIfJTokenExists(json, tactic.change, "team")) continue;
    const Members member(json[tactic.change]);
    // Starts afresh for each tactic, and the last one found wins: with both a mentality and a
    // focus change, only the focus is kept and mentality stays 0.
    Change change;
    member.ifReadable("team", change.team);
    member.ifReadable(tactic.value, change.*tactic.field);
    parameters.tacticalChange = change;
  }
  const Members member(json);
  member.ifReadable("player_change", parameters.player_change);
  member.ifReadable("sub", parameters.sub);
  member.ifReadable("shot", parameters.shot);
  member.ifReadable("boost", parameters.boost);
  member.ifReadable("yellow", parameters.yellow);
  member.ifReadable("yellow_red", parameters.yellow_red);
  member.ifReadable("red", parameters.red);
}

/// Goals and cards of an event count even if its texts can't be read.
static void read(const Json& json, MatchReport::MinuteEvent& event) {
  const Members member(json);
  member.ifReadable("club", event.club);
  member.ifReadable("parameters", event.parameters);
  // Content comes last, so an event whose texts fail still has its name, score, length and
  // priority.
  readAsFarAsPossible("Match event error:", [&] {
    member("name", event.name);
    member("score", event.score);
    member("min_length_ms", event.ms);
    member("priority", event.priority);
    member("content", event.minuteContent);
  });
}

/// Skips entries that are no events, so that the rest of the match can still be shown.
static void read(const Json& json, std::vector<MatchReport::MinuteEvent>& events) {
  if (!json.is_array()) JsonUtilityFunctions::fail(json, "a list");
  for (const Json& element : json) {
    if (element.is_object()) read(element, events.emplace_back());
  }
}

static void read(const Json& json, MatchReport::Minutes& minutes) {
  if (!json.is_object()) JsonUtilityFunctions::fail(json, "the minutes");
  for (const auto& [number, events] : json.items()) {
    readAsFarAsPossible("Match minute error:", [&, &number = number, &events = events] {
      // A key such as "46" is text and is converted first. One like "first" fails here, before
      // minutes[minute] can add an entry for it.
      int minute = 0;
      ::read(Json(number), minute);
      read(events, minutes[minute]);
    });
  }
}

void read(const Json& json, MatchReport& report) {
  const Members member(json);
  for (const auto& [key, minutes] : MatchReport::phases) member.ifReadable(key, report.*minutes);
  // A forfeit exists only if "nomatch" can be read; the scores stay 0 where they are missing.
  if (qint64 winner = 0; member.ifReadable("nomatch", winner)) {
    report.forfeit = {winner};
    member.ifReadable("home_score", report.forfeit->home_score);
    member.ifReadable("away_score", report.forfeit->away_score);
  }
}

const std::vector<MatchReport::MinuteEvent>* MatchReport::AddToLiveReport(const Json& message) {
  const Members member(message);
  QString half;
  member.ifReadable("half", half);
  for (const auto& [key, minutes] : phases) {
    if (half != key) continue;
    int minute = 0;
    // Refuses a minute that can't be read or is already held, so a repeated message changes
    // nothing.
    if (!member.ifReadable("min", minute) || (this->*minutes).count(minute)) return nullptr;
    std::vector<MinuteEvent> events;
    member.ifReadable("data", events);
    // Adds the minute even if it has no events, which makes it known from then on. The pointer
    // leads into the map, whose entries stay where they are when others are added.
    return &(this->*minutes).emplace(minute, std::move(events)).first->second;
  }
  return nullptr;
}

}  // namespace Zarvo
