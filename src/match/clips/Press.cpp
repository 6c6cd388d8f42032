#include "match/clips/Press.h"

#include <algorithm>
#include <optional>

#include "match/clips/Holder.h"
#include "match/clips/Lanes.h"
#include "match/clips/Others.h"
#include "match/clips/Verbs.h"

namespace {

constexpr double runs = 1.2, swing = 0.35;       // seconds that he runs at who has the ball, and that a leg is out
constexpr double lunge = 0.35;                   // from beside him
constexpr float apart = 1.05f, quickest = 7.2f;  // metres between the two, and metres a second

/// A time in which a player has the ball at his feet.
struct Spell {
  QString who;
  double from, to;
  QVector2D next;  // where he plays it
};

/// An opponent who runs at him, from that side.
struct Rush {
  QString rival;
  QVector2D side;
  double comes;
};

std::vector<Spell> spellsOf(const Story& story) {
  std::vector<Story::Deed> touches = touchesOf(story);
  if (story.ballStart == Story::BallStart::WithPlayer) {
    touches.insert(touches.begin(), {.who = story.ballOwner, .at = story.start, .verb = "takes"});
  }
  const QHash<QString, Track> tracks = tracksOf(story);
  std::vector<Spell> spells;
  for (std::size_t i = 0; i < touches.size(); ++i) {
    const Story::Deed& taken = touches[i];
    if (!verb(taken.verb).takesBall() || taken.who == "gk") continue;
    const double to = i + 1 < touches.size() ? touches[i + 1].at : trackLength;
    const Story::Deed& next = touches[std::min(i + 2, touches.size() - 1)];
    spells.push_back({taken.who, taken.at, to, tracks[next.who][moment(next.at)]});
  }
  return spells;
}

/// Whether an opponent is on him by then, or soon after it.
bool isDisturbed(const Story& story, const Spell& spell, double then) {
  constexpr double late = 0.2, soon = 0.8;  // seconds
  constexpr float near = 2;                 // metres
  const double until = std::min(spell.to + late, then + soon);
  const QHash<QString, Track> tracks = tracksOf(story);
  return std::ranges::any_of(story.deeds, [&](const Story::Deed& deed) {
    const bool isRival = deed.who != "gk" && deed.who.left(3) != spell.who.left(3);
    const QVector2D away = tracks[deed.who][moment(deed.at)] - tracks[spell.who][moment(deed.at)];
    return isRival && deed.at > spell.from && deed.at < until && away.length() < near;
  });
}

/// Whether he ever stands between the ball and the camera.
bool hides(const Track& who, const Track& ball, float camera) {
  constexpr float body = 0.4f;  // metres
  for (std::size_t i = 0; i < who.size(); ++i) {
    const QVector2D away = who[i] - ball[i];
    if (away.x() * camera > body && std::abs(away.y()) < body) return true;
  }
  return false;
}

/// The player on the ball shields it, and then goes on to where he wanted to.
void turnAway(Story& story, const QString& who, const Rush& from) {
  constexpr double turn = 0.45, least = 0.4;  // seconds
  constexpr float aside = 1.5f;               // metres
  const double at = from.comes, turned = at + turn;
  const Track run = trackIn(story, who);
  const auto isOn = [&](const Story::Way& way) { return way.who == who && way.from < at && way.to > at; };
  const auto way = std::ranges::find_if(story.ways, isOn);
  if (way != story.ways.end()) {
    const Story::Way rest{who, turned, way->to, way->place, false};
    way->to = at;
    way->place = run[moment(at)];
    if (rest.to > turned + least) addWay(story.ways, rest);
  }
  addWay(story.ways, {who, at, turned, run[moment(turned)] - from.side * aside, false});
}

/// Plans the opponent's run. It begins where he was, or far enough away when nobody has seen him yet. False when he
/// would be too late.
bool runAt(Story& story, const QString& who, const Rush& run) {
  constexpr float pace = 5.5f, jog = 1.5f;  // metres a second
  constexpr double least = 0.3;             // seconds
  const auto& [rival, side, comes] = run;
  const Track own = trackIn(story, rival);
  const QVector2D there = trackIn(story, who)[moment(comes)] + side * apart;
  double sets = std::max(0.0, comes - runs);
  bool isNew = isExtra(rival);
  for (const Story::Deed& deed : story.deeds) {
    if (deed.who != rival) continue;
    sets = std::max(sets, deed.at + swing);
    isNew = false;
  }
  const float way = (own[moment(sets)] - there).length();
  if (way < quickest * float(comes - sets)) {
    sets = std::max(sets, comes - std::max(least, double(way / pace)));
    endWays(story, rival, sets, own);
  } else if (isNew) {
    endWays(story, rival, 0, own);
    const QVector2D before = there + side * pace * float(comes - sets);
    story.startOf(rival) = before + side * jog * float(sets);
    if (sets > 0) story.ways.push_back({rival, 0, sets, before, false});
  } else {
    return false;
  }
  story.ways.push_back({rival, sets, comes, there, false});
  return true;
}

/// The opponent stays at his shoulder until the ball is gone, and stretches a leg in vain. Then he runs on after it.
void fight(Story& story, const Spell& spell, const Rush& run) {
  constexpr double glimpse = 0.3, turns = 0.5, patience = 0.5, chase = 1.6;  // seconds
  constexpr float onward = 6, room = 1;                                      // metres
  const auto& [rival, side, comes] = run;
  double leaves = comes;
  if (spell.to - comes > turns) turnAway(story, spell.who, run);
  if (spell.to - comes > glimpse) {
    leaves = std::min(spell.to, comes + patience);
    const QVector2D beside = trackIn(story, spell.who)[moment(leaves)] + side * apart;
    story.ways.push_back({rival, comes, leaves, beside, false});
    story.deeds.push_back({.who = rival, .at = comes, .verb = "jostles"});
  }
  story.deeds.push_back({rival, leaves + 0.05, "pokes"});
  const QVector2D ahead = (spell.next - trackIn(story, rival).back()).normalized() * onward;
  const QVector2D right(-ahead.y(), ahead.x()), half = ahead * 0.8f, aside = right * 0.6f;
  runOn(story, rival, leaves + swing, chase, {ahead, half + aside, half - aside, right, -right, ahead * 0.2f}, room);
}

/// All runs that neither hide the ball nor block the pass, the shortest first.
std::vector<Rush> runsAt(const Story& story, const Spell& spell, double comes, float camera) {
  static const std::vector<QVector2D> sides{{0, -1},         {0.5f, -0.87f}, {-0.5f, -0.87f}, {0.87f, -0.5f},
                                            {-0.87f, -0.5f}, {1, 0},         {-1, 0},         {0.87f, 0.5f},
                                            {-0.87f, 0.5f},  {0.5f, 0.87f},  {-0.5f, 0.87f},  {0, 1}};
  constexpr double busy = 0.7;                // seconds
  constexpr float crowd = 2.5f;               // metres: one is enough there
  constexpr float lane = 0.6f, front = 0.1f;  // shares
  const QHash<QString, Track> tracks = tracksOf(story);
  const QVector2D here = tracks[spell.who][moment(comes)], pass = (spell.next - here).normalized();
  const bool isAttack = spell.who.startsWith("att");
  const auto isRival = [&](const QString& who) { return who.startsWith(isAttack ? "def" : "att"); };
  const auto isNear = [&](const QString& who) {
    return isRival(who) && (tracks[who][moment(comes)] - here).length() < crowd;
  };
  const bool isCovered = std::ranges::any_of(story.people, isNear, [](const auto& person) { return person.first; });
  std::vector<Rush> runs;
  for (const auto& [rival, start] : story.people) {
    const auto isBusy = [&](const Story::Deed& deed) { return deed.who == rival && deed.at > comes - busy; };
    const bool isOneTooMany = isCovered && !isNear(rival);
    if (!isRival(rival) || isOneTooMany || std::ranges::any_of(story.deeds, isBusy)) continue;
    for (const QVector2D side : sides) {
      const QVector2D from(side.x(), isAttack ? side.y() : -side.y());
      if (from.x() * camera < front && QVector2D::dotProduct(from, pass) < lane) runs.push_back({rival, from, comes});
    }
  }
  const auto wayOf = [&](const Rush& run) {
    return (tracks[run.rival][moment(comes)] - here - run.side * apart).length();
  };
  std::ranges::stable_sort(runs, {}, wayOf);
  return runs;
}

/// Sends the first opponent who has room for it; nobody when there is none.
void sendRival(Story& story, const Spell& spell, double comes, float camera) {
  constexpr float room = 0.85f;  // metres
  const QHash<QString, Track> tracks = tracksOf(story);
  for (const Rush& run : runsAt(story, spell, comes, camera)) {
    Story tried = story;
    if (!runAt(tried, spell.who, run)) continue;
    fight(tried, spell, run);
    QHash<QString, Track> others = tracks;
    others[spell.who] = trackIn(tried, spell.who);
    others.remove(run.rival);
    const Track own = trackIn(tried, run.rival), his = others[spell.who];
    if (freedomOf(own, others) < room * room) continue;
    others.remove(spell.who);
    if (freedomOf(his, others) < std::min(room * room, freedomOf(tracks[spell.who], others))) continue;
    if (hides(own, ballTrack(tried, tracksOf(tried)), camera)) continue;
    story = tried;
    return;
  }
}

/// The receiver of a pass comes to meet the ball, instead of waiting for it.
void meetBall(Story& story, const Story::Deed& pass, const Story::Deed& taken) {
  constexpr double run = 0.9, still = 0.6, settled = 0.05;  // seconds
  constexpr float meets = 2.6f, stands = 0.8f, room = 1;    // metres
  const auto& [who, at] = std::tie(taken.who, taken.at);
  const double sets = std::max(0.0, at - run);
  const auto isBusy = [&](const Story::Deed& deed) {
    return deed.who == who && deed.at < at && deed.at > sets - still;
  };
  if (!verb(taken.verb).receivesBall() || who == "gk" || at < still || std::ranges::any_of(story.deeds, isBusy)) return;
  QHash<QString, Track> others = tracksOf(story);
  const Track own = others.take(who);
  const QVector2D there = own[moment(at)];
  if ((there - own[moment(at - still)]).length() > stands) return;

  const QVector2D away = (there - others[pass.who][moment(pass.at)]).normalized() * meets;
  const auto isHis = [&](const Story::Way& way) { return way.who == who; };
  Story met = story;
  endWays(met, who, sets, own);
  const auto last = std::find_if(met.ways.rbegin(), met.ways.rend(), isHis);
  (last == met.ways.rend() ? met.startOf(who) : last->place) += away;
  met.ways.push_back({who, sets, at - settled, there, false});
  for (Story::Way way : story.ways) {
    way.from = std::max(way.from, at);
    if (isHis(way) && way.to > at) met.ways.push_back(way);
  }
  if (freedomOf(trackIn(met, who), others) > room * room) story = met;
}

/// The moment when an opponent has run beside the player on the ball for too long without doing anything; nothing when
/// he hasn't.
std::optional<double> losesPatience(const Story& story, const Spell& spell, const QString& rival) {
  constexpr double patience = 0.4, lately = 0.6, soon = 1.2, step = 0.1;  // seconds
  constexpr double push = 0.2;                                            // that alone doesn't win the ball
  constexpr float beside = 2.4f;                                          // metres
  const Track own = trackIn(story, rival), his = trackIn(story, spell.who);
  double since = spell.from;
  for (double now = spell.from; now + lunge < std::min(spell.to, trackLength); now += step) {
    const bool isBusy = std::ranges::any_of(story.deeds, [&](const Story::Deed& deed) {
      const bool isPush = verb(deed.verb).isWithArms;
      return deed.who == rival && deed.at > now - (isPush ? push : lately) && deed.at < now + (isPush ? push : soon);
    });
    if (isBusy || (own[moment(now)] - his[moment(now)]).length() > beside) since = now;
    if (now - since > patience) return now;
  }
  return {};
}

/// He lunges at the ball from where he is, and is left behind. False when somebody is in his way, or he would cover the
/// ball.
bool goFor(Story& story, const Spell& spell, const QString& rival, double from, float camera) {
  constexpr double late = 0.1, chase = 1.6;  // seconds
  constexpr float room = 0.85f;              // metres
  const double comes = from + lunge;
  Story tried = story;
  QHash<QString, Track> others = tracksOf(story);
  const Track own = others.take(rival);
  const QVector2D here = others[spell.who][moment(comes)], side = (own[moment(from)] - here).normalized();
  endWays(tried, rival, from, own);
  tried.ways.push_back({rival, from, comes, here + side * apart, false});
  tried.deeds.push_back({rival, comes, "pokes"});
  runOn(tried, rival, comes + swing + late, chase, {side * 2, side * 3, {0, 3}, {0, -3}}, room);
  const Track run = trackIn(tried, rival);
  if (freedomOf(run, others) < room * room || hides(run, ballTrack(tried, tracksOf(tried)), camera)) return false;
  story = tried;
  return true;
}

/// A second opponent drops back, stays before them, and watches the ball.
void dropBack(Story& story, const Spell& spell, const QString& rival, double from, float camera) {
  constexpr double takes = 1.2;             // seconds
  constexpr float off = 2.4f, room = 1.5f;  // metres
  const auto isLater = [&](const Story::Deed& deed) { return deed.who == rival && deed.at > from; };
  if (from + takes > trackLength || std::ranges::any_of(story.deeds, isLater)) return;
  const Track own = trackIn(story, rival);
  const QVector2D away = trackIn(story, spell.who)[moment(from + takes)] - own[moment(from)];
  const QVector2D goal(0, spell.who.startsWith("att") ? -off : off), side(off, 0);
  Story tried = story;
  endWays(tried, rival, from, own);
  runOn(tried, rival, from, takes,
        {away + goal, away + goal + side / 2, away + goal - side / 2, away + side, away - side}, room);
  tried.ways.back().isFacingBall = true;
  const Track ball = ballTrack(tried, tracksOf(tried));
  if (hides(own, ball, camera) || !hides(trackIn(tried, rival), ball, camera)) story = tried;
}

/// Whether play stops: somebody is hurt or fouled, or the referee whistles. Before the first kick his whistle means go.
bool isStopped(const Story& story) {
  const std::vector<Story::Deed> touches = touchesOf(story);
  return std::ranges::any_of(story.deeds, [&](const Story::Deed& deed) {
    return verb(deed.verb).stopsPlay && (touches.empty() || deed.at > touches.front().at);
  });
}

}  // namespace

void goForBall(Story& story, bool playsToLeft) {
  const float camera = playsToLeft ? -1 : 1;
  if (isStopped(story)) return;
  for (const Spell& spell : spellsOf(story)) {
    for (const auto& [rival, start] : std::vector(story.people)) {
      if (!rival.startsWith(spell.who.startsWith("att") ? "def" : "att")) continue;
      const auto from = losesPatience(story, spell, rival);
      if (from && !goFor(story, spell, rival, *from, camera)) dropBack(story, spell, rival, *from, camera);
    }
  }
}

void press(Story& story, bool playsToLeft) {
  constexpr double patience = 0.35, soonest = 0.3, seen = 0.6;  // seconds
  if (isStopped(story)) return;
  const std::vector<Story::Deed> touches = touchesOf(story);
  for (std::size_t i = 1; i < touches.size(); ++i) meetBall(story, touches[i - 1], touches[i]);
  for (const Spell& spell : spellsOf(story)) {
    const double comes = std::max(story.start + soonest, std::min(spell.to, spell.from + patience));
    const bool isSeen = comes <= spell.to && comes + seen <= trackLength;
    if (isSeen && !isDisturbed(story, spell, comes)) sendRival(story, spell, comes, playsToLeft ? -1 : 1);
  }
}
