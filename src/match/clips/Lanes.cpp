#include "match/clips/Lanes.h"

#include <algorithm>

#include "match/clips/Verbs.h"

namespace {

std::vector<Lane> lanesOf(const Story& story) {
  const QHash<QString, Track> tracks = tracksOf(story);
  const std::vector<Story::Deed> touches = touchesOf(story);
  std::vector<Lane> lanes;
  if (story.isBallRolling && !touches.empty()) {
    const Story::Deed& first = touches.front();
    const QVector2D from(story.ballFrom.x(), story.ballFrom.z());
    lanes.push_back({first.who.startsWith("att"), 0, first.at, from, tracks[first.who][moment(first.at)]});
  }
  for (std::size_t i = 0; i < touches.size(); ++i) {
    const Story::Deed& pass = touches[i];
    if (!pass.isOnGround) continue;
    const auto whereAt = [&](const Story::Deed& touch) { return tracks[touch.who][moment(touch.at)]; };
    Lane lane{pass.who.startsWith("att"), pass.at, trackLength, whereAt(pass), whereAt(pass)};
    if (i + 1 < touches.size()) lane.to = touches[i + 1].at, lane.end = whereAt(touches[i + 1]);
    for (const Story::BallStop& stop : story.ballStops) {
      if (stop.at > lane.from && stop.at < lane.to) lane.to = stop.at, lane.end = {stop.place.x(), stop.place.z()};
    }
    if (lane.to > lane.from && lane.end != lane.start) lanes.push_back(lane);
  }
  return lanes;
}

/// Whether something that he does ties him to his place.
bool isNeeded(const Story& story, const QString& who) {
  return std::ranges::any_of(story.deeds, [&](const Story::Deed& deed) {
    const bool isAnywhere = verb(deed.verb).isInVain() && !verb(deed.verb).isLasting;
    return deed.who == who && !isAnywhere;
  });
}

/// Whether he is on his feet all the time, and neither glad nor sorry.
bool playsOn(const Story& story, const QString& who) {
  return std::ranges::all_of(story.deeds, [&](const Story::Deed& deed) {
    return deed.who != who || (verb(deed.verb).playsOn && !verb(deed.verb).isLasting);
  });
}

/// Moves a player's start and all his ways so many metres aside.
void shift(Story& story, const QString& who, QVector2D aside) {
  story.startOf(who) += aside;
  for (Story::Way& way : story.ways) {
    if (way.who == who) way.place += aside;
  }
}

/// Moves him a leg's length away from the balls, or as far as there is room. One who fights for the ball stays near.
void stepAside(Story& story, const QString& who, bool isIdle, const std::vector<Lane>& lanes, float camera) {
  static const std::vector<QVector2D> sides{{0, -1},       {1, 0},         {-1, 0},      {0, 1},
                                            {0.7f, -0.7f}, {-0.7f, -0.7f}, {0.7f, 0.7f}, {-0.7f, 0.7f}};
  constexpr float leg = 1.2f, room = 0.85f, worthIt = 0.05f, near = 1.6f;  // metres
  const auto roomOn = [&](const Track& track) {
    float least = leg;
    for (const Lane& lane : lanes) least = std::min(least, lane.passing(track, isIdle ? camera : 0).metres);
    return least;
  };
  const Track own = trackIn(story, who);
  float most = roomOn(own);
  if (most == leg) return;
  QHash<QString, Track> others = tracksOf(story);
  others.remove(who);
  const float free = std::min(room * room, freedomOf(own, others));
  Story alone;  // that's quicker to try
  alone.people = {{who, own.front()}};
  std::ranges::copy_if(story.ways, std::back_inserter(alone.ways), [&](const auto& way) { return way.who == who; });
  QVector2D best;
  for (const float metres : {0.4f, 0.8f, 1.2f, 1.6f, 2.4f, 3.2f, 4.0f, 5.0f}) {
    if (most == leg || (!isIdle && metres > near)) break;
    for (const QVector2D side : sides) {
      if (side.x() * camera > 0) continue;
      Story tried = alone;
      shift(tried, who, side * metres);
      const Track track = trackIn(tried, who);
      if (roomOn(track) < most + worthIt || freedomOf(track, others) < free) continue;
      most = roomOn(track);
      best = side * metres;
    }
  }
  shift(story, who, best);
}

/// He stretches a leg at a ball that rolls past him, and is a little late.
void reachForBall(Story& story, const QString& who, const std::vector<Lane>& lanes) {
  constexpr float reach = 1.6f;                // metres
  constexpr double late = 0.05, breath = 0.6;  // seconds
  const Track track = trackIn(story, who);
  for (const Lane& lane : lanes) {
    const auto [metres, at] = lane.passing(track);
    const auto isBusy = [&](const Story::Deed& deed) { return deed.who == who && std::abs(deed.at - at) < breath; };
    if (metres < reach && std::ranges::none_of(story.deeds, isBusy)) story.deeds.push_back({who, at + late, "pokes"});
  }
}

}  // namespace

QVector2D Lane::ball(double seconds) const { return start + (end - start) * float((seconds - from) / (to - from)); }

Lane::Passing Lane::passing(const Track& track, float camera) const {
  constexpr double blink = 0.02, last = 0.1;  // seconds
  constexpr float depth = 1 / 3.0f;
  Passing nearest{pitchLength, from};
  for (double now = from; now < std::min(to, trackLength - last); now += blink) {
    const std::size_t before = moment(now);
    const QVector2D step = track[before + 1] - track[before];
    const QVector2D here = track[before] + step * float(now * 10 - double(before));
    QVector2D away = here - ball(now);
    if (away.x() * camera > 0) away.setX(away.x() * depth);
    const float metres = away.length();
    if (metres < nearest.metres) nearest = {metres, now};
  }
  return nearest;
}

std::vector<Story::Deed> touchesOf(const Story& story) {
  std::vector<Story::Deed> touches;
  // Where a keeper has to dive the defence has seen to it that the ball's way is free.
  const auto isTouch = [](const Story::Deed& deed) { return verb(deed.verb).touchesBall() && !verb(deed.verb).isDive; };
  std::ranges::copy_if(story.deeds, std::back_inserter(touches), isTouch);
  std::ranges::stable_sort(touches, {}, &Story::Deed::at);
  return touches;
}

void clearLanes(Story& story, bool playsToLeft) {
  const std::vector<Lane> lanes = lanesOf(story);
  const float camera = playsToLeft ? -1 : 1;
  const bool isSeenFromBeside = story.shots.size() == 1;  // else each camera stands elsewhere
  const auto people = story.people;
  for (const auto& [who, start] : people) {
    const bool isAttacker = who.startsWith("att");
    if (!isAttacker && !who.startsWith("def")) continue;
    std::vector<Lane> theirs;
    std::ranges::copy_if(lanes, std::back_inserter(theirs),
                         [=](const Lane& lane) { return lane.isAttack != isAttacker; });
    const bool isIdle = isSeenFromBeside && std::ranges::count(story.deeds, who, &Story::Deed::who) == 0;
    if (!isNeeded(story, who)) stepAside(story, who, isIdle, isIdle ? lanes : theirs, camera);
    if (playsOn(story, who)) reachForBall(story, who, theirs);
  }
}
