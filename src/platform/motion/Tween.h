#pragma once

#include <QtGlobal>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "platform/Guard.h"
#include "platform/Owner.h"
#include "platform/motion/Ease.h"

/// One motion: it runs from the value that it finds when its delay ends to the given one. The setters are chained
/// where the motion is started:
///
///     tween::fadeTo(*panel, 0, 0.2).ease(ease::outQuad).onEnd([this] { close(); });
class Tween {
 public:
  using Id = quint64;
  /// Receives the share of the way, 0 to 1 (beyond both with some curves).
  using Motion = std::function<void(double)>;

  Tween& ease(Ease curve) { return curve_ = curve, *this; }
  Tween& delay(double seconds) { return delay_ = seconds, *this; }
  /// Runs so often in all, each time from the start; without a number for ever.
  Tween& repeat(int times = endless) { return legs_ = times, *this; }
  /// Runs there and back so often; without a number for ever.
  Tween& pingPong(int times = endless) {
    return backAndForth_ = true, legs_ = times == endless ? endless : 2 * times, *this;
  }
  /// Goes on at its pace while the game's time is stretched or stands still.
  Tween& unscaled();
  Tween& named(std::string name) { return name_ = std::move(name), *this; }

  Tween& onStart(std::function<void()> action) { return onStart_ = std::move(action), *this; }
  Tween& onEnd(std::function<void()> action) { return onEnd_ = std::move(action), *this; }
  /// At the end of every leg of a repeated motion.
  Tween& onEachEnd(std::function<void()> action) { return onEachEnd_ = std::move(action), *this; }

  Id id() const { return id_; }

 private:
  friend class Tweens;
  static constexpr int endless = -1;

  double now() const;
  bool isCancelled() const { return watch_.expired(); }
  bool isCall() const { return !prepare_; }
  void step();
  void begin();

  Id id_ = 0;
  const Owner* owner_ = nullptr;
  std::weak_ptr<const void> watch_;
  std::function<Motion()> prepare_;
  Motion move_;
  double started_ = 0;
  double seconds_ = 0;
  double delay_ = 0;
  int legs_ = 1;
  int legsDone_ = 0;
  bool backAndForth_ = false;
  bool unscaled_ = false;
  bool hasBegun_ = false;
  Ease curve_ = ease::linear;
  std::string name_;
  std::function<void()> onStart_, onEachEnd_, onEnd_;
  Place place_;
};

/// All running motions and delayed calls. Those that end in the same frame end in the order of their start.
class Tweens {
 public:
  Tween& start(const Owner& owner, double seconds, std::function<Tween::Motion()> prepare, Place place);

  /// Ends the motions of an owner; its delayed calls stay.
  void cancel(const Owner& owner);
  void cancel(Tween::Id id);
  /// Ends delayed and repeating calls: those of that name, or without one all.
  void cancelCalls(const Owner& owner, const std::string& name = {});

  /// Whether a motion of the owner is under way.
  bool isRunning(const Owner& owner) const;
  bool isRunning(Tween::Id id) const;

  void step();

 private:
  template <class Condition>
  void cancelWhere(Condition condition);

  std::vector<std::shared_ptr<Tween>> running_;
  Tween::Id lastId_ = 0;
};

Tweens& tweens();

namespace tween {
/// Runs a plain value from one number to another.
Tween& value(const Owner& owner, double from, double to, double seconds, std::function<void(double)> write,
             Place place = Place::current());

/// Calls once after so many seconds.
Tween& after(const Owner& owner, double seconds, std::function<void()> call, Place place = Place::current());

/// Calls first after so many seconds, then again and again at the interval.
void every(const Owner& owner, double first, double interval, std::function<void()> call, std::string name = {},
           Place place = Place::current());
}  // namespace tween
