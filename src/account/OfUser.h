#pragma once

#include <utility>

/// Counts those who have signed in since the program started.
struct SignedIn {
  static inline int number = 0;
};

/// What a screen keeps in mind about the signed-in user while the program runs: when somebody else signs in, it has its
/// start value again.
///
///     OfUser<QString> lastSearch;
template <class Value>
class OfUser {
 public:
  Value& operator*() {
    if (std::exchange(user_, SignedIn::number) != SignedIn::number) value_ = {};
    return value_;
  }
  Value* operator->() { return &**this; }

 private:
  Value value_{};
  int user_ = 0;
};
