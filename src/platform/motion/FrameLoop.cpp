/*
 * Runs the game's frames. A timer calls tick(), which measures the time passed and hands it to
 * step(). That moves the clock on first, so that everything in the frame sees the same time, then
 * runs posted callbacks, routines, steps, tweens, late steps, routines again and what was left for
 * the frame's end. Late steps therefore see what the tweens have set. Only the posted callbacks
 * are guarded by a mutex.
 */
#include "platform/motion/FrameLoop.h"

#include <algorithm>

#include "platform/motion/Tween.h"

namespace {
// After a stall (a debugger, a suspended machine) motion goes on where it stood instead of jumping to its end.
constexpr double longestFrame = 0.25;
constexpr double shortestAbsence = 0.5;
}  // namespace

FrameLoop& frameLoop() {
  static FrameLoop loop;
  return loop;
}

FrameLoop::FrameLoop() {
  timer_.setTimerType(Qt::PreciseTimer);
  timer_.setInterval(1000 / framesPerSecond);
  timer_.callOnTimeout([this] { tick(); });
}

void FrameLoop::play() {
  deviceTime_.start();
  // Set only once: after a pause lastTick_ still holds the last tick, so the next one can report
  // the pause as an absence, while the restarted deviceTime_ keeps it out of the motion.
  if (lastTick_ == 0) lastTick_ = deviceSeconds();
  timer_.start();
}

void FrameLoop::pause() { timer_.stop(); }

void FrameLoop::tick() {
  const double now = deviceSeconds();
  const double passed = now - std::exchange(lastTick_, now);
  const double frame = std::min(deviceTime_.restart() / 1000.0, longestFrame);
  // If both clocks saw a gap of 10 seconds, the frame takes 0.25 of them and wasAway hears of the
  // other 9.75.
  if (passed > shortestAbsence) wasAway.raise(passed - frame);
  step(frame);
}

void FrameLoop::step(double seconds) {
  if (stepping_) return;  // a callback that runs an event loop of its own must not run a frame within the frame
  stepping_ = true;
  clock_.advance(seconds);
  ++frameNumber_;
  runPosted();
  frameBegins.raise();
  runRoutines(false);
  steps_.raise();
  tweens().step();
  lateSteps_.raise();
  runRoutines(true);
  // The list is taken out first, so a callback added by one of these waits for the end of the next
  // frame.
  for (const Posted& last : std::exchange(frameEnd_, {})) guarded(last.place, last.callback);
  stepping_ = false;
}

void FrameLoop::post(Callback callback, Place place) {
  const std::scoped_lock lock(postedMutex_);
  posted_.push_back({std::move(callback), place});
}

void FrameLoop::runPosted() {
  std::vector<Posted> posted;
  {
    const std::scoped_lock lock(postedMutex_);
    // Swapped out under the lock but run without it: a callback may post() again without a
    // deadlock, and that one runs in the next frame.
    posted.swap(posted_);
  }
  for (const Posted& next : posted) guarded(next.place, next.callback);
}

void FrameLoop::start(const Owner& owner, Routine routine, std::string name, Place place) {
  routines_.push_back({&owner, owner.watch(), std::move(name), std::make_unique<Routine>(std::move(routine)), place});
  RunningRoutine& running = routines_.back();
  // The routine runs at once up to its first wait. If it has ended by then, the reset watch marks
  // it for removal.
  if (runRoutine(running, false)) running.watch.reset();
}

void FrameLoop::stopRoutines(const Owner& owner) {
  for (RunningRoutine& running : routines_) {
    if (running.owner == &owner) running.watch.reset();
  }
}

void FrameLoop::stopRoutine(const Owner& owner, const std::string& name) {
  for (RunningRoutine& running : routines_) {
    if (running.owner == &owner && running.name == name) running.watch.reset();
  }
}

bool FrameLoop::runRoutine(RunningRoutine& running, bool atFrameEnd) {
  // Stays true if run() gives no answer, so such a routine isn't run again.
  bool ended = true;
  guarded(running.place, [&] { ended = running.routine->run(running.watch, atFrameEnd); });
  return ended;
}

void FrameLoop::runRoutines(bool atFrameEnd) {
  const std::size_t count = routines_.size();  // those started meanwhile have run up to their first wait already
  for (std::size_t i = 0; i < count; ++i) {
    if (runRoutine(routines_[i], atFrameEnd)) routines_[i].watch.reset();
  }
  // Routines leave the list only here; stopping merely resets their watch, so that no index shifts
  // while the loop above runs.
  std::erase_if(routines_, [](const RunningRoutine& running) { return running.watch.expired(); });
}

void FrameLoop::eachFrame(const Owner& owner, Callback step, Place place) { steps_.add(owner, std::move(step), place); }

void FrameLoop::eachFrameLate(const Owner& owner, Callback step, Place place) {
  lateSteps_.add(owner, std::move(step), place);
}

void FrameLoop::atFrameEnd(Callback callback, Place place) { frameEnd_.push_back({std::move(callback), place}); }
