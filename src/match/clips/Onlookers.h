#pragma once

struct Story;

/// Defenders don't stand and watch a shot, nor a loose ball before the goal: they close up to it, one of them throws a
/// leg at it a moment too late, and the others turn with it and run back.
void rouseOnlookers(Story& story);
