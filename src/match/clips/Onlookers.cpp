#include "match/clips/Onlookers.h"

#include <algorithm>

#include "match/clips/Attempt.h"
#include "match/clips/Track.h"
#include "match/clips/Verbs.h"

namespace {

constexpr float strolls = 1.5f, shuffles = 0.8f;  // metres a second: who is no faster looks on, or seems to

/// A defender who has nothing to do in that time.
struct Pause {
  QString who;
  double from, to;
  QVector2D here;
};

/// His first pause in that time: he stands, or strolls. Nothing when he has something to do soon.
std::optional<Pause> pauseOf(const Story& story, const QString& who, double from, double to) {
  constexpr double shortest = 0.3, swing = 0.5, runUp = 1.1, step = 0.1;  // seconds
  for (const Story::Deed& deed : story.deeds) {
    if (deed.who != who) continue;
    const double rests = verb(deed.verb).isLasting ? 3 * swing : swing;
    if (deed.at < from)
      from = std::max(from, deed.at + rests);
    else
      to = std::min(to, deed.at - (verb(deed.verb).isWithArms ? swing : runUp));
  }
  const Track track = trackIn(story, who);
  const auto runs = [&](double at) {
    return (track[moment(at + step)] - track[moment(at)]).length() > strolls * float(step);
  };
  while (from < to && runs(from)) from += step;
  double until = from;
  while (until < to && !runs(until)) until += step;
  until = std::min(until, to);
  if (until - from < shortest) return {};
  return Pause{who, from, until, track[moment(from)]};
}

/// Whether he keeps out of the way of the others and of the ball, and is where he has something to do.
bool fitsIn(const Story& story, const Story& tried, const QString& who, const std::vector<Attempt>& attempts) {
  constexpr float room = 1, ballRoom = 0.9f, step = 0.15f;  // metres
  QHash<QString, Track> others = tracksOf(story);
  const Track told = others.take(who), own = trackIn(tried, who);
  if (!isRunnable(own, told)) return false;
  const auto isElsewhere = [&](const Story::Deed& deed) {
    const float away = (own[moment(deed.at)] - told[moment(deed.at)]).length();
    return deed.who == who && !verb(deed.verb).isWithArms && away > step;
  };
  if (std::ranges::any_of(story.deeds, isElsewhere)) return false;
  const auto passes = [&](const Attempt& attempt) { return attempt.passes(own, ballRoom); };
  return std::ranges::all_of(attempts, passes) &&
         freedomOf(own, others) >= std::min(room * room, freedomOf(told, others));
}

/// Sends him there in his pause, and then on to where he was to go. False when that is impossible, or hardly farther
/// than he goes anyway.
bool go(Story& story, const Pause& pause, QVector2D place, bool isFacingBall, const std::vector<Attempt>& attempts) {
  constexpr double soon = 0.6;  // seconds
  constexpr float run = 1.5f;   // metres that he still has when he sets off then
  const Track told = trackIn(story, pause.who);
  const float least = shuffles * float(pause.to - pause.from);
  if ((place - pause.here).length() < std::max(least, (told[moment(pause.to)] - pause.here).length())) return false;
  const auto spoilsRun = [&](const Story::Way& way) {
    const bool isNext = way.who == pause.who && way.from >= pause.to && way.from < pause.to + soon;
    return isNext && (way.place - place).length() < std::min(run, (way.place - told[moment(pause.to)]).length());
  };
  if (std::ranges::any_of(story.ways, spoilsRun)) return false;
  const auto goesOn = [&](const Story::Way& way) {
    return way.who == pause.who && way.from < pause.to && way.to > pause.to;
  };
  const auto rest = std::ranges::find_if(story.ways, goesOn);
  Story tried = story;
  endWays(tried, pause.who, pause.from, told, pause.to);
  addWay(tried.ways, {pause.who, pause.from, pause.to, place, isFacingBall});
  if (rest != story.ways.end()) addWay(tried.ways, {pause.who, pause.to, rest->to, rest->place, rest->isFacingBall});
  if (!fitsIn(story, tried, pause.who, attempts)) return false;
  story = tried;
  return true;
}

QVector2D shortened(QVector2D way, float most) { return way.length() > most ? way.normalized() * most : way; }

/// When and where the ball passes a player, and how far from him.
struct Passing {
  double at;
  QVector2D place;
  float metres;
};

Passing passingOf(const Attempt& attempt, QVector2D here) {
  const QVector2D way = attempt.to - attempt.from;
  const float share = std::clamp(QVector2D::dotProduct(here - attempt.from, way) / way.lengthSquared(), 0.0f, 1.0f);
  const QVector2D place = attempt.from + way * share;
  return {attempt.at + (attempt.decided - attempt.at) * double(share), place, (here - place).length()};
}

/// He keeps facing the ball, and gets between it and the goal, or to a loose one, as far as there is time.
void closeUp(Story& story, const Pause& pause, const Attempt& attempt, const std::vector<Attempt>& attempts) {
  constexpr float pace = 2.4f, off = 1.3f;  // metres a second, and metres from the ball's way
  constexpr QVector2D back(0, -0.7f);
  const Passing passing = passingOf(attempt, pause.here);
  const QVector2D away = passing.place - pause.here;
  const float most = pace * float(pause.to - pause.from);
  const QVector2D step = shortened(away.normalized() * std::max(0.0f, away.length() - off) + back, most);
  const QVector2D side = shortened({away.x() < 0 ? -1.0f : 1.0f, -1}, most);
  for (const QVector2D way : {step, step / 2, QVector2D(0, -most / 2), -side, side}) {
    if (go(story, pause, pause.here + way, true, attempts)) return;
  }
}

/// He throws a leg at the ball when it has just passed him. False when it's too far away for that.
bool throwLegAt(Story& story, const Pause& pause, const Attempt& attempt, const std::vector<Attempt>& attempts) {
  constexpr double late = 0.14, swing = 0.5;               // seconds
  constexpr float reach = 3, beside = 1.1f, quickest = 6;  // metres, and metres a second
  const Passing passing = passingOf(attempt, pause.here);
  const double there = passing.at + late;
  const bool isPassed = passing.at > attempt.at && passing.at < attempt.decided;
  if (!isPassed || passing.metres > reach || there > pause.to || there < pause.from) return false;
  const QVector2D away = passing.place - pause.here;
  const float steps = std::min(passing.metres - beside, quickest * float(there - pause.from));
  const QVector2D place = pause.here + away.normalized() * std::max(0.0f, steps);
  if (steps > shuffles * float(there - pause.from) &&
      !go(story, {pause.who, pause.from, there, pause.here}, place, false, attempts))
    return false;
  story.deeds.push_back({pause.who, there, "pokes"});
  if (const auto rest = pauseOf(story, pause.who, there + swing, pause.to + swing)) {
    go(story, *rest, rest->here + QVector2D(0, -1), false, attempts);
  }
  return true;
}

/// He turns with the ball, and runs to his side of the goal: before it the keeper needs the room.
void runBack(Story& story, const Pause& pause, const std::vector<Attempt>& attempts) {
  constexpr float pace = 3.5f;  // metres a second
  constexpr QVector2D side(7, 6);
  const QVector2D way = side * QVector2D(pause.here.x() < 0 ? -1 : 1, 1) - pause.here;
  const QVector2D back = shortened(way, pace * float(pause.to - pause.from)), aside(back.y() / 2, -back.x() / 2);
  for (const QVector2D step : {back, back / 2, back / 2 + aside, back / 2 - aside}) {
    if (go(story, pause, pause.here + step, false, attempts)) return;
  }
}

/// The defenders near the ball's way, the nearest first.
std::vector<QString> defendersNear(const Story& story, const Attempt& attempt) {
  constexpr float near = 10;  // metres
  std::vector<std::pair<float, QString>> found;
  for (const auto& [who, start] : story.people) {
    if (!who.startsWith("def")) continue;
    const float metres = passingOf(attempt, trackIn(story, who)[moment(attempt.at)]).metres;
    if (metres < near) found.emplace_back(metres, who);
  }
  std::ranges::sort(found);
  std::vector<QString> defenders;
  for (const auto& [metres, who] : found) defenders.push_back(who);
  return defenders;
}

}  // namespace

void rouseOnlookers(Story& story) {
  constexpr double before = 1, notices = 0.08, after = 0.6;  // seconds
  const std::vector<Attempt> attempts = attemptsIn(story);
  double since = 0;
  for (const Attempt& attempt : attempts) {
    bool hasLunged = false;
    double reacts = attempt.at + notices;
    for (const QString& who : defendersNear(story, attempt)) {
      const double from = std::max(since, attempt.at - before);
      if (const auto pause = pauseOf(story, who, from, attempt.at)) closeUp(story, *pause, attempt, attempts);
      const auto pause = pauseOf(story, who, reacts, attempt.decided + after);
      if (!pause) continue;
      if (!hasLunged && throwLegAt(story, *pause, attempt, attempts))
        hasLunged = true;
      else
        runBack(story, *pause, attempts);
      reacts += notices;
    }
    since = attempt.decided;
  }
}
