#include "match/clips/Chase.h"

#include <algorithm>

#include "match/clips/Track.h"

namespace {

/// The attacker who has the ball, or gets it at once.
QString firstOnBall(const Story& story) {
  const QVector2D ball = story.firstBall();
  const auto away = [&](const auto& person) {
    return person.first.startsWith("att") ? (person.second - ball).length() : 1e9f;
  };
  return std::ranges::min_element(story.people, {}, away)->first;
}

/// When he does something with it, or one has seen them run.
double kickBy(const QString& who, const Story& story) {
  constexpr double soonest = 0.25, latest = 1.2;  // seconds
  double kick = story.start + latest;
  for (const Story::Deed& deed : story.deeds) {
    if (deed.who == who && deed.at > story.start + soonest) kick = std::min(kick, deed.at);
  }
  return kick;
}

/// He is there when the ball is gone, and slows down unless he has more to do.
std::vector<Story::Way> waysTo(QVector2D there, const QString& who, QVector2D start, const Story& story, double kick) {
  constexpr float fastest = 8.5f;                // metres a second
  constexpr double late = 0.1, slowsDown = 1.2;  // seconds
  constexpr QVector2D onward(0, -1);
  const double comes = std::max(kick + late, story.start + double((there - start).length() / fastest));
  std::vector<Story::Way> ways{{who, 0, comes, there, false}};
  for (const Story::Way& way : story.ways) {
    if (way.who == who && way.from >= comes) ways.push_back(way);
  }
  if (ways.size() == 1) ways.push_back({who, comes, comes + slowsDown, there + onward, false});
  ways[1].from = comes;
  return ways;
}

/// At his inner shoulder, where one sees him from behind the winger, too; or behind him, if somebody else is there.
std::vector<QVector2D> besideWinger(QVector2D from, QVector2D to) {
  constexpr float step = 0.5f, beaten = 2.3f;  // metres
  const QVector2D inward(from.x() > 0 ? -0.7f : 0.7f, 1.1f), back = (from - to).normalized();
  return {inward + back * step, back * beaten};
}

}  // namespace

QString chaserIn(const Story& told, bool isFree) {
  return "def" + QString::number(isFree ? 1 : countOf(told, "def") + 1);
}

const Escort& escort(std::size_t turn) {
  static const std::vector<Escort> escorts{{"pokes", 0.1, 0.3f}, {"slides", 0.2, 0.6f}, {"jostles", -0.35, 0.3f}};
  return escorts[turn % escorts.size()];
}

void runAfter(Story& story, bool isFree, bool isOnWing, std::size_t turn) {
  constexpr float wide = 12, room = 0.9f;  // metres
  const QString who = chaserIn(story, isFree), hero = firstOnBall(story);
  if (story.isFouling(who)) return;  // he has caught up with him
  const double kick = kickBy(hero, story);
  QHash<QString, Track> others = tracksOf(story);
  others.remove(who);
  const QVector2D from = others[hero][moment(story.start)], to = others[hero][moment(kick)];
  const QVector2D behind = isOnWing ? QVector2D() : QVector2D(0, isFree ? 1.7f : escort(turn).behind);
  const auto startOn = [&](QVector2D side) { return from + side + behind; };
  const auto waysOn = [&](QVector2D side) { return waysTo(to + side, who, startOn(side), story, kick); };
  const auto trackOn = [&](QVector2D side) { return trackOf(who, startOn(side), waysOn(side)); };
  // From the middle to a winger; else where he covers nobody.
  const bool isOnLeft = std::abs(from.x()) > wide ? from.x() > 0 : !story.isFilmedFromOtherSide;
  const float late = isFree ? 1.1f : 0.3f;  // who was beaten doesn't get level again
  const QVector2D left(-1.1f, late), right(1.1f, late);
  const std::vector<QVector2D> sides =
      isOnWing ? besideWinger(from, to) : std::vector{isOnLeft ? left : right, isOnLeft ? right : left};
  const QVector2D side = freest(sides, room, others, trackOn);

  const std::vector<Story::Way> ways = waysOn(side);
  std::erase_if(story.ways, [&](const Story::Way& way) { return way.who == who; });
  story.ways.insert(story.ways.end(), ways.begin(), ways.end());
  if (!isFree) {
    story.people.emplace_back(who, from);
    const Escort& manner = escort(isOnWing ? 0 : turn);  // on the grass the display would cover him
    story.deeds.push_back({.who = who, .at = kick + manner.late, .verb = manner.verb, .isMirrored = side.x() > 0});
  }
  story.startOf(who) = startOn(side);
}
