#pragma once

#include <QElapsedTimer>
#include <QTimer>
#include <QtGlobal>
#include <deque>
#include <functional>
#include <mutex>
#include <string>
#include <vector>

#include "platform/Event.h"
#include "platform/Guard.h"
#include "platform/Owner.h"
#include "platform/motion/Clock.h"
#include "platform/motion/Routine.h"

/// The game's heartbeat. A frame runs, in this order: what other threads posted and input, routines, per-frame
/// steps, tweens and delayed calls, late steps, and last what waits for the end of the frame.
class FrameLoop {
 public:
  using Callback = std::function<void()>;

  static constexpr int framesPerSecond = 30;

  FrameLoop();

  Clock& clock() { return clock_; }
  quint64 frameNumber() const { return frameNumber_; }

  /// Runs frames by the device's clock until the program ends or pause() is called.
  void play();
  void pause();
  /// Runs one frame that lasts so long. Tests step by hand and never wait.
  void step(double seconds = 1.0 / framesPerSecond);

  /// Safe to call from any thread: runs at the beginning of the next frame.
  void post(Callback callback, Place place = Place::current());

  /// Starts a routine, which runs at once up to its first wait. It ends with its owner or by stopRoutines.
  void start(const Owner& owner, Routine routine, std::string name = {}, Place place = Place::current());
  void stopRoutines(const Owner& owner);
  void stopRoutine(const Owner& owner, const std::string& name);

  /// Runs the step in every frame as long as the owner lives.
  void eachFrame(const Owner& owner, Callback step, Place place = Place::current());
  /// The same, after all tweens: for what follows something that moves.
  void eachFrameLate(const Owner& owner, Callback step, Place place = Place::current());

  /// Runs once when this frame ends.
  void atFrameEnd(Callback callback, Place place = Place::current());

  /// Raised first in each frame, for input.
  Event<> frameBegins;
  /// The game stood still for so many seconds while the world went on: in the background, or on a sleeping machine.
  Event<double> wasAway;

 private:
  struct RunningRoutine {
    const Owner* owner;
    std::weak_ptr<const void> watch;
    std::string name;
    std::unique_ptr<Routine> routine;
    Place place;
  };
  struct Posted {
    Callback callback;
    Place place;
  };

  bool runRoutine(RunningRoutine& running, bool atFrameEnd);
  void runRoutines(bool atFrameEnd);
  void runPosted();
  void tick();

  Clock clock_;
  quint64 frameNumber_ = 0;
  std::mutex postedMutex_;
  std::vector<Posted> posted_;
  std::deque<RunningRoutine> routines_;  // a deque: starting one keeps the others where they are
  bool stepping_ = false;
  Event<> steps_;
  Event<> lateSteps_;
  std::vector<Posted> frameEnd_;
  QTimer timer_;
  QElapsedTimer deviceTime_;
  double lastTick_ = 0;  // in device seconds: the other clock sleeps with the machine
};

FrameLoop& frameLoop();
inline Clock& gameClock() { return frameLoop().clock(); }
