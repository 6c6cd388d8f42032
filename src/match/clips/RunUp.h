#pragma once

struct Story;

/// Who shoots comes at full pace. Unless he is free, an opponent runs at his shoulder, a step too late.
void shootFromRun(Story& story, bool isFree);

/// Who has run down the wing is still on the run when he crosses it.
void crossFromRun(Story& story);
