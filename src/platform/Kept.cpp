#include "platform/Kept.h"

RoomForKept& RoomForKept::Instance() {
  // Never deleted: other static objects may use it while the program ends.
  static RoomForKept& room = *new RoomForKept;
  return room;
}

RoomForKept::Place RoomForKept::add(Thing thing) {
  taken_ += thing.bytes;
  while (taken_ > bytes && !things_.empty()) {
    const auto forget = things_.back().forget;
    remove(std::prev(things_.end()));
    forget();
  }
  things_.push_front(std::move(thing));
  return things_.begin();
}

void RoomForKept::remove(Place place) {
  taken_ -= place->bytes;
  things_.erase(place);
}
