#pragma once

#include "core/util/Json.h"

namespace Zarvo {

/// The present for logging in on several days.
struct Gift {
  QString type = "";  // such as "DAY_2"
  bool hasCountdown = false;
  qint64 timeLeft = 0;  // seconds until it can be collected
  bool hasDays = false;
  int day = 0;

  /// One that cannot be read is a long way off.
  static Gift GiftFromToken(const Json& json);
};

}  // namespace Zarvo
