#include "match/clips/Duel.h"

#include <algorithm>

#include "match/clips/Track.h"

namespace {

constexpr double won = 1;  // second: one has seen who had the ball

/// The winner has the ball before he does something with it, and before one sees something else.
double timeToWin(const Story& story) {
  double time = won;
  for (const Story::Deed& deed : story.deeds) {
    if (deed.who == story.ballOwner) time = std::min(time, deed.at - 0.35);
  }
  for (const Story::CameraShot& shot : story.shots) {
    if (shot.from > 0) time = std::min(time, shot.from - 0.2);
  }
  return time;
}

/// When it's over he runs after the others, where there is room.
void runOn(const QString& who, Story& story) {
  constexpr double from = 2.2, to = 4.6;
  constexpr float enough = 1.5f;  // metres
  static const std::vector<QVector2D> places{{0, -8}, {5, -6}, {-5, -6}, {8, 0}, {-8, 0}};
  QHash<QString, Track> others = tracksOf(story);
  const Track own = others.take(who);
  const auto wayTo = [&](QVector2D place) { return Story::Way{who, from, to, own.back() + place, false}; };
  const auto trackTo = [&](QVector2D place) {
    std::vector<Story::Way> ways = story.ways;
    ways.push_back(wayTo(place));
    return trackOf(who, own.front(), ways);
  };
  story.ways.push_back(wayTo(freest(places, enough, others, trackTo)));
}

/// The others go along with the winner until he has the ball.
Story begunWith(const Story& duel, Story story) {
  const QString winner = story.ballOwner;
  const Track track = tracksOf(story)[winner];
  const auto attackers = countOf(story, "att") - 1, defenders = countOf(story, "def");
  const auto nameOf = [&](const QString& who) {
    const auto before = who.startsWith("att") ? attackers : defenders;
    return who == "att1" ? winner : who.first(3) + QString::number(before + who.mid(3).toInt());
  };
  for (const auto& [who, away] : duel.people) story.people.emplace_back(nameOf(who), track.front() + away);
  for (Story::Way way : duel.ways) {
    way.who = nameOf(way.who);
    way.place += track[moment(std::min(won, way.to))];
    story.ways.push_back(way);
  }
  for (Story::Deed deed : duel.deeds) {
    deed.who = nameOf(deed.who);
    story.deeds.push_back(deed);
  }
  const auto isNew = [&](const auto& shot) { return story.shots.size() < 2 || shot.camera != story.shots[1].camera; };
  const bool isSeenAnyway = story.shots.front().whom == "play";
  if (!isSeenAnyway) story.shots.front() = {0, std::ranges::find_if(duel.shots, isNew)->camera, winner};
  story.ballOwner = nameOf(duel.ballOwner);
  story.start = 0;
  for (const auto& [who, away] : duel.people) runOn(nameOf(who), story);
  return story;
}

/// How near those who have come for the duel get to anybody else, and to the winner and each other when it's over.
float freedomIn(const Story& duel, const Story& story) {
  constexpr double over = 0.5;
  constexpr QVector2D far(1e3f, 0);
  const auto afterDuel = [=](Track track) {
    std::fill_n(track.begin(), moment(won + over), far);
    return track;
  };
  const QHash<QString, Track> all = tracksOf(duel);
  QHash<QString, Track> others = tracksOf(story);
  others[story.ballOwner] = afterDuel(others[story.ballOwner]);
  float free = 1e9f;
  for (const auto& [who, start] : duel.people) {
    if (others.contains(who)) continue;
    free = std::min(free, freedomOf(all[who], others));
    others.insert(who, afterDuel(all[who]));
  }
  return free;
}

/// Comes into the story on the far side of who takes the ball then, and goes along when he has passed.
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
  if (std::ranges::count(story.deeds, "puts_down", &Story::Deed::verb) > 0) return;  // it's a penalty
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

void receiveLongBall(Story& story, QVector2D from) {
  static const QStringList losing{"wins", "robs", "tackles"};
  constexpr double soonest = 0.3, usual = 0.8, kept = 0.2;  // seconds that one sees it fly, and that he has it
  constexpr float speed = 13, fallsFrom = 4;                // metres a second, and metres
  const auto first = std::ranges::min_element(story.deeds, {}, &Story::Deed::at);
  const bool isPass = story.ballStart == Story::BallStart::InTheAir && story.isBallRolling;
  if (!isPass && story.ballStart != Story::BallStart::WithPlayer) return;
  const QString who = isPass ? first->who : story.ballOwner;
  double taken = isPass ? first->at : std::min(story.start + usual, timeToWin(story));
  for (const Story::Deed& deed : story.deeds) {
    if (!isPass && losing.contains(deed.verb)) taken = std::min(taken, deed.at - kept);
  }
  if (taken - story.start < soonest) return;
  const QVector2D there = tracksOf(story)[who][moment(taken)];
  const QVector2D seen = there + (from - there).normalized() * speed * float(taken);
  story.ballStart = Story::BallStart::InTheAir;
  story.ballFrom = {seen.x(), fallsFrom, seen.y()};
  story.isBallRolling = false;
  story.ballOwner.clear();
  if (!isPass) story.deeds.push_back({.who = who, .at = taken, .verb = "takes"});
}

void winBall(Story& story, const std::vector<Story>& duels, std::size_t which) {
  constexpr float room = 1.1f;  // metres
  story.postpone(won - timeToWin(story));
  std::vector<Story> choices;
  for (std::size_t i = 0; i < duels.size(); ++i) choices.push_back(begunWith(duels[(which + i) % duels.size()], story));
  const auto freedom = [&](const Story& choice) { return std::min(room * room, freedomIn(choice, story)); };
  story = *std::ranges::max_element(choices, {}, freedom);
}
