#pragma once

struct Story;

/// Nobody runs through anybody, nor stands in him: who has nothing to do goes round, or waits a step aside.
void giveWay(Story& story);
