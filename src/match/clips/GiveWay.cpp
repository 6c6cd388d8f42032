#include "match/clips/GiveWay.h"

#include <algorithm>

#include "match/clips/Track.h"

namespace {

constexpr float room = 0.9f;  // metres from one's middle to the other's

/// When two are nearest to each other.
struct Meeting {
  double at;
  QVector2D away;  // from the other one
};

Meeting meetingOf(const Track& own, const Track& other, double from) {
  std::size_t nearest = moment(from);
  for (std::size_t i = nearest; i < own.size(); ++i) {
    if ((own[i] - other[i]).lengthSquared() < (own[nearest] - other[nearest]).lengthSquared()) nearest = i;
  }
  return {double(nearest) / 10, own[nearest] - other[nearest]};
}

/// Bends a player's way so that he is that far aside at that moment, and comes back to it later. If he stands still
/// then, he stands there.
void bendWay(Story& story, const QString& who, double at, QVector2D aside) {
  constexpr double soon = 0.5;  // seconds
  Story::Way* last = nullptr;
  for (Story::Way& way : story.ways) {
    if (way.who == who && way.from < at && (!last || way.from >= last->from)) last = &way;
  }
  if (!last || (last->from <= story.start && at < story.start + soon)) return void(story.startOf(who) += aside);
  at = std::max(at, last->from + soon);
  if (at > last->to - soon) return void(last->place += aside);
  const Story::Way rest{who, at, last->to, last->place, last->isFacingBall};
  last->place = trackIn(story, who)[moment(at)] + aside;
  last->to = at;
  addWay(story.ways, rest);
}

/// Whether he runs no faster than a human being, and still does everything where he was to do it.
bool keepsTasks(const Track& track, const Track& told, const QString& who, const Story& story) {
  constexpr float step = 0.15f;  // metres
  return isRunnable(track, told) && std::ranges::all_of(story.deeds, [&](const Story::Deed& deed) {
           return deed.who != who || (track[moment(deed.at)] - told[moment(deed.at)]).length() < step;
         });
}

/// Passes the other one on the nearer side if there is room, or else where there is most. False when that doesn't help.
bool getsPast(Story& story, const QString& who, const QString& other, const Meeting& meeting) {
  static const std::vector<QVector2D> turns{{1, 0}, {0.7f, 0.7f}, {0.7f, -0.7f}, {0, 1}, {0, -1}, {-1, 0}};
  constexpr float spare = 0.1f;  // metres
  QHash<QString, Track> others = tracksOf(story);
  const Track told = others.take(who), his = others.take(other);
  const float free = std::min(room * room, freedomOf(told, others)), near = meeting.away.length();
  const QVector2D ahead = meeting.away.isNull() ? QVector2D(1, 0) : meeting.away.normalized();
  const QVector2D right(-ahead.y(), ahead.x());
  float most = near + spare;
  Story best;
  for (const float metres : {room + spare - near, 2 * room}) {
    for (const QVector2D turn : turns) {
      if (most > room) break;
      Story tried = story;
      bendWay(tried, who, meeting.at, (ahead * turn.x() + right * turn.y()) * metres);
      const Track track = trackIn(tried, who);
      const float away = meetingOf(track, his, story.start).away.length();
      if (away < most || freedomOf(track, others) < free || !keepsTasks(track, told, who, story)) continue;
      most = away;
      best = tried;
    }
  }
  if (most == near + spare) return false;
  story = best;
  return true;
}

}  // namespace

void giveWay(Story& story) {
  const auto deedsOf = [&](const QString& who) { return std::ranges::count(story.deeds, who, &Story::Deed::who); };
  const std::size_t first = moment(story.start);
  const auto people = story.people;
  QHash<QString, Track> tracks = tracksOf(story);
  for (std::size_t i = 0; i < people.size(); ++i) {
    for (std::size_t j = 0; j < i; ++j) {
      QString idle = people[i].first, busy = people[j].first;
      if (deedsOf(idle) > deedsOf(busy)) std::swap(idle, busy);
      const Meeting meeting = meetingOf(tracks[idle], tracks[busy], story.start);
      const bool isBesideHim = (tracks[idle][first] - tracks[busy][first]).length() < room;  // as in a wall
      if (isBesideHim || meeting.away.length() > room) continue;
      if (!getsPast(story, idle, busy, meeting)) getsPast(story, busy, idle, {meeting.at, -meeting.away});
      tracks = tracksOf(story);
    }
  }
}
