#pragma once

#include "core/util/Json.h"
#include "ui/orders/OrderProof.h"

/// It waits until he opens it.
inline const ToldLater matchWaits{.words = "Game/Orders/Match", .speaker = StaffMembers::ASSISTANT_MANAGER};

/// The match that an order has arranged. After a lost answer it may have been played by now, and has no id.
struct ArrangedMatch {
  qint64 id = 0;
};

inline void read(const Json& json, ArrangedMatch& match) {
  const Members member(json);
  if (!member("match_id", match.id)) member("live_match", "match_id", match.id);
}
