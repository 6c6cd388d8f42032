#pragma once

#include "records/Player.h"

/// What he works at in his trainings.
QString customTrainingWords(const Zarvo::Player& player);
