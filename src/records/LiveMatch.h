#pragma once

#include "records/ClubKit.h"

namespace Zarvo {

/// A match of the user's club that is being played now.
struct LiveMatch {
  qint64 id = 0;
  ClubKit homeKit, awayKit;
  QString homeName, awayName;  // short
};

/// Every reply of the game server tells of them, whatever it is about.
std::vector<LiveMatch> liveMatchesIn(const Json& reply);

}  // namespace Zarvo
