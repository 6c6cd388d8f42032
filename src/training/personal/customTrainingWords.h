#pragma once

#include "records/Player.h"

/// What he works at in his trainings.
QString customTrainingWords(const Zarvo::Player& player);
/// Why he is offered none at present.
QString noTrainingWords(const Zarvo::Player& player);
