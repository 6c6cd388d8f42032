#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

#include "platform/Guard.h"
#include "platform/Owner.h"

/// A notification between components. Listeners end with their owner; one that is added while the event is being
/// raised does not run in that raise, one that is removed meanwhile no longer runs.
template <class... Args>
class Event {
 public:
  using Listener = std::function<void(Args...)>;

  void add(const Owner& owner, Listener listener, Place place = Place::current()) {
    listeners_.push_back(std::make_shared<Entry>(Entry{&owner, owner.watch(), std::move(listener), place}));
  }

  /// Replaces all listeners.
  void set(const Owner& owner, Listener listener, Place place = Place::current()) {
    clear();
    add(owner, std::move(listener), place);
  }

  void remove(const Owner& owner) {
    std::erase_if(listeners_, [&](const auto& entry) {
      if (entry->owner != &owner) return false;
      entry->watch.reset();
      return true;
    });
  }

  void clear() {
    for (const auto& entry : listeners_) entry->watch.reset();
    listeners_.clear();
  }

  bool hasListeners() const {
    return std::any_of(listeners_.begin(), listeners_.end(), [](const auto& entry) { return !entry->watch.expired(); });
  }

  void raise(Args... args) {
    std::erase_if(listeners_, [](const auto& entry) { return entry->watch.expired(); });
    const auto current = listeners_;
    for (const auto& entry : current) {
      if (!entry->watch.expired()) guarded(entry->place, [&] { entry->listener(args...); });
    }
  }

 private:
  struct Entry {
    const Owner* owner;
    std::weak_ptr<const void> watch;
    Listener listener;
    Place place;
  };

  std::vector<std::shared_ptr<Entry>> listeners_;
};
