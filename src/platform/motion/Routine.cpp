/*
 * Decides when a waiting coroutine may go on and resumes it. The frame loop calls run() with the
 * phase of the frame; run() asks the current Wait, or the inner routine if there is one, and
 * resumes until something has to wait.
 */
#include "platform/motion/Routine.h"

#include "platform/motion/FrameLoop.h"

Wait::Wait(Until until, double seconds, std::function<bool()> condition)
    : until_(until), frame_(frameLoop().frameNumber()), condition_(std::move(condition)) {
  // Counted from the moment the Wait is made.
  if (until == Until::Time) due_ = gameClock().time() + seconds;
  if (until == Until::UnscaledTime) due_ = gameClock().unscaledTime() + seconds;
}

bool Wait::isOver(bool atFrameEnd) const {
  if (until_ == Until::Now) return true;
  if (until_ == Until::EndOfFrame) return atFrameEnd;
  if (until_ == Until::Condition) return condition_();
  // Time waits need a new frame too, so seconds(0) goes on in the next frame and not at once.
  if (frameLoop().frameNumber() == frame_ || atFrameEnd) return false;
  if (until_ == Until::Time) return gameClock().hasReached(due_);
  if (until_ == Until::UnscaledTime) return gameClock().hasReached(due_, true);
  return true;
}

Wait nextFrame() { return Wait(Wait::Until::NextFrame); }
Wait endOfFrame() { return Wait(Wait::Until::EndOfFrame); }
Wait seconds(double seconds) { return Wait(Wait::Until::Time, seconds); }
Wait unscaledSeconds(double seconds) { return Wait(Wait::Until::UnscaledTime, seconds); }
Wait until(std::function<bool()> condition) { return Wait(Wait::Until::Condition, 0, std::move(condition)); }

bool Routine::run(const std::weak_ptr<const void>& owner, bool atFrameEnd) {
  promise_type& promise = handle_.promise();
  while (!handle_.done()) {
    // An owner that has gone counts as the end; the coroutine is not resumed again.
    if (owner.expired()) return true;
    if (promise.inner) {
      if (!promise.inner->run(owner, atFrameEnd)) return false;
      if (owner.expired()) return true;
      promise.inner.reset();
    } else if (!promise.wait.isOver(atFrameEnd)) {
      return false;
    }
    // Cleared first, because awaiting an inner routine sets no wait: an old one would still hold
    // the outer routine back after the inner has ended.
    promise.wait = Wait();
    // A routine that asks for the end of the frame while the frame is ending waits for the next one.
    handle_.resume();
    if (atFrameEnd && !promise.inner && !handle_.done()) return false;
  }
  if (promise.error) std::rethrow_exception(std::exchange(promise.error, {}));
  return true;
}
