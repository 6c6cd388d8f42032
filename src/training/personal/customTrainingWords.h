#pragma once

#include "records/Player.h"

/// What a player works at in his trainings.
QString customTrainingWords(const Zarvo::Player& player);
/// Why a player is offered none at present.
QString noTrainingWords(const Zarvo::Player& player);
