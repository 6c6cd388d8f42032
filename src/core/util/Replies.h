#pragma once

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
