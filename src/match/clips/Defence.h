#pragma once

#include <cstddef>

struct Story;

/// An attempt at goal is fought for: a defender comes at the shooter, a moment too late, another one covers the goal,
/// and a team-mate of the shooter follows up. How they do it changes from turn to turn.
void defendGoal(Story& story, std::size_t turn);
/// Defenders who couldn't prevent a goal are sorry, one after the other, or have a word with somebody. After a miss one
/// of them is glad, and wants more. Who and how changes from turn to turn.
void showFeelings(Story& story, std::size_t turn);
