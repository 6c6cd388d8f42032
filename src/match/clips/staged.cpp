#include "match/clips/staged.h"

#include <algorithm>

#include "match/clips/Attempt.h"
#include "match/clips/Challenge.h"
#include "match/clips/Chase.h"
#include "match/clips/Defence.h"
#include "match/clips/Duel.h"
#include "match/clips/GiveWay.h"
#include "match/clips/Holder.h"
#include "match/clips/Lanes.h"
#include "match/clips/Onlookers.h"
#include "match/clips/Others.h"
#include "match/clips/Outcome.h"
#include "match/clips/Pass.h"
#include "match/clips/Press.h"
#include "match/clips/RunUp.h"
#include "match/clips/StoryBook.h"
#include "match/clips/Verbs.h"

namespace {

using Clip = StoryBook::Clip;
using Scene = StoryBook::Scene;

bool isFromOtherSide(const QString& clip, const Staging& staging) {
  return StoryBook::Instance().clip(clip).isMirrored != (staging.view % 2 == 1);
}

bool isTurned(const QString& clip, const Staging& staging) {
  return StoryBook::Instance().isAnywhere(clip) && Story::isBeforeOwnGoal(staging.depth);
}

/// As the scene tells it, or with left and right changed.
Story written(const QString& name, const Staging& staging) {
  const StoryBook& book = StoryBook::Instance();
  const Clip& clip = book.clip(name);
  const bool isFilmedFromOtherSide = isFromOtherSide(name, staging);
  bool isMirrored = isFilmedFromOtherSide;
  // Turned round, a scene at the touchline would be at the other one: the cameras look at this one.
  if (book.scene(name).isAtLine && Story::isBeforeOwnGoal(staging.depth)) isMirrored = !isMirrored;
  if (staging.isAcross) isMirrored = !isMirrored;
  Story story = book.written(name, staging.view, clip.isFixed ? clip.isMirrored : isMirrored);
  story.isFilmedFromOtherSide = isFilmedFromOtherSide;
  story.isLate = staging.isLate;
  return story;
}

bool startsAtFeet(const Story& story) {
  return story.ballStart == Story::BallStart::WithPlayer && story.ballOwner.startsWith("att");
}

/// Those that begin where the ball comes from.
std::vector<Story> duelsFor(const Story& story, const Staging& staging) {
  std::vector<Story> duels = StoryBook::Instance().duels(story.isFilmedFromOtherSide);
  std::erase_if(duels, [&](const Story& duel) {
    const bool comesFromAfar = duel.ballOwner == "att1";  // so a long ball is written
    const bool isInTheAir =
        std::ranges::any_of(duel.deeds, [](const Story::Deed& deed) { return verb(deed.verb).isHigh; });
    return comesFromAfar != staging.isFar || (isInTheAir && !staging.isHigh);
  });
  return duels;
}

/// Whether somebody has got the ball, and nobody has tried to score.
bool isPlayedOut(const Story& story) {
  const auto isReceived = [](const Story::Deed& deed) { return verb(deed.verb).receivesBall(); };
  return std::ranges::any_of(story.deeds, isReceived) && !lastAttempt(story);
}

/// Whether it's only play somewhere on the pitch: no other clip ends what it begins.
bool isOpenPlay(const Scene& scene, const Clip& clip) {
  return scene.isAnywhere && !scene.isAtLine && clip.leaves.isEmpty();
}

/// Whether the ball goes round afterwards, since nothing else is told of it.
bool goesRound(const Story& story, const Scene& scene, const Clip& clip) {
  const bool isOver = clip.leaves.isEmpty() || clip.outcome() == "lost";
  return scene.next.isEmpty() && (isOpenPlay(scene, clip) || (isOver && isPlayedOut(story)));
}

/// A team-mate out of the picture, who may still come into it.
void addFollower(Story& story) {
  constexpr QVector2D farAway(0, 80);
  story.people.emplace_back("att6", farAway);
}

/// Whether this clip is the penalty itself: something else may be told between the call and the kick.
bool isPenalty(const Story& story) {
  constexpr QVector2D spot(0, 11);
  constexpr float near = 1;  // metre
  const std::vector<Story::Deed> touches = touchesOf(story);
  if (story.ballStart != Story::BallStart::Waits || touches.empty()) return false;
  const Story::Deed& kick = touches.front();
  return kick.who == "att1" && (trackIn(story, kick.who)[moment(kick.at)] - spot).length() < near;
}

/// It may be the last kick: the taker and the keeper are as large as can be.
void watchDecider(Story& story, int view) {
  constexpr int cameras = StoryBook::views / 2;
  story.shots.front().camera = "decider" + QString::number(view % cameras + 1);
  story.shots.front().whom = "att1";
}

/// What becomes of a shot that the clip before has shown. The taker has aimed at one corner, and there it comes.
Story decided(const QString& clip, const Staging& staging) {
  const StoryBook& book = StoryBook::Instance();
  const Story shot = staged(staging.shot->name, staging.shot->staging);
  Story outcome = book.written(clip, staging.view, shot.isMirrored);
  if (!isSameCorner(shot, outcome)) outcome = book.written(clip, staging.view, !shot.isMirrored);
  outcome.start = *outcome.cutAfterKick();
  Story story = withOutcome(shot, outcome);
  const bool isFreeKick = book.clip(staging.shot->name).after.contains("placed");
  if (staging.again > 0) seeShotAgain(story, staging.again, isFreeKick);
  return story;
}

}  // namespace

Story staged(const QString& name, const Staging& staging) {
  if (staging.shot) return decided(name, staging);
  const StoryBook& book = StoryBook::Instance();
  const Clip& clip = book.clip(name);
  const Scene& scene = book.scene(name);
  const std::size_t variant = qHash(name, 0) + std::size_t(staging.view);  // of what can happen in several ways

  // As it's written.
  Story story = written(name, staging);
  if (story.hasBall) playOn(story);

  // How the ball arrives.
  const bool isOnWing = book.beginsOnWing(name), isChased = staging.isChased && !staging.startsWithDuel;
  if (clip.isAttempt()) shootFromRun(story, staging.isFree || isChased, variant);  // runAfter() brings the opponent
  if (staging.isFree) story.clearTheWay();
  if (isChased && isOnWing) crossFromRun(story);
  if (isChased) runAfter(story, staging.isFree, isOnWing, variant);
  if (startsAtFeet(story)) {
    const bool isPassed = !staging.isFar && !staging.passer.isEmpty() && clip.after.isEmpty();
    if (staging.keepsDuelTime)
      awaitDuel(story);
    else if (staging.startsWithDuel)
      winBall(story, duelsFor(story, staging), staging.duel, scene.isCalm);
    else if (isPassed)
      receiveBall(story, staging.passer);
  }

  const double lastKick = story.lastKick();  // taken now: passOn() adds more of them

  // What the others do.
  if (story.hasBall) {
    const bool hasOthers = !staging.isAlone;
    const bool isFollowed = staging.isAlone && staging.isFree;  // only a team-mate has run after him
    const bool ballGoesRound = goesRound(story, scene, clip);
    const bool isFoughtFor =
        hasOthers && !scene.isAtLine && !scene.isCalm && (ballGoesRound || isOpenPlay(scene, clip));
    const bool playsToLeft = isToLeft(name, staging);
    const double end = story.storyTime(story.shownTime(story.cue) + story.afterCue);
    if (hasOthers) {
      if (scene.isAnywhere || clip.isAttempt()) playAlong(story, scene.isCalm);
      if (!scene.isComplete) addOthers(story);
      if (ballGoesRound) passOn(story, end);
      if (isFoughtFor) press(story, playsToLeft);
    }
    if (scene.isNearGoal()) {
      if (hasOthers || isFollowed) clearBall(story);
      defendGoal(story, variant);
      rouseOnlookers(story);
      showFeelings(story, variant);
    }
    if (isFollowed) addFollower(story);
    if ((hasOthers || isFollowed) && !scene.isCalm && clip.outcome() != "free") challenge(story, end);
    if (isFoughtFor) goForBall(story, playsToLeft);
    clearLanes(story, playsToLeft);  // now all passes are known
    giveWay(story);                  // and all ways
    if (scene.isAnywhere && staging.isLate) catchBreath(story);
  }

  // Where on the pitch.
  const QVector2D ball = ballBefore(name, staging);
  const bool isAtBall = staging.ball && !staging.isChance;
  if (scene.isAnywhere && staging.depth > 0)
    story.moveTo(staging.depth, isAtBall ? std::optional(ball) : std::nullopt, scene.isAtLine);
  if (staging.isFar) receiveLongBall(story, ball, staging.isHigh);
  if (staging.isShootOut) story.clearTheBox();

  // What one sees of it.
  const bool isAwaited = staging.isAwaited && isPenalty(story);
  if (staging.isKicked) story.start = *story.cutAfterKick();
  if (isAwaited) story.awaitKick();
  if (isAwaited && staging.isShootOut) watchDecider(story, staging.view);
  if (staging.isShortRestart) story.seeKick(lastKick);
  if (staging.again > 0) story.seeAgain(staging.again);
  return story;
}

Staging stagingAfter(const QString& before, const QString& clip) {
  static const QStringList inTheAir{"cross", "shot"}, onTheRun{"near", "far", "free", "wing"};
  const StoryBook& book = StoryBook::Instance();
  const QStringList leaves = book.clip(before).leaves;
  const bool isRestart = book.isRestart(clip, book.sceneOf(before));  // then the ball has come down meanwhile
  const QString left = book.follows(clip, before) && !isRestart ? leaves.value(0) : QString();
  return {.isAlone = book.scene(before).isAlone,
          .isFree = left == "free",
          .isChased = onTheRun.contains(left) && !book.isAnywhere(clip),
          .isKicked = inTheAir.contains(left),
          .isAwaited = leaves.contains("spot")};
}

QVector2D ballBefore(const QString& clip, const Staging& staging) {
  const QVector2D ball = staging.ball.value_or(QVector2D());
  return {isFromOtherSide(clip, staging) ? -ball.x() : ball.x(),
          isTurned(clip, staging) ? pitchLength - ball.y() : ball.y()};
}

bool isToLeft(const QString& clip, const Staging& staging) {
  return isFromOtherSide(clip, staging) != isTurned(clip, staging);
}
