#pragma once

#include <functional>
#include <memory>
#include <type_traits>

#include "platform/Owner.h"

/// What to do later, as long as its owner still exists: with the answer of the server, or with what the user chose in a
/// modal while the page below may have changed.
///
///     {*this, [this](const Json& reply) { show(reply); }}
///
/// What captures nothing needs no owner.
template <class... Args>
class Callback {
 public:
  Callback() = default;
  Callback(const Owner& owner, std::function<void(Args...)> call) : watch_(owner.watch()), call_(std::move(call)) {}
  template <class Free>
  requires std::is_convertible_v<Free, void (*)(Args...)> Callback(Free call)
      : Callback(always(), std::function<void(Args...)>(call)) {}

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

  static const Owner& always() {
    static const Owner owner;
    return owner;
  }

  std::weak_ptr<const void> watch_;
  std::function<void(Args...)> call_;
};
