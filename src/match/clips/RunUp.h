#pragma once

#include <cstddef>

struct Story;

/// The shooter comes at full pace. Unless he comes alone, an opponent runs at his shoulder, a step too late: another
/// one each turn.
void shootFromRun(Story& story, bool comesAlone, std::size_t turn);

/// The winger crosses the ball on the run.
void crossFromRun(Story& story);
