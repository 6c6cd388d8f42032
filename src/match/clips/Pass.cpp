#include "match/clips/Pass.h"

#include <algorithm>

#include "match/clips/Duel.h"
#include "match/clips/Track.h"
#include "match/clips/Verbs.h"

namespace {

/// Adds the passer on the far side of the receiver. He runs along after his pass.
void addFriend(Story& story, const QString& who, double taken) {
  static const std::vector<QVector2D> places{{-4.5f, -0.5f}, {-6, -2}, {-6, 0.5f}, {-4.5f, -4}, {-3, -6}, {-8, -1}};
  constexpr float room = 1.8f, along = 9, beforeGoal = 8;  // metres
  const QHash<QString, Track> others = tracksOf(story);
  const auto placeFor = [&](QVector2D away) {
    const QVector2D aside(story.isFilmedFromOtherSide ? -1 : 1, 1);
    return others[story.ballOwner][moment(taken / 2)] + away * aside;
  };
  const auto wayFrom = [&](QVector2D place) {
    const float there = std::min(place.y(), std::max(place.y() - along, beforeGoal));
    return Story::Way{who, 0.3, 3.3, {place.x(), there}, false};
  };
  const auto trackFrom = [&](QVector2D away) { return trackOf(who, placeFor(away), {wayFrom(placeFor(away))}); };
  const QVector2D place = placeFor(freest(places, room, others, trackFrom));
  story.people.emplace_back(who, place);
  story.ways.push_back(wayFrom(place));
}

}  // namespace

void receiveBall(Story& story, const QString& passer) {
  constexpr double soonest = 0.3, usual = 0.6;   // seconds on its way
  constexpr float nearest = 2.5f, fastest = 15;  // metres, and metres a second
  const double passed = story.start;  // he has nothing more to do then, and is left out where he stands in the way
  const auto putsDown = [](const Story::Deed& deed) { return verb(deed.verb).after == AfterTouch::Lies; };
  if (std::ranges::any_of(story.deeds, putsDown)) return;  // it's a penalty
  const double taken = std::min(passed + usual, timeToWin(story));
  const auto isHim = [&](const auto& person) { return person.first == passer; };
  if (std::ranges::none_of(story.people, isHim)) addFriend(story, passer, taken);

  const QHash<QString, Track> tracks = tracksOf(story);
  const QVector2D way = tracks[passer].front() - tracks[story.ballOwner][moment(taken)];
  const bool isBehindHim = way.y() > way.length() / 2;  // he would have to turn round
  const bool isFarAway = way.length() > fastest * float(taken - passed);
  if (taken - passed < soonest || way.length() < nearest || isFarAway || isBehindHim) return;
  story.deeds.push_back({.who = passer, .at = passed, .verb = "passes", .isOnGround = true});
  story.deeds.push_back({.who = story.ballOwner, .at = taken, .verb = "takes"});
  story.ballOwner = passer;
}

void receiveLongBall(Story& story, QVector2D from, bool isHigh) {
  constexpr double soonest = 0.3, usual = 0.8, kept = 0.2;  // seconds that one sees it fly, and that he has it
  constexpr float rolls = 13, falls = 8;                    // metres a second
  constexpr float fallsFrom = 4;                            // metres
  const auto first = std::ranges::min_element(story.deeds, {}, &Story::Deed::at);
  const bool isPass = story.ballStart == Story::BallStart::InTheAir && story.isBallRolling;
  if (!isPass && story.ballStart != Story::BallStart::WithPlayer) return;
  const QString who = isPass ? first->who : story.ballOwner;
  double taken = isPass ? first->at : std::min(story.start + usual, timeToWin(story));
  for (const Story::Deed& deed : story.deeds) {
    if (!isPass && deed.who != who && verb(deed.verb).touchesBall()) taken = std::min(taken, deed.at - kept);
  }
  if (taken - story.start < soonest) return;
  const QVector2D there = tracksOf(story)[who][moment(taken)];
  const QVector2D way = from - there;
  const QVector2D seen = there + way.normalized() * (isHigh ? falls : rolls) * float(taken);
  story.ballStart = Story::BallStart::InTheAir;
  story.ballFrom = {seen.x(), isHigh ? fallsFrom : 0, seen.y()};
  story.isBallRolling = !isHigh;
  story.ballOwner.clear();
  if (!isPass) story.deeds.push_back({.who = who, .at = taken, .verb = "takes"});
}
