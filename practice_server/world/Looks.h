#pragma once

#include "practice_server/world/Records.h"

/// How a player looks, in the form of the server's reply. Only a beard comes with the years. What belongs together goes
/// together: hair with skin, a beard with a man's face.
Json looksOf(const Player& player, int age);
