#include "match/clips/RunUp.h"

#include <algorithm>
#include <ranges>

#include "match/clips/Chase.h"
#include "match/clips/Track.h"

namespace {

constexpr float pace = 6;        // metres a second
constexpr double latest = 1.1;   // seconds until the shot: what takes longer tells more than that
constexpr double planted = 0.1;  // seconds that he stands on the other foot before it

/// Runs at his shoulder, in vain.
void runAlong(Story& story, const QString& who, QVector2D from, QVector2D to, double shot, const Escort& escort) {
  constexpr float onward = 3;  // metres
  const QVector2D beside(story.isFilmedFromOtherSide ? 1 : -1, escort.behind);
  std::erase_if(story.ways, [&](const Story::Way& way) { return way.who == who; });
  story.startOf(who) = from + beside;
  story.ways.push_back({who, 0, shot, to + beside, false});
  story.ways.push_back({who, shot + 0.6, shot + 2, to + beside - QVector2D(0, onward), false});
  story.deeds.push_back(
      {.who = who, .at = shot + escort.late, .verb = escort.verb, .isMirrored = story.isFilmedFromOtherSide});
}

}  // namespace

void shootFromRun(Story& story, bool comesAlone, std::size_t turn) {
  const Story::Deed shot = *std::ranges::min_element(story.deeds, {}, &Story::Deed::at);
  const auto run = std::ranges::find(story.ways, shot.who, &Story::Way::who);
  const bool isRun = run != story.ways.end() && run->from == 0 && run->to < shot.at && shot.at < latest;
  if (!isRun || story.ballStart == Story::BallStart::InTheAir) return;

  QVector2D& start = story.startOf(shot.who);
  const QVector2D there = run->place;
  run->to = shot.at - planted;
  start = there + (start - there).normalized() * pace * float(run->to);
  story.ballStart = Story::BallStart::WithPlayer;
  story.ballOwner = shot.who;
  const auto isIdle = [&](const auto& person) {
    return person.first.startsWith("def") && std::ranges::count(story.deeds, person.first, &Story::Deed::who) == 0;
  };
  std::vector<QString> idle;
  for (const auto& person : story.people | std::views::filter(isIdle)) idle.push_back(person.first);
  if (comesAlone || idle.empty()) return;
  runAlong(story, idle[turn % idle.size()], start, there, shot.at, escort(turn));
}

void crossFromRun(Story& story) {
  constexpr float sprint = 6.8f, onward = 3;                   // metres a second, and metres
  constexpr double seen = 0.8, swing = 0.15, slowsDown = 1.1;  // seconds
  const Story::Deed& cross = *std::ranges::min_element(story.deeds, {}, &Story::Deed::at);
  const QString who = cross.who;
  story.postpone(std::max(0.0, seen - cross.at));
  const double kicked = cross.at;
  const auto run = std::ranges::find(story.ways, who, &Story::Way::who);
  QVector2D& start = story.startOf(who);
  const QVector2D there = run->place, ahead = (there - start).normalized();
  start = there - ahead * sprint * float(run->to);
  story.ballStart = Story::BallStart::WithPlayer;
  story.ballOwner = who;
  const auto isLater = [&](const Story::Way& way) { return way.who == who && way.from > 0; };
  if (std::ranges::any_of(story.ways, isLater)) return;
  story.ways.push_back({who, kicked + swing, kicked + swing + slowsDown, there + ahead * onward, false});
}
