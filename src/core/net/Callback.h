#pragma once

#include <functional>
#include <memory>

#include "platform/Owner.h"

/// What to do with an answer that comes later, for as long as who asked still exists:
///
///     {*this, [this](const Json& reply) { show(reply); }}
template <class... Args>
class Callback {
 public:
  Callback() = default;
  Callback(const Owner& owner, std::function<void(Args...)> call) : watch_(owner.watch()), call_(std::move(call)) {}

  /// Another call for the same owner.
  template <class Other>
  Callback<Other> with(std::function<void(Other)> call) const {
    return {watch_, std::move(call)};
  }

  explicit operator bool() const { return bool(call_); }
  bool isOrphaned() const { return watch_.expired(); }

  void operator()(Args... args) const {
    if (call_ && !isOrphaned()) call_(args...);
  }

 private:
  template <class...>
  friend class Callback;
  Callback(std::weak_ptr<const void> watch, std::function<void(Args...)> call)
      : watch_(std::move(watch)), call_(std::move(call)) {}

  std::weak_ptr<const void> watch_;
  std::function<void(Args...)> call_;
};
