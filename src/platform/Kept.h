#pragma once

#include <QHash>
#include <functional>
#include <list>
#include <mutex>
#include <optional>

/// The room that everything kept shares. What was used longest ago goes first, in whichever cache it is.
class RoomForKept {
 public:
  static constexpr qsizetype bytes = 56 << 20;

  struct Thing {
    qsizetype bytes;
    std::function<void()> forget;
  };
  using Place = std::list<Thing>::iterator;

  static RoomForKept& Instance();

  std::mutex mutex;  // held for all of the below

  /// Forgets others until there is room.
  Place add(Thing thing);
  void use(Place place) { things_.splice(things_.begin(), things_, place); }
  void remove(Place place);

 private:
  std::list<Thing> things_;  // the last used one first
  qsizetype taken_ = 0;
};

/// Keeps what can be made anew, such as drawn pictures, for as long as there is room. Any thread may use it.
template <class Key, class Value>
class Kept {
 public:
  Kept() = default;
  ~Kept() { clear(); }
  Kept(const Kept&) = delete;
  Kept& operator=(const Kept&) = delete;

  std::optional<Value> find(const Key& key) {
    const std::scoped_lock lock(room_.mutex);
    const auto known = values_.constFind(key);
    if (known == values_.constEnd()) return {};
    room_.use(known->place);
    return known->value;
  }

  void insert(const Key& key, const Value& value, qsizetype bytes) {
    const std::scoped_lock lock(room_.mutex);
    if (const auto before = values_.constFind(key); before != values_.constEnd()) room_.remove(before->place);
    values_.insert(key, {value, room_.add({bytes, [this, key] { values_.remove(key); }})});
  }

  void clear() {
    const std::scoped_lock lock(room_.mutex);
    for (const Item& item : values_) room_.remove(item.place);
    values_.clear();
  }

 private:
  struct Item {
    Value value;
    RoomForKept::Place place;
  };

  RoomForKept& room_ = RoomForKept::Instance();  // which so outlives it
  QHash<Key, Item> values_;
};
