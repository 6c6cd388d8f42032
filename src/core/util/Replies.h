#pragma once

#include <functional>

#include "core/util/Json.h"

// Replies of the game server as records, for callbacks. A screen that loads has Waiting::Load.

/// What the reply tells as its "data"; none when the server has refused.
template <class Record>
std::optional<Record> dataIn(const Json& reply) {
  using JsonUtilityFunctions::CheckIfJTokenExists;
  if (CheckIfJTokenExists(reply, "error") || !CheckIfJTokenExists(reply, "data")) return {};
  return recordFrom<Record>(reply.at("data"));
}

/// Calls with the record that the reply's "data" is:
///
///     refreshWhenDue(*this, question(), dataTo<TicketOffers>([this](const TicketOffers& offers) { … }));
template <class Record, class Show>
auto dataTo(Show show) {
  return [show = std::move(show)](const Json& reply) { return show(recordFrom<Record>(reply.at("data"))); };
}

/// The same for the few replies that tell something beside their "data".
template <class Record, class Show>
auto wholeTo(Show show) {
  return [show = std::move(show)](const Json& reply) { return show(recordFrom<Record>(reply)); };
}

/// Calls with what a function takes of a reply: the record that its "data" is, the whole as JSON, or nothing.
inline std::function<void(const Json&)> replyTo(std::function<void()> act) {
  return [act = std::move(act)](const Json&) { act(); };
}
inline std::function<void(const Json&)> replyTo(std::function<void(const Json&)> show) { return show; }
template <class Record>
std::function<void(const Json&)> replyTo(std::function<void(const Record&)> show) {
  return [show = std::move(show)](const Json& reply) { show(recordFrom<Record>(dataOf(reply))); };
}
