#pragma once

#include <QtGlobal>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <utility>

/// What a routine waits for. Made by the functions below, used with co_await.
class Wait {
 public:
  enum class Until { Now, NextFrame, EndOfFrame, Time, UnscaledTime, Condition };

  Wait() = default;
  explicit Wait(Until until, double seconds = 0, std::function<bool()> condition = {});

  bool isOver(bool atFrameEnd) const;

 private:
  Until until_ = Until::Now;
  double due_ = 0;
  quint64 frame_ = 0;
  std::function<bool()> condition_;
};

Wait nextFrame();
Wait endOfFrame();
Wait seconds(double seconds);
Wait unscaledSeconds(double seconds);
Wait until(std::function<bool()> condition);

/// Work that waits across frames: a coroutine that the frame loop runs on (FrameLoop::start). It can wait for
/// another routine with co_await.
class Routine {
 public:
  struct promise_type {
    Wait wait;
    std::unique_ptr<Routine> inner;
    std::exception_ptr error;

    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { error = std::current_exception(); }

    std::suspend_always await_transform(Wait next) {
      wait = std::move(next);
      return {};
    }
    std::suspend_always await_transform(Routine next) {
      inner = std::make_unique<Routine>(std::move(next));
      return {};
    }
  };

  Routine(Routine&& other) noexcept : handle_(std::exchange(other.handle_, {})) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(handle_, other.handle_);
    return *this;
  }
  ~Routine() {
    if (handle_) handle_.destroy();
  }

  /// Runs on as far as the waits allow. True when the routine has ended; what it threw is thrown on.
  bool run(const std::weak_ptr<const void>& owner, bool atFrameEnd);

 private:
  explicit Routine(std::coroutine_handle<promise_type> handle) : handle_(handle) {}

  std::coroutine_handle<promise_type> handle_;
};
