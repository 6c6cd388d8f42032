#pragma once

#include <array>

#include "tactics/page/TacticsReply.h"

/// What one player of the eleven does for all.
enum class Role { Corners, FreeKicks, Penalties, Captain };

/// A value that counts in a role.
enum class RoleValue { Crossing, Technique, Finishing, Routine, Age };

struct RoleOrder {
  const char* name;    // term
  const char* choice;  // term of the question who it shall be
  std::array<RoleValue, 2> values;
  const char* endpoint;
  qint64 Tactics::*holder;
};
const RoleOrder& orderOf(Role role);

const char* termOf(RoleValue value);
