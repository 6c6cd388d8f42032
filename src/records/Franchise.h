#pragma once

#include "records/ClubKit.h"

namespace Zarvo {

/// A club identity that many users' clubs share and support.
struct Franchise {
  qint64 id = 0;
  QString name, nameShort, nameMed, nickName;
  QString league;
  int reputation = 0;
  bool active = false;
  int reputation_rank = 0;
  int world_rank = 0;
  int country_rank = 0;
  QString country;
  int clubsCount = 0;
  std::optional<ClubKit> kit;
  float won = 0;
  float draw = 0;
  float fan_score = 0;
  QString city;
};

void read(const Json& json, Franchise& franchise);

}  // namespace Zarvo
