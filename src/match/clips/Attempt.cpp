#include "match/clips/Attempt.h"

#include <algorithm>

#include "match/clips/Verbs.h"

namespace {

bool isAttacker(const Story::Deed& deed) { return deed.who.startsWith("att"); }

/// Whether it may go at the goal.
bool isTry(const Story::Deed& deed) {
  const Verb& does = verb(deed.verb);
  return isAttacker(deed) && (does.isKick() || does.isHeader());
}

bool isStop(const Story::Deed& deed) {
  const Verb& does = verb(deed.verb);
  const bool isCleared = (does.isKick() && !does.isPass) || does.isHeader();
  return !isAttacker(deed) && (does.isSave() || isCleared);
}

/// What an attacker did last before that.
const Story::Deed* deedBefore(const Story& story, double at) {
  const Story::Deed* last = nullptr;
  for (const Story::Deed& deed : story.deeds) {
    if (isAttacker(deed) && deed.at < at && (!last || deed.at > last->at)) last = &deed;
  }
  return last;
}

/// Somebody stops it, or it comes to the line.
void decide(Attempt& attempt, const Story& story, const QHash<QString, Track>& tracks) {
  constexpr float line = 1, knee = 0.5f;  // metres
  const bool rolls = attempt.isLow;
  const auto isNext = [&](double at) { return at > attempt.at && at < attempt.decided; };
  for (const Story::BallStop& stop : story.ballStops) {
    if (!isNext(stop.at) || stop.place.z() > line) continue;
    attempt.decided = stop.at;
    attempt.to = {stop.place.x(), stop.place.z()};
    attempt.isGoal = stop.isInGoal;
    attempt.isLow = rolls || stop.place.y() < knee;
  }
  for (const Story::Deed& save : story.deeds) {
    if (!isStop(save) || !isNext(save.at)) continue;
    attempt.decided = save.at;
    attempt.to = tracks[save.who][moment(save.at)];
    attempt.isGoal = false;
    attempt.isLow = rolls || verb(save.verb).isLow;
  }
}

}  // namespace

QVector2D Attempt::ball(double seconds) const {
  if (seconds < at) return from + (passer - from) * float((at - seconds) / (at - passed));
  return from + (to - from) * float((seconds - at) / (decided - at));
}

bool Attempt::passes(const Track& who, float metres) const {
  constexpr double blink = 0.02;  // seconds
  for (double now = passed; now < decided; now += blink) {
    if ((who[moment(now)] - ball(now)).length() < metres) return false;
  }
  return true;
}

std::vector<Attempt> attemptsIn(const Story& story) {
  constexpr float wing = 12;  // metres: from there one crosses
  const QHash<QString, Track> tracks = tracksOf(story);
  std::vector<Story::Deed> kicks;
  std::ranges::copy_if(story.deeds, std::back_inserter(kicks), isTry);
  std::ranges::stable_sort(kicks, {}, &Story::Deed::at);
  std::vector<Attempt> attempts;
  for (const Story::Deed& kick : kicks) {
    const QVector2D from = tracks[kick.who][moment(kick.at)];
    if (std::abs(from.x()) > wing) continue;
    Attempt attempt{kick.at, kick.at, trackLength, from, from, {}, false, kick.isOnGround, kick.verb};
    const Story::Deed* pass = deedBefore(story, kick.at);
    if (pass && isTry(*pass) && pass->who != kick.who) {
      attempt.passed = pass->at;
      attempt.passer = tracks[pass->who][moment(pass->at)];
    }
    decide(attempt, story, tracks);
    const bool isPass = verb(kick.verb).isPass && !attempt.isGoal;
    if (attempt.decided >= trackLength || isPass) continue;
    if (!attempts.empty() && attempts.back().decided > attempt.at) attempts.pop_back();  // it was for him
    attempts.push_back(attempt);
  }
  return attempts;
}

std::optional<Attempt> lastAttempt(const Story& story) {
  const std::vector<Attempt> attempts = attemptsIn(story);
  return attempts.empty() ? std::nullopt : std::optional(attempts.back());
}
