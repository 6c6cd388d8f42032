#pragma once

#include "records/Player.h"

/// What kind of player he is, and what he works at.
QString customTrainingWords(const Zarvo::Player& player);
