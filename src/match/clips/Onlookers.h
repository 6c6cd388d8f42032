#pragma once

struct Story;

/// No defender stands and looks on while somebody shoots, nor while the ball is loose before the goal: they close up to
/// it, one of them throws a leg at it a moment too late, and the others turn with it and run back.
void rouseOnlookers(Story& story);
