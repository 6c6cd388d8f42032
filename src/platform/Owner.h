#pragma once

#include <memory>

/// Everything timed or subscribed belongs to an owner and ends with it: routines, tweens, listeners, replies.
/// A copy is an owner of its own.
class Owner {
 public:
  Owner() = default;
  Owner(const Owner&) : Owner() {}
  Owner& operator=(const Owner&) { return *this; }

  /// Expires when the owner is gone.
  std::weak_ptr<const void> watch() const { return life_; }

 private:
  std::shared_ptr<const void> life_ = std::make_shared<char>();
};
