#pragma once

#include "core/util/Json.h"
#include "records/Player.h"

/// One thing that the server has granted. It is on the account already: screens only show it.
struct Reward {
  enum class Kind { None, Cash, Credits, Player, TrainingCamp, StaffBooster };

  Kind kind = Kind::None;
  qint64 amount = 0;  // of money or boosters; the level of a training camp
  Zarvo::Player player;

  bool isMoney() const { return kind == Kind::Cash || kind == Kind::Credits; }
};

void read(const Json& json, Reward::Kind& kind);
void read(const Json& json, Reward& reward);

/// What a reply grants, in whichever of its places the server wrote it; or what a list of rewards holds. Rows of a kind
/// that is not known, or that cannot be read, are left out.
std::vector<Reward> rewardsIn(const Json& granted);

/// Takes the one out that is shown next: money first.
Reward takeNext(std::vector<Reward>& rewards);
