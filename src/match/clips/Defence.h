#pragma once

#include <cstddef>

struct Story;

/// Nobody watches an attempt at goal: a defender comes at who shoots, a moment too late, another one covers the goal,
/// a friend follows up, and no other one looks on. How they do it, and what they think of it then, changes from turn to
/// turn.
void defendGoal(Story& story, std::size_t turn);
