#pragma once

struct Story;

/// Keeps people from running through each other, or standing in each other: the less busy one goes round, or waits a
/// step aside.
void giveWay(Story& story);
