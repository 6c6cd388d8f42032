#pragma once

#include <cstddef>

struct Story;

/// Who shoots comes at full pace. Unless he is free, an opponent runs at his shoulder, a step too late: another one
/// each turn.
void shootFromRun(Story& story, bool isFree, std::size_t turn);

/// Who has run down the wing is still on the run when he crosses it.
void crossFromRun(Story& story);
