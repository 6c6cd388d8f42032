/*
 * Turns the events of a match report into the actions that are shown, and tells how long each of
 * them lasts. actionsOf goes through the lines of an event; for each one addEffect looks up the
 * effect and its players by name, and addClubs then settles which team it is about. introActions
 * makes actions of the same kind for the line-up before the match, without an event. MatchPace
 * derives durations from the server's settings, the replay speed and the kind of match.
 */
#include "match/MatchAction.h"

#include <algorithm>

#include "core/util/OGUtil.h"

using Zarvo::Match;
using Zarvo::MatchPlayer;
using Zarvo::MatchReport;

namespace {

using Parameters = MatchReport::Parameters;
using PlayerOf = qint64 (*)(const Parameters&);

qint64 shooter(const Parameters& of) { return of.shot ? of.shot->player : 0; }
qint64 booked(const Parameters& of) { return of.yellow; }
qint64 bookedTwice(const Parameters& of) { return of.yellow_red; }
qint64 sentOff(const Parameters& of) { return of.red; }
qint64 leaving(const Parameters& of) { return of.sub ? of.sub->player_out : 0; }
qint64 coming(const Parameters& of) { return of.sub ? of.sub->player_in : 0; }

// The functions pick a player id out of an event's parameters, with 0 for nobody. An effect
// without main names no player, and addEffect gives no warning for it.
struct Effect {
  const char* name;
  MatchEffect effect;
  PlayerOf main = nullptr, otherwise = nullptr;  // shown: the second one where the event has no first
  PlayerOf partner = nullptr;
};
constexpr Effect effects[] = {{"goal", MatchEffect::GOAL, shooter},
                              {"save", MatchEffect::SHOTON},
                              {"miss", MatchEffect::SHOTOFF},
                              {"yellow", MatchEffect::YELLOW, booked, bookedTwice},
                              {"red", MatchEffect::RED, sentOff, bookedTwice},
                              {"injury", MatchEffect::INJURY, leaving},
                              {"sub", MatchEffect::SUBSTITUTION, leaving, nullptr, coming},
                              {"pen_given", MatchEffect::PENALTYGIVEN},
                              {"pen_miss", MatchEffect::PENALTYMISS, shooter},
                              {"boost", MatchEffect::BOOSTER},
                              {"whistle", MatchEffect::REFBLOW},
                              {"halftime", MatchEffect::HALFTIME}};

const MatchPlayer* findPlayer(Match& match, const MatchReport::MinuteEvent& event, PlayerOf playerOf) {
  if (!playerOf) return nullptr;
  for (const Parameters& parameters : event.parameters) {
    // The first positive id decides, even if no player is found for it; later parameters are not
    // tried then.
    if (const qint64 id = playerOf(parameters); id > 0) return match.clubs.FindPlayer(id);
  }
  return nullptr;
}

void addEffect(MatchAction& action, const QString& name, const MatchReport::MinuteEvent& event, int minute,
               Match& match) {
  const auto effect = std::find_if(std::begin(effects), std::end(effects),
                                   [&](const Effect& known) { return name == QLatin1String(known.name); });
  if (effect == std::end(effects)) return;
  // The referee also whistles for the break; only the end of the match is an event of its own.
  if (effect->effect == MatchEffect::REFBLOW && minute <= 50) return;

  action.effect = effect->effect;
  action.p1 = findPlayer(match, event, effect->main);
  if (!action.p1) action.p1 = findPlayer(match, event, effect->otherwise);
  action.p2 = findPlayer(match, event, effect->partner);
  // The effect stays in the action all the same, with p1 null.
  if (effect->main && !action.p1) OGUtil::LogWarning("MATCH EFFECTS EXCEPTION: nobody for", name);

  if (action.effect != MatchEffect::BOOSTER) return;
  for (const Parameters& parameters : event.parameters) {
    if (!parameters.boost) continue;
    action.team = parameters.boost->team;
    action.min = parameters.boost->mins;
    return;
  }
}

// The letter d means the opponent of the event's club, a the club itself. With home 10, away 20
// and an event of 10, d gives 20 and a gives 10. A club other than the home one counts as away, 0
// included. Without a letter and without a club, team keeps its value.
void addClubs(MatchAction& action, const QString& about, qint64 eventClub, const Zarvo::MatchClubs& clubs) {
  const qint64 home = clubs.home.id, away = clubs.away.id;
  const bool isHome = eventClub == home;
  if (about == "d")
    action.team = isHome ? away : home;
  else if (about == "a" || eventClub > 0)
    action.team = isHome ? home : away;
  action.actionClub = eventClub;
}

/// Who will be in goal at the kick-off, else the first goalkeeper of the squad; 0 if there is none.
qint64 firstKeeperOf(const Zarvo::MatchClub& club) {
  const std::vector<MatchPlayer>& players = club.players;
  // The keeper on the field goes before the others in the squad, who are looked at when nobody
  // stands in goal.
  auto keeper = std::ranges::find(players, MatchPlayer::GK, &MatchPlayer::fieldPositionEnum);
  if (keeper == players.end()) keeper = std::ranges::find(players, true, &MatchPlayer::isGoalkeeper);
  return keeper == players.end() ? 0 : keeper->id;
}

}  // namespace

std::optional<BallZone> BallZone::toldBy(const QString& highlight) {
  const bool isHome = highlight.startsWith('h');
  const int depth = highlight.mid(1).toInt();
  // h3 is zone 3 of the home side, and a99 gives depth 0. Text without a number turns into 0 and
  // is refused, as is h7.
  if ((!isHome && !highlight.startsWith('a')) || (depth != 99 && (depth < 1 || depth > 5))) return {};
  return BallZone{isHome, depth == 99 ? 0 : depth};
}

BallZone BallZone::at(float metres) {
  constexpr float zone = 21;
  // Five zones of 21 metres make 105: 30 metres lie in zone 2. The clamp is needed at the far end,
  // where 105 would give 6, and for places behind the near line.
  return {true, std::clamp(1 + int(metres / zone), 1, 5)};
}

MatchActions actionsOf(const MatchReport::MinuteEvent& event, int minute, Match& match) {
  // Events with priority 0 matter most: their lines are shown twice.
  const int times = (event.priority <= match.settings->priorityLevel) + (event.priority == 0);

  MatchActions actions;
  for (const MatchReport::MinuteContent& content : event.minuteContent) {
    MatchAction blank;
    blank.fieldhl = content.highlight;
    blank.boost = content.boost;
    // Content without lines gives one action whatever its priority, so its highlight is not lost.
    if (content.texts.empty()) actions.push_back(blank);

    for (std::size_t i = 0; i < content.texts.size(); ++i) {
      const MatchReport::MatchText& line = content.texts[i];
      MatchAction action = blank;
      action.text = line.text;
      action.refText = content.refText;
      if (i < content.clips.size()) action.vid = content.clips[i];
      addEffect(action, line.effect, event, minute, match);
      // Runs after addEffect, so a club found here replaces the team of a boost; otherwise the
      // boost's own team stands.
      if (!action.refText) addClubs(action, line.team, event.club, match.clubs);
      // With a priorityLevel of 2, priority 0 is added twice, 1 once and 3 not at all.
      actions.insert(actions.end(), std::size_t(times), action);
    }
  }
  return actions;
}

std::vector<MatchActions> introActions(const Zarvo::MatchClub& home, const Zarvo::MatchClub& away) {
  const auto keepersLast = [](std::vector<MatchPlayer> players) {
    // Works on a copy, so the club's own order is untouched. Stable, so the outfield players keep
    // their order and the goalkeepers follow them.
    std::stable_partition(players.begin(), players.end(),
                          [](const MatchPlayer& player) { return !player.isGoalkeeper; });
    return players;
  };
  const std::vector<MatchPlayer> hosts = keepersLast(home.players), guests = keepersLast(away.players);

  MatchReport::MatchVideo clip;
  clip.empty = false;
  for (std::size_t i = 0; i < clip.att.size(); ++i) {
    if (i < hosts.size()) clip.att[i] = hosts[i].id;
    if (i < guests.size()) clip.def[i] = guests[i].id;
  }
  clip.goalkeeper = firstKeeperOf(home);
  // A squad without a goalkeeper lends its first player; an empty one leaves 0.
  if (!clip.goalkeeper && !hosts.empty()) clip.goalkeeper = hosts.front().id;

  MatchActions intro;
  for (const char* name : {"intro1", "intro2", "intro3", "intro5"}) {
    clip.id = name;
    intro.emplace_back().vid = clip;
  }
  // Each action holds its own copy of the clip, so this changes intro5 alone.
  intro.back().vid.goalkeeper = firstKeeperOf(away);  // the guests stand in line with their own
  return {intro};
}

float MatchPace::replayFactor() const {
  const Match::ReliveTimeouts& times = settings.reliveTimes;
  return speed == 3 ? times.x3 : speed == 2 ? times.x2 : times.x1;
}

// Whole seconds here as well.
double MatchPace::secondsInSequence(const MatchAction& action) const {
  const bool hasText = !action.text.isEmpty();
  // Comes first, so the tutorial keeps its fixed times whatever the server sets, even for a boost.
  if (runningType == MatchRunningType::TUTORIALMATCH) return hasText ? 1 : 0.4;
  if (action.boost) return settings.effects.boost / 1000;
  if (runningType == MatchRunningType::LIVEMATCH && !hasText) return settings.timeout_empty / 1000;
  return settings.timeout / 1000;
}

double MatchPace::secondsOf(MatchEffect effect, bool hasText) const {
  struct Timing {
    MatchEffect effect;
    // A pointer to a member, so that the fixed table can name a setting whose value is known only
    // at run time.
    int Match::EffectsTimeings::*milliseconds;
    int clip;  // seconds; 0 when it has none
  };
  using Timings = Match::EffectsTimeings;
  static constexpr Timing timings[] = {{MatchEffect::GOAL, &Timings::goal, 5},
                                       {MatchEffect::SUBSTITUTION, &Timings::sub, 4},
                                       {MatchEffect::PENALTYGIVEN, &Timings::pen_given, 4},
                                       {MatchEffect::PENALTYMISS, &Timings::pen_miss, 4},
                                       {MatchEffect::INJURY, &Timings::injury, 4},
                                       {MatchEffect::YELLOW, &Timings::yellow, 4},
                                       {MatchEffect::RED, &Timings::red, 4},
                                       {MatchEffect::REFBLOW, &Timings::whistle, 0},
                                       {MatchEffect::HALFTIME, &Timings::halftime, 0}};
  for (const Timing& timing : timings) {
    if (timing.effect != effect) continue;
    // The clip's length goes before the server's timing and is not scaled in a replay. Whistle and
    // half-time have no clip and go on below.
    if (showsClips && timing.clip > 0) return timing.clip;
    // Whole seconds: the server's timings count on it.
    const int seconds = settings.effects.*timing.milliseconds / 1000;
    // The factor applies to the seconds already cut: 3700 ms become 3, and a factor of 0.5 makes
    // 1.5 of them, not 1.85.
    return runningType == MatchRunningType::RELIVE ? double(seconds) * double(replayFactor()) : seconds;
  }
  if (runningType == MatchRunningType::RELIVE) return secondsOfReplayedLine();
  const bool isShort = runningType == MatchRunningType::TUTORIALMATCH && !hasText;
  // Reached by effects outside the table, such as a save or a miss. Fractions are kept here: 2500
  // ms are 2.5 seconds.
  return (isShort ? settings.timeout_empty : settings.timeout) / 1000.0;
}
