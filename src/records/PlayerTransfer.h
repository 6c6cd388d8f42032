#pragma once

#include "records/Club.h"

namespace Zarvo {

/// One row of a player's career: a season at a club.
struct PlayerTransfer {
  int season = 0;
  qint64 club_id = 0;
  int goals = 0;
  int assists = 0;
  int cards = 0;
  int mom = 0;  // times man of the match
  float rating = 0;
  float avg_rating = 0;
  int matches = 0;
  QString type;  // of the competition
  int group = 0;
  int division = 0;
  qint64 transfer_price = 0;
  qint64 drop_per_second = 0;
  std::optional<Club> club;
  QString clubName;
};

/// A career that cannot be read to its end keeps the rows that came before.
void read(const Json& json, std::vector<PlayerTransfer>& career);

}  // namespace Zarvo
