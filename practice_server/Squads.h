#pragma once

#include "practice_server/World.h"

/// The players of a club. They are made when somebody first asks for them, and then stay in the world.
Json& squadOf(World& world, const Json& club);

/// Those whom the club brings to a match: eleven on the pitch, then the substitutes.
Json lineupOf(World& world, const Json& club);

/// How strong eleven players are in attack, midfield, defence and goal: "a", "m", "d" and "g".
struct Strength {
  double attack = 0, midfield = 0, defence = 0, goal = 0;

  Strength& operator+=(const Strength& other);
};
/// What one player adds to it from a place such as "dcl"; nothing from outside of the pitch.
Strength strengthAt(const std::string& place, const Json& skillSum);
Json toJson(const Strength& strength);

bool isOnPitch(const std::string& place);
bool isDefender(const std::string& place);  // also on the flanks
bool isForward(const std::string& place);
