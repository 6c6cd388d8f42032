/*
 * Keeps the list of running tweens and moves each one on once a frame. A tween waits for its
 * delay, prepares its motion and then runs leg after leg, calling its actions at the ends.
 * Cancelling, ending and the owner's death all look alike: the watch has expired, and the next
 * step over the list drops the entry.
 */
#include "platform/motion/Tween.h"

#include <algorithm>

#include "platform/motion/FrameLoop.h"

Tweens& tweens() {
  static Tweens all;
  return all;
}

double Tween::now() const { return unscaled_ ? gameClock().unscaledTime() : gameClock().time(); }

Tween& Tween::unscaled() {
  unscaled_ = true;
  // The two clocks show different times, so the start is taken again from the one that now counts.
  started_ = now();
  return *this;
}

void Tween::begin() {
  hasBegun_ = true;
  // Counts from the moment the delay was due and not from this frame, so a late frame does not
  // lengthen the motion.
  started_ += delay_;
  if (onStart_) onStart_();
  if (prepare_ && !isCancelled()) move_ = prepare_();
}

void Tween::step() {
  if (!hasBegun_) {
    if (!gameClock().hasReached(started_ + delay_, unscaled_)) return;
    begin();
  }
  // One long frame can finish several legs: with legs of 0.1 s and 0.25 s gone by, two end and the
  // third stands at half.
  while (!isCancelled()) {
    const bool legEnds = gameClock().hasReached(started_ + seconds_, unscaled_);
    // A leg without length has always ended here, which also keeps the division from meeting zero.
    const double share = legEnds ? 1 : (now() - started_) / seconds_;
    const bool goesBack = backAndForth_ && legsDone_ % 2 == 1;
    if (move_) move_(curve_(goesBack ? 1 - share : share));
    if (!legEnds || isCancelled()) return;

    started_ += seconds_;
    ++legsDone_;
    if (onEachEnd_) onEachEnd_();
    if (isCancelled()) return;
    if (legsDone_ == legs_) {
      // Expires before the action runs, so isRunning() already says no inside onEnd. It also ends
      // the loop.
      watch_.reset();
      if (onEnd_) onEnd_();
    } else if (seconds_ <= 0) {
      return;  // an endless motion without length has one leg a frame
    }
  }
}

Tween& Tweens::start(const Owner& owner, double seconds, std::function<Tween::Motion()> prepare, Place place) {
  auto tween = std::make_shared<Tween>();
  tween->id_ = ++lastId_;
  tween->owner_ = &owner;
  tween->watch_ = owner.watch();
  tween->seconds_ = seconds;
  tween->prepare_ = std::move(prepare);
  tween->place_ = place;
  tween->started_ = tween->now();
  running_.push_back(tween);
  return *tween;
}

template <class Condition>
void Tweens::cancelWhere(Condition condition) {
  for (const auto& tween : running_) {
    // Only marks the tween. Erasing is left to step(), since a callback may cancel while the
    // tweens are being stepped.
    if (condition(*tween)) tween->watch_.reset();
  }
}

void Tweens::cancel(const Owner& owner) {
  cancelWhere([&](const Tween& tween) { return tween.owner_ == &owner && !tween.isCall(); });
}

void Tweens::cancelCalls(const Owner& owner, const std::string& name) {
  cancelWhere([&](const Tween& tween) {
    return tween.owner_ == &owner && tween.isCall() && (name.empty() || tween.name_ == name);
  });
}

void Tweens::cancel(Tween::Id id) {
  cancelWhere([&](const Tween& tween) { return tween.id_ == id; });
}

bool Tweens::isRunning(const Owner& owner) const {
  return std::any_of(running_.begin(), running_.end(), [&](const auto& tween) {
    // Cancelled tweens stay in the list until the next step, so they have to be left out here.
    return tween->owner_ == &owner && !tween->isCall() && !tween->isCancelled();
  });
}

bool Tweens::isRunning(Tween::Id id) const {
  return std::any_of(running_.begin(), running_.end(),
                     [&](const auto& tween) { return tween->id_ == id && !tween->isCancelled(); });
}

void Tweens::step() {
  // The copy also shares ownership, so the tweens stay alive and the iteration valid when a
  // callback starts another and the list grows.
  const auto current = running_;  // one that is started meanwhile begins in the next frame
  for (const auto& tween : current) {
    if (!tween->isCancelled() && !guarded(tween->place_, [&] { tween->step(); })) tween->watch_.reset();
  }
  std::erase_if(running_, [](const auto& tween) { return tween->isCancelled(); });
}

namespace tween {
Tween& value(const Owner& owner, double from, double to, double seconds, std::function<void(double)> write,
             Place place) {
  return tweens().start(
      owner, seconds, [=] { return [=](double share) { write(from + (to - from) * share); }; }, place);
}

Tween& after(const Owner& owner, double seconds, std::function<void()> call, Place place) {
  // Without a preparing function the tween counts as a call, which cancel(owner) spares.
  return tweens().start(owner, seconds, {}, place).onEnd(std::move(call));
}

void every(const Owner& owner, double first, double interval, std::function<void()> call, std::string name,
           Place place) {
  // Each call comes at the end of a leg, so the delay is one interval shorter than the first wait.
  // With first 2 and interval 0.5 it is 1.5, and the calls come at 2, 2.5 and 3; with first 0 it
  // is negative and the first leg ends at once.
  tweens()
      .start(owner, interval, {}, place)
      .delay(first - interval)
      .repeat()
      .named(std::move(name))
      .onEachEnd(std::move(call));
}
}  // namespace tween
