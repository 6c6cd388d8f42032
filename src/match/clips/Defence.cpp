#include "match/clips/Defence.h"

#include <algorithm>

#include "match/clips/Attempt.h"
#include "match/clips/Others.h"
#include "match/clips/Track.h"
#include "match/clips/Verbs.h"

namespace {

constexpr float sprint = 6.5f;  // metres a second

/// A run to a place, and the time until that player has something else to do.
struct Run {
  QString who;
  QVector2D place;
  double from, to, free;
};

Story withRun(Story story, const Run& run) {
  endWays(story, run.who, run.from, trackIn(story, run.who), run.free);
  addWay(story.ways, {run.who, run.from, run.to, run.place, false});
  return story;
}

/// Lets him start so near that he can get there in that time.
Story begunInReach(Story story, const Run& run) {
  constexpr float least = 3;  // metres
  const QVector2D way = trackIn(story, run.who)[moment(run.from)] - run.place;
  const float length = std::clamp(way.length(), least, sprint * float(run.to - run.from));
  const auto isBusy = [&](const Story::Deed& deed) { return deed.who == run.who && deed.at < run.to; };
  if (length == way.length() || std::ranges::any_of(story.deeds, isBusy)) return story;
  std::erase_if(story.ways, [&](const Story::Way& other) { return other.who == run.who && other.from < run.from; });
  story.startOf(run.who) = run.place + way.normalized() * length;
  return story;
}

/// Whether he gets there in time, and stays out of the others' way and of the ball's.
bool canRun(const Story& story, const QString& who, const Attempt& attempt) {
  constexpr float room = 1, ballRoom = 0.8f;  // metres
  QHash<QString, Track> others = tracksOf(story);
  const Track own = others.take(who);
  return isRunnable(own) && attempt.passes(own, ballRoom) && freedomOf(own, others) > room * room;
}

bool tryRun(Story& story, const Run& run, const Attempt& attempt) {
  const Story tried = withRun(story, run);
  if (!canRun(tried, run.who, attempt)) return false;
  story = tried;
  return true;
}

/// Those of a team who have nothing to do in that time, the nearest to a place first.
std::vector<QString> idle(const Story& story, const QString& team, double from, double until, QVector2D place) {
  const QHash<QString, Track> tracks = tracksOf(story);
  std::vector<QString> idle;
  for (const auto& [who, start] : story.people) {
    const auto isBusy = [&](const Story::Deed& deed) { return deed.who == who && deed.at > from && deed.at < until; };
    if (who.startsWith(team) && std::ranges::none_of(story.deeds, isBusy)) idle.push_back(who);
  }
  const auto away = [&](const QString& who) { return (tracks[who][moment(from)] - place).lengthSquared(); };
  std::ranges::stable_sort(idle, {}, away);
  return idle;
}

/// Sends a player back upfield, unless he has something else to do then.
void moveUp(Story& story, const QString& who, double from) {
  constexpr double seconds = 2;
  constexpr float enough = 1.5f;  // metres
  static const std::vector<QVector2D> places{{3, 4}, {-3, 4}, {0, 6}, {6, 0}, {-6, 0}};
  const auto isLater = [&](const Story::Way& way) { return way.who == who && way.from >= from; };
  if (std::ranges::none_of(story.ways, isLater)) runOn(story, who, from, seconds, places, enough);
}

/// He runs towards a place for as long as that takes, or as he has.
bool runTowards(Story& story, const Attempt& attempt, const QString& who, QVector2D place, double from, double to) {
  constexpr float least = 1.5f;  // metres: less isn't worth a run
  const QVector2D here = trackIn(story, who)[moment(from)], way = place - here;
  const float length = std::min(way.length(), sprint * float(to - from));
  return length > least && tryRun(story, {who, here + way.normalized() * length, from, to, to}, attempt);
}

/// Whether a defender is at him already: he runs at his shoulder, or does something about it.
bool isAtShooter(const Story& story, const Attempt& attempt, const QString& who) {
  constexpr double soon = 0.35, lately = 0.5;  // seconds
  constexpr float near = 2.2f, runs = 1.5f;    // metres
  const Track track = trackIn(story, who);
  const QVector2D here = track[moment(attempt.at)];
  const auto isAct = [&](const Story::Deed& deed) { return deed.who == who && std::abs(deed.at - attempt.at) < soon; };
  const bool isRunning = (here - track[moment(attempt.at - lately)]).length() > runs;
  return (here - attempt.from).length() < near && (isRunning || std::ranges::any_of(story.deeds, isAct));
}

/// A place so many metres from the shooter towards the goal, and beside the ball's way on the side where a defender
/// comes from. One who comes from behind gets to the shooter's heels.
QVector2D besideShot(const Attempt& attempt, QVector2D comesFrom, float before, float beside) {
  constexpr float heels = -0.2f;
  const QVector2D ahead = (attempt.to - attempt.from).normalized(), right(-ahead.y(), ahead.x());
  const QVector2D away = comesFrom - attempt.from;
  const float there = QVector2D::dotProduct(away, ahead) > 0 ? before : before * heels;
  return attempt.from + ahead * there + right * (QVector2D::dotProduct(away, right) > 0 ? beside : -beside);
}

/// A second defender runs into the way of the shot.
void closeDown(Story& story, const Attempt& attempt) {
  constexpr double rush = 0.9, late = 0.4;                // seconds
  constexpr float before = 3, beside = 2, farthest = 10;  // metres
  const QHash<QString, Track> tracks = tracksOf(story);
  const double from = std::max(0.0, attempt.at - rush);
  for (const QString& who : idle(story, "def", from, attempt.at + 1, attempt.from)) {
    const QVector2D here = tracks[who][moment(from)], there = besideShot(attempt, here, before, beside);
    const bool isBehind = here.y() > there.y();
    if (isBehind || (here - attempt.from).length() > farthest) continue;
    if (runTowards(story, attempt, who, there, from, attempt.at + late)) return;
  }
}

/// How somebody tries to stop a shot.
struct Manner {
  QString verb;
  double late, free;     // seconds after the kick: he is there, and goes on
  float before, beside;  // metres
};

/// The defender arrives when the ball has just gone. False when somebody or something is in his way.
bool comeTooLate(Story& story, const Attempt& attempt, const QString& who, const Manner& manner) {
  constexpr double rush = 1.1;  // seconds
  const QVector2D here = trackIn(story, who)[moment(attempt.at)];
  const QVector2D place = besideShot(attempt, here, manner.before, manner.beside);
  const double there = attempt.at + manner.late, free = attempt.at + manner.free;
  const Run run{who, place, std::max(0.0, there - rush), there, free};
  Story tried = begunInReach(story, run);
  if (!tryRun(tried, run, attempt)) return false;
  story = tried;
  story.deeds.push_back({.who = who, .at = there, .verb = manner.verb, .isMirrored = place.x() > attempt.from.x()});
  moveUp(story, who, free);
  return true;
}

void comeAtShooter(Story& story, const Attempt& attempt, std::size_t turn) {
  static const std::vector<Manner> manners{
      {"slides", 0.2, 1.7, 1.8f, 0.9f}, {"shies_away", 0.15, 0.9, 2, 0.9f}, {"pokes", 0.1, 0.8, 1.6f, 0.9f}};
  constexpr double before = 1.1, after = 1.2;  // seconds
  constexpr float farthest = 12;               // metres
  const QHash<QString, Track> tracks = tracksOf(story);
  for (const QString& who : idle(story, "def", attempt.at - before, attempt.at + after, attempt.from)) {
    if ((tracks[who][moment(attempt.at)] - attempt.from).length() > farthest) continue;
    for (std::size_t i = 0; i < manners.size(); ++i) {
      const Manner& manner = manners[(turn + i) % manners.size()];
      const bool jumpsInVain = attempt.isLow && verb(manner.verb).isHigh;
      if (!jumpsInVain && comeTooLate(story, attempt, who, manner)) return;
    }
  }
}

/// The nearest defender, if he is near enough to do something about it. Nobody when there is none.
QString markerOf(const Story& story, const Attempt& attempt) {
  float nearest = 3.2f;  // metres
  QString marker;
  for (const auto& [who, start] : story.people) {
    const float away = (trackIn(story, who)[moment(attempt.at)] - attempt.from).length();
    if (!who.startsWith("def") || away > nearest) continue;
    nearest = away;
    marker = who;
  }
  return marker;
}

/// The marker is beside the shooter in that moment, if possible on the side where he hides nothing. If he is too far
/// away he begins nearer.
void stepUp(Story& story, const Attempt& attempt, const QString& who, double there) {
  constexpr double rush = 0.7, free = 0.5;    // seconds
  constexpr float before = 0.4f, leg = 1.5f;  // metres
  const QVector2D beyond(story.isFilmedFromOtherSide ? 1.1f : -1.1f, 0);
  const QVector2D own = trackIn(story, who)[moment(there)] - attempt.from;
  const QVector2D ahead(0, own.y() < 0 ? -before : 0);
  const auto runTo = [&](QVector2D place) { return Run{who, place, std::max(0.0, there - rush), there, there + free}; };
  const Run far = runTo(attempt.from + ahead + beyond), near = runTo(attempt.from + own.normalized() * leg);
  if (tryRun(story, far, attempt) || (own.length() > leg && tryRun(story, near, attempt))) return;
  Story nearer = begunInReach(story, far);
  if (tryRun(nearer, far, attempt)) story = nearer;
}

/// The shooter's marker jumps with him, or throws a leg at the ball as it is kicked, not when it has gone. Nobody goes
/// near an overhead kick.
void contest(Story& story, const Attempt& attempt) {
  constexpr double early = 0.05, begins = 0.35, soon = 0.12, after = 0.7;  // seconds
  constexpr float reach = 2.2f;                                            // metres
  const Verb& kick = verb(attempt.kick);
  const QString who = markerOf(story, attempt);
  const double there = attempt.at - early;
  const auto isLunge = [](const Story::Deed& deed) {
    const Verb& does = verb(deed.verb);
    return !does.touchesBall() && !does.isLasting && !does.isWithArms;
  };
  const auto isBusy = [&](const Story::Deed& deed) {
    const double ends = isLunge(deed) ? soon : after;
    return deed.who == who && !verb(deed.verb).isWithArms && deed.at > attempt.at - begins &&
           deed.at < attempt.at + ends;
  };
  if (who.isEmpty() || there < 0 || kick.isOverhead() || std::ranges::any_of(story.deeds, isBusy)) return;
  Story tried = story;
  std::erase_if(tried.deeds, [&](const Story::Deed& deed) {
    return deed.who == who && isLunge(deed) && std::abs(deed.at - attempt.at) < after;
  });
  stepUp(tried, attempt, who, there);
  if ((trackIn(tried, who)[moment(there)] - attempt.from).length() > reach) return;
  tried.deeds.push_back({.who = who, .at = there, .verb = kick.isHeader() ? "jumps" : "pokes"});
  story = tried;
}

/// A defender covers the far post in case the ball comes back.
void coverGoal(Story& story, const Attempt& attempt) {
  constexpr double soon = 0.6, late = 0.3;  // seconds
  constexpr float far = 22;                 // metres: nothing comes back from there
  if (attempt.from.y() > far) return;
  const QVector2D post(attempt.to.x() > 0 ? -2.6f : 2.6f, 1.6f);
  const double from = std::max(0.0, attempt.at - soon), to = attempt.decided + late;
  for (const QString& who : idle(story, "def", from, to + 1, post)) {
    const bool isPastKeeper = trackIn(story, who)[moment(from)].x() * post.x() < 0;
    if (isPastKeeper || isAtShooter(story, attempt, who)) continue;
    if (runTowards(story, attempt, who, post, from, to)) return;
  }
}

/// An attacker follows up: the keeper might drop the ball.
void followUp(Story& story, const Attempt& attempt) {
  constexpr double late = 0.7;                  // seconds
  constexpr float beforeGoal = 5.5f, side = 5;  // metres
  const double to = attempt.decided + late;
  for (const QString& who : idle(story, "att", attempt.at - 0.2, to + 0.4, attempt.to)) {
    const QVector2D here = trackIn(story, who)[moment(attempt.at)];
    const QVector2D there(std::clamp(here.x(), -side, side), beforeGoal);
    if (isExtra(who) && here.y() > beforeGoal && runTowards(story, attempt, who, there, attempt.at, to)) return;
  }
}

/// The moment from which a defender can show what he feels; nothing when he has more to do, or lies on the ground.
std::optional<double> canReact(const Story& story, const Attempt& attempt, const QString& who) {
  constexpr double soon = 0.1, swing = 0.65;  // seconds
  double from = attempt.decided + soon;
  for (const Story::Deed& deed : story.deeds) {
    if (deed.who != who || deed.at < attempt.at - swing) continue;
    if (deed.at > attempt.decided + soon || verb(deed.verb).isLasting) return {};
    from = std::max(from, deed.at + swing);
  }
  return from;
}

}  // namespace

void defendGoal(Story& story, std::size_t turn) {
  const std::optional<Attempt> attempt = lastAttempt(story);
  if (!attempt) return;
  for (const Attempt& each : attemptsIn(story)) contest(story, each);
  const auto isPressing = [&](const auto& person) {
    return person.first.startsWith("def") && isAtShooter(story, *attempt, person.first);
  };
  if (std::ranges::any_of(story.people, isPressing))
    closeDown(story, *attempt);
  else
    comeAtShooter(story, *attempt, turn);
  coverGoal(story, *attempt);
  followUp(story, *attempt);
}

void showFeelings(Story& story, std::size_t turn) {
  static const QStringList sorry{"hides_face", "despairs", "protests", "hands_on_hips"},
      glad{"claps", "points", "urges"};
  constexpr double soon = 0.2, apart = 0.25;  // seconds
  constexpr std::size_t most = 3;
  const Attempt attempt = lastAttempt(story).value_or(Attempt{.decided = trackLength});
  if (story.cue < attempt.decided - soon) return;  // there is none, or another clip tells how it ends
  const std::size_t last = turn + (attempt.isGoal ? most : 1);
  double later = 0;
  for (const QString& who : idle(story, "def", attempt.decided, trackLength, attempt.to)) {
    if (turn == last) return;
    const auto from = canReact(story, attempt, who);
    if (!from || isExtra(who)) continue;  // the camera may leave them out
    const QStringList& verbs = attempt.isGoal ? sorry : glad;
    const Story::Deed deed{.who = who, .at = *from + later, .verb = verbs[qsizetype(turn % std::size_t(verbs.size()))]};
    const auto isOther = [&](const auto& person) { return person.first.startsWith("def") && person.first != who; };
    const auto other = std::ranges::find_if(story.people, isOther);
    if (deed.verb == "protests" && other != story.people.end()) story.gazes.push_back({who, deed.at, other->first, {}});
    story.deeds.push_back(deed);
    later += apart;
    ++turn;
  }
}
