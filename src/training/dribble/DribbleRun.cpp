/*
 * Plays a run in fixed steps: advance() lets defenders in, moves the runner and then the
 * defenders, who follow, lunge, touch or run past. Taps and duels change the points, which pulse()
 * turns into a rate. That rate is shown every quarter of a second, and the result rests on the
 * last one shown. Defenders who have gone stay in the list, because its size tells which arrival
 * is next.
 */
#include "training/dribble/DribbleRun.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

// Found by playing thousands of runs with players of every skill. Lengths are units of the pitch.
constexpr int tapsForPoint = 2;
constexpr double defendersAppearAt = -9;
constexpr double followUntil = 2;  // further on a defender keeps his lane
constexpr double runningSpeed = 7, lungeSpeed = 15;
constexpr double defendersChangeLane = 0.7;  // seconds
constexpr double lungeFrom = 4;              // before the runner
constexpr double pastAt = 10.3;
constexpr double runnerHalfWidth = 0.45, runnerHalfDepth = 0.4;
constexpr double defenderHalfWidth = 0.65, defenderHalfDepth = 0.35;

constexpr int easyPoints = 5, closePoints = 10, lostPoints = 20;
constexpr double pointsASecondForAll = 6.5;
constexpr double scoreStays = 0.25;  // seconds

}  // namespace

DribbleRun::DribbleRun(bool isEasy, QRandomGenerator& random) : isEasy_(isEasy) {
  for (std::size_t i = 1; i < arrivals_.size(); ++i) {
    // The gaps lie between 0.65 and 1.65 seconds; the first defender comes at 0.
    arrivals_[i] = arrivals_[i - 1] + 1.25 + random.bounded(1.0) - 0.6;
  }
  // At 7 units a second the 19.3 units from -9 to 10.3 take about 2.76 seconds, so the last duel
  // still ends within the run.
  length_ = arrivals_.back() + 3;
}

void DribbleRun::tap(bool onRightHalf) {
  if (!isChangingLane() && onRightHalf != (lane_ == 1)) changeLane();
  if (++taps_ < tapsForPoint) return;
  taps_ = 0;
  ++points_;
}

void DribbleRun::changeLane() {
  lane_ = 1 - lane_;
  startX_ = x_;
  changeTime_ = 0;
}

void DribbleRun::advance() {
  if (isOver()) return;
  time_ += step;
  if (defenders_.size() < arrivals_.size() && time_ > arrivals_[defenders_.size()]) {
    defenders_.push_back({.z = defendersAppearAt, .speed = runningSpeed});
  }
  move();
  for (Defender& defender : defenders_) {
    if (!defender.isGone) move(defender);
  }
  if (time_ <= nextShown_) return;
  nextShown_ += scoreStays;
  shownScore_ = leastScore + int(std::nearbyint(pulse() * span));
}

void DribbleRun::move() {
  if (!isChangingLane()) return;
  changeTime_ += step;
  // Fast at first: after 0.1 of the 0.2 seconds he has made three quarters of the way.
  const double left = 1 - std::min(changeTime_ / laneChange, 1.0);
  x_ = startX_ + (laneX(lane_) - startX_) * (1 - left * left);
}

void DribbleRun::move(Defender& defender) {
  if (defender.z > pastAt) {
    defender.isGone = true;
    if (defender.hasHit) return;
    // Only a lunge begun in meet() makes it close; a defender who merely speeds up in the other
    // lane is an easy one.
    points_ += defender.isLunging ? closePoints : easyPoints;
    duels_.push_back(defender.isLunging ? Duel::Close : Duel::Easy);
    return;
  }
  defender.z += defender.speed * step;
  if (defender.sideTime > 0) {
    defender.x += defender.sideSpeed * step;
    defender.sideTime -= step;
  }
  // A newcomer has lane -1 and stands between the lanes, so he turns towards the runner's lane on
  // his first step.
  if (defender.sideTime <= 0 && defender.lane != lane_ && defender.z <= followUntil) {
    defender.lane = lane_;
    defender.sideTime = defendersChangeLane;
    defender.sideSpeed = (laneX(lane_) - defender.x) / defendersChangeLane;
  }
  // The defender misses a runner in the other lane.
  if (defender.lane != lane_ && defender.z > followUntil) defender.speed = lungeSpeed;
  meet(defender);
}

void DribbleRun::meet(Defender& defender) {
  const double ahead = runnerZ - runnerHalfDepth - defender.z, aside = std::abs(defender.x - x_);
  if (!defender.isLunging && !isChangingLane() && ahead >= 0 && ahead <= lungeFrom && aside < runnerHalfWidth) {
    defender.isLunging = true;
    defender.speed = lungeSpeed;
  }
  const bool touches = aside < runnerHalfWidth + defenderHalfWidth &&
                       std::abs(defender.z - runnerZ) < runnerHalfDepth + defenderHalfDepth;
  // Points are lost once for each contact, but the tackle is noted once for each defender.
  if (touches && !std::exchange(defender.isTouching, true)) {
    if (!std::exchange(defender.hasHit, true)) duels_.push_back(Duel::Tackle);
    losePoints();
  }
  defender.isTouching = touches;
}

void DribbleRun::losePoints() {
  // 25 points become 5, 20 become 1, and 0 stay 0.
  if (!isEasy_) points_ = points_ > lostPoints ? points_ - lostPoints : std::min(points_, 1);
}

double DribbleRun::pulse() const {
  const double clock = isEasy_ ? time_ / 1.25 : time_;
  const double worth = isEasy_ ? 1.35 : 0.875;
  // 40 points after 10 seconds give 4 * 0.875 / 6.5 = 0.54, shown as 146. In an easy run the clock
  // says 8, and the same points reach the limit of 1.
  return std::min(points_ / std::max(clock, 1.0) * worth / pointsASecondForAll, 1.0);
}

int DribbleRun::resultOf(int score) { return std::clamp(int((score - 95) / 3.8 + 95), 100, 120); }
